/*
 * Shares a text through the browser's share sheet and copies it to the clipboard where the browser
 * can't share it. Pictures are downloaded instead.
 */
import { keepGroupOrder } from "./format/numbers";
import { downloadImageOnWeb } from "./image-download";
import { copyToClipboard } from "./service-actions";
import type { ShareImageRequest, ShareTextRequest } from "./share";

export async function shareText({ title, text: plain }: ShareTextRequest): Promise<void> {
  if (!plain) return;
  const text = keepGroupOrder(plain);
  // A browser without `canShare` yields undefined here and copies too.
  if (!navigator.canShare?.({ title, text })) return copyToClipboard(text);
  // Closing the share sheet rejects as well.
  await navigator.share({ title, text }).catch(() => {});
}

export const shareImage = ({ ref, filename }: ShareImageRequest) => downloadImageOnWeb(ref, filename);
