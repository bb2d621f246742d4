import { openURL } from "expo-linking";
import { openAuthSessionAsync, openBrowserAsync } from "expo-web-browser";

/** How the payment page was left: "success" when it ended on the return address, `url`. */
export interface PaymentBrowserResult {
  type: string;
  url?: string;
}

/** Whether the app can show web pages inside its own frame. */
export const HAS_WEB_VIEW = true;

export async function showPage(url: string): Promise<void> {
  await openBrowserAsync(url, { showInRecents: true });
}

export function showPaymentPage(url: string, returnUrl: string): Promise<PaymentBrowserResult | undefined> {
  return openAuthSessionAsync(url, returnUrl, { createTask: false, preferUniversalLinks: true });
}

/** Hands a phone number, a mail address or a text message to the system. */
export async function openInSystem(url: string): Promise<void> {
  await openURL(url);
}
