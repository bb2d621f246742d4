import * as SplashScreen from "expo-splash-screen";
import { enableFreeze } from "react-native-screens";
import { deleteForgottenCaptures } from "@/capture/captured-files";
import { initAdtrace } from "@/core/analytics";
import { useAppStore } from "@/core/app-store";
import { followStoredSession, useAuthStore } from "@/core/auth-store";
import { takeOverHistory } from "@/core/browser-history";
import { initCrashReports } from "@/core/crash-reports";
import { forgetFormerInstallation } from "@/core/former-installation";
import { keepLink } from "@/core/kept-link";
import { getTrustedPath } from "@/core/links";
import { followNetwork } from "@/core/network";
import { IS_WEB } from "@/core/platform";
// Each press passes through it from now on.
import "@/core/press-gate";
// It gives the validator its Persian messages as it loads.
import "@/core/validation";
import { followChoiceKeys } from "@/design/controls/choice-keys";
import { followWheelBeside } from "@/design/frames/wheel-beside";

/** Runs once, as this module loads, before anything is drawn. */
void initCrashReports();
void initAdtrace();
void forgetFormerInstallation()
  .catch(() => {})
  .then(useAppStore.getState().hydrate);
void useAuthStore.getState().hydrate();
followStoredSession();
followNetwork();
deleteForgottenCaptures();

enableFreeze();
takeOverHistory();
followChoiceKeys();
followWheelBeside();
if (IS_WEB) keepLink(getTrustedPath(location.href));

void SplashScreen.preventAutoHideAsync();

if (IS_WEB) {
  // A browser tells each frame when it was due, not when it is drawn. A busy one draws late: an animation that a press
  // has started since would find itself before its own start, and run backwards. So frames get the present time.
  const request = requestAnimationFrame;
  globalThis.requestAnimationFrame = (draw) => request(() => draw(performance.now()));
}
