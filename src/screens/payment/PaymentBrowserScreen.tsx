import { router, Stack, useLocalSearchParams } from "expo-router";
import { useEffect, useRef } from "react";
import { WebView } from "react-native-webview";
import { completePaymentBrowser, type PaymentBrowserResult } from "@/core/browser";
import { ANY_ORIGIN, endsPayment, isWebAddress, leaveToSystem } from "@/core/links";
import { firstParam } from "@/core/navigation";
import { IconButton } from "@/design/controls/Button";
import { Cross } from "@/icons/Cross";

/** The payment gateway's page. It ends where that leads back into the app. */
export function PaymentBrowserScreen() {
  const page = firstParam(useLocalSearchParams<{ url?: string | string[] }>().url) ?? "";
  const hasEnded = useRef(false);

  const end = (result: PaymentBrowserResult) => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    completePaymentBrowser(result);
    if (router.canGoBack()) router.back();
  };
  const endAt = (url: string) => {
    const isDone = endsPayment(url, page);
    if (isDone) end({ type: "success", url });
    return isDone;
  };
  // The back key leads away too.
  useEffect(() => () => completePaymentBrowser({ type: "cancel" }), []);

  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: "درگاه پرداخت",
          headerBackVisible: false,
          headerLeft: () => (
            <IconButton aria-label="بستن" onPress={() => end({ type: "cancel" })}>
              <Cross />
            </IconButton>
          ),
          gestureEnabled: false,
        }}
      />
      {isWebAddress(page) ? (
        <WebView
          source={{ uri: page }}
          originWhitelist={ANY_ORIGIN}
          setSupportMultipleWindows={false}
          sharedCookiesEnabled
          thirdPartyCookiesEnabled
          startInLoadingState
          onShouldStartLoadWithRequest={({ url }) => !endAt(url) && !leaveToSystem(url)}
          // Not every redirect is asked about before it is followed.
          onNavigationStateChange={({ url }) => void endAt(url)}
        />
      ) : null}
    </>
  );
}
