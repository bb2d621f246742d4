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

const LOADS_WITHIN_MS = 10_000;

/**
 * The page takes this tab, and its return address starts the app anew on the receipt. Until the page has loaded,
 * nobody may think that the press was lost; if the user comes back by the browser's button, the app goes on at once.
 */
export async function showPaymentPage(url: string): Promise<PaymentBrowserResult | undefined> {
  window.location.assign(url);
  await new Promise((resolve) => {
    window.addEventListener("pageshow", resolve, { once: true });
    setTimeout(resolve, LOADS_WITHIN_MS);
  });
  return undefined;
}

export async function openInSystem(url: string): Promise<void> {
  window.location.assign(url);
}
