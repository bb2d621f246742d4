import type { PaymentBrowserResult } from "./browser";

export const HAS_WEB_VIEW = false;

export async function showPage(url: string): Promise<void> {
  const tab = window.open(url, "_blank");
  if (tab) {
    tab.opener = null;
  } else {
    // Browsers block new tabs that open long after the press, as after a slow answer.
    window.location.assign(url);
  }
}

/** The page takes this tab, and its return address starts the app anew on the receipt. */
export async function showPaymentPage(url: string): Promise<PaymentBrowserResult | undefined> {
  window.location.assign(url);
  return undefined;
}

export async function openInSystem(url: string): Promise<void> {
  window.location.assign(url);
}
