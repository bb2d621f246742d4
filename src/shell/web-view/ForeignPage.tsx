import { type RefObject, useState } from "react";
import { StyleSheet } from "react-native";
import { WebView, type WebViewProps } from "react-native-webview";
import { LOAD_ERROR } from "@/core/api/error-state";
import { ANY_ORIGIN } from "@/core/links";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { useTheme } from "@/design/styles";

interface ForeignPageProps extends Omit<WebViewProps, "renderError" | "originWhitelist"> {
  ref: RefObject<WebView | null>;
  /** What stands in place of a page that can't be loaded; it offers to load it anew where nothing else is said. */
  failure?: Pick<Parameters<typeof RetryErrorState>[0], "message" | "buttonText" | "onRetry">;
}

/**
 * A page that others have made, in the app's own frame. It gets neither camera nor microphone, which Android takes from
 * it by `plugins/closed-web-view`.
 */
export function ForeignPage({ ref, failure, ...props }: ForeignPageProps) {
  const { background } = useTheme();
  const [hasDied, setHasDied] = useState(false);
  const die = () => setHasDied(true);
  const showFailure = (onRetry: () => void) => (
    <RetryErrorState
      message={LOAD_ERROR}
      onRetry={onRetry}
      {...failure}
      style={[StyleSheet.absoluteFill, { backgroundColor: background }]}
    />
  );
  // Android's web view can't be used again; an iPhone's would stay white.
  if (hasDied) return showFailure(() => setHasDied(false));
  return (
    <WebView
      {...props}
      ref={ref}
      originWhitelist={ANY_ORIGIN}
      mediaCapturePermissionGrantType="deny"
      renderError={() => showFailure(() => ref.current?.reload())}
      // Phones short of memory end a page while another app is in front, such as the one with the SMS for a payment.
      onRenderProcessGone={die}
      onContentProcessDidTerminate={die}
    />
  );
}
