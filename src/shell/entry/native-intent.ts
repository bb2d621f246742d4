import { useAuthStore } from "@/core/auth-store";
import { hidePage } from "@/core/browser";
import { keepLink } from "@/core/kept-link";
import { getTrustedPath } from "@/core/links";
import { withArchiveCloseToHome } from "@/core/navigation";
import { isOpeningAccount } from "@/core/profile-steps";

/** Every link that the system hands to the app passes here before the router sees it; an empty path opens nothing. */
export function redirectSystemPath({ path }: { path: string }): string {
  const trusted = withArchiveCloseToHome(getTrustedPath(path));
  keepLink(trusted);
  // Mostly there is none.
  void hidePage().catch(() => {});
  // Whatever is for customers leads applicants straight back to their step, where it would only close the camera.
  const isForCustomers = !/^\/(auth|account)\b/.test(trusted);
  return isForCustomers && isOpeningAccount(useAuthStore.getState().step) ? "" : trusted;
}
