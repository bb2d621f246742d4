import { type Href, useNavigation, useRouter } from "expo-router";
import { useIsFocused, usePreventRemove } from "expo-router/react-navigation";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { BackHandler } from "react-native";
import type { WebView, WebViewNavigation } from "react-native-webview";
import { leaveArchiveDetail } from "@/core/navigation";

/** Every way back steps through the history of the web page first, and only then leaves the screen. */
export function useWebViewBack(closeToHome: boolean) {
  const router = useRouter();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const webViewRef = useRef<WebView>(null);
  const [hasHistory, setHasHistory] = useState(false);
  const isLeaving = useRef(false);

  const handleBack = (): boolean => {
    if (hasHistory && webViewRef.current) webViewRef.current.goBack();
    else if (closeToHome) leaveArchiveDetail();
    else if (router.canGoBack()) router.back();
    else return false;
    return true;
  };

  /** Leaves for good, whatever history the page has. */
  const leaveTo = (route: Href) => {
    isLeaving.current = true;
    router.replace(route);
  };

  // Covered by another page it goes with whatever ends it, such as somebody else's sign-in.
  usePreventRemove(hasHistory && isFocused, ({ data }) => {
    // A page that has failed for good has no history any more.
    if (isLeaving.current || !webViewRef.current) navigation.dispatch(data.action);
    else webViewRef.current.goBack();
  });

  const onBackKey = useEffectEvent(handleBack);
  useEffect(() => {
    if (!isFocused) return;
    const listener = BackHandler.addEventListener("hardwareBackPress", () => onBackKey());
    return () => listener.remove();
  }, [isFocused]);

  const onNavigationStateChange = ({ canGoBack }: WebViewNavigation) => setHasHistory(canGoBack);

  return { webViewRef, handleBack, leaveTo, onNavigationStateChange };
}
