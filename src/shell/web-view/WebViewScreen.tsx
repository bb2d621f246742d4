/*
 * Frames the web page named by the route's url parameter and sorts each address the page asks to
 * load: an app link replaces this screen, one the system takes goes out, and the rest load in
 * place. Both header buttons and app links leave through useWebViewBack, which holds the web
 * view's ref and knows a real exit from a step through the page's history. When isWebAddress
 * refuses the url, just the header stands.
 */
import { type Href, Stack } from "expo-router";
import { useIsFocused } from "expo-router/react-navigation";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { getAppDeepLinkPath, getTrustedPath, isWebAddress, leaveToSystem, withWebViewParam } from "@/core/links";
import { useParams, withArchiveCloseToHome } from "@/core/navigation";
import { asSent } from "@/core/sent-along";
import { IconButton } from "@/design/controls/Button";
import { GeneralLoading } from "@/design/frames/Loaders";
import { ArrowRight } from "@/icons/ArrowRight";
import { Cross } from "@/icons/Cross";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { ForeignPage } from "./ForeignPage";
import { useWebViewBack } from "./useWebViewBack";

const COVERED_MS = 2000;

/** A web page in the app's own frame. Links in the app's scheme lead from the page back to a screen. */
export function WebViewScreen() {
  const { name, persianName, url = "", closeToHome } = useParams();
  const closesToHome = closeToHome === "1";
  const { webViewRef, handleBack, leaveTo, onNavigationStateChange } = useWebViewBack(closesToHome);
  const isCovered = useCover();

  // True means the address was an app link and the web view must not load it. An empty path counts
  // as one too: nothing opens, yet the load is still stopped.
  const followAppLink = (address: string): boolean => {
    const path = getAppDeepLinkPath(address);
    if (path) leaveTo(withArchiveCloseToHome(getTrustedPath(path)) as Href);
    return path !== undefined;
  };

  return (
    <View style={styles.page}>
      <Stack.Screen
        options={{
          headerTitle: asSent(persianName) || asSent(name) || "تیکسابانک",
          // The cross skips the page's history, while the arrow steps through it and goes home
          // when handleBack finds nothing to go back to.
          headerRight: () =>
            closesToHome ? (
              <IconButton aria-label="بستن" onPress={() => leaveTo("/home")}>
                <Cross />
              </IconButton>
            ) : (
              <IconButton aria-label="بازگشت" onPress={() => handleBack() || leaveTo("/home")}>
                <ArrowRight />
              </IconButton>
            ),
          headerLeft: () => (name === "prediction" ? <ServiceIntroHeaderButton introKey="prediction" /> : null),
          gestureEnabled: !closesToHome,
        }}
      />
      {isWebAddress(url) ? (
        <>
          <ForeignPage
            ref={webViewRef}
            source={{ uri: withWebViewParam(url) }}
            onShouldStartLoadWithRequest={({ url: next }) => !followAppLink(next) && !leaveToSystem(next)}
            onNavigationStateChange={onNavigationStateChange}
          />
          {isCovered ? <GeneralLoading /> : null}
        </>
      ) : null}
    </View>
  );
}

/** Hides the page's first moments, as long as the screen is in front. */
function useCover() {
  const isFocused = useIsFocused();
  const [isCovered, setIsCovered] = useState(true);
  // Losing focus clears the timer, so a screen covered after 1500 ms waits the full 2000 again on
  // return. Once lifted, the cover stays off.
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setIsCovered(false), COVERED_MS);
    return () => clearTimeout(timer);
  }, [isFocused]);
  return isCovered;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
