import { Redirect } from "expo-router";

/** The browser opens web pages itself; only a typed address leads here. */
export function WebViewScreen() {
  return <Redirect href="/" />;
}
