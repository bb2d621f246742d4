/*
 * Copies the text, then calls `onDone`, which a failed copy never reaches.
 */
import { copyToClipboard } from "@/core/service-actions";

export async function shareTransaction(text: string, onDone: () => void) {
  await copyToClipboard(text);
  onDone();
}
