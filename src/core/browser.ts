import { openURL } from "expo-linking";
import { router } from "expo-router";
import { dismissBrowser, openBrowserAsync } from "expo-web-browser";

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

/** An iPhone shows it over the app, where it would hide what a link opens. */
export async function hidePage(): Promise<void> {
  await dismissBrowser();
}

let endPayment: ((result: PaymentBrowserResult) => void) | undefined;

/**
 * Shows the gateway's page in a screen of the app's own. The system's browsers would bring nobody back to the app unless
 * the public site vouches for it, nor on older iPhones at all.
 */
export function showPaymentPage(url: string): Promise<PaymentBrowserResult | undefined> {
  return new Promise((resolve) => {
    endPayment = resolve;
    // The router decodes a parameter once more than it encodes it.
    router.navigate({ pathname: "/payment-browser", params: { url: encodeURIComponent(url) } });
  });
}

/** The screen tells how it was left; what it says first counts. */
export function completePaymentBrowser(result: PaymentBrowserResult) {
  endPayment?.(result);
  endPayment = undefined;
}

/** Hands a phone number, a mail address or a text message to the system. */
export async function openInSystem(url: string): Promise<void> {
  await openURL(url);
}
