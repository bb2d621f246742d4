import { openBrowser } from "@/core/links";

/** Shows the page that the new version is downloaded from. */
export function applyUpdate(downloadPageUrl?: string) {
  return openBrowser(downloadPageUrl);
}
