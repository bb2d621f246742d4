import { Redirect } from "expo-router";

/** In a browser the gateway's page takes the whole tab; only a typed address leads here. */
export function PaymentBrowserScreen() {
  return <Redirect href="/" />;
}
