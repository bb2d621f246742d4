import type { RefObject } from "react";
import { Share, type View } from "react-native";
import { captureRef } from "react-native-view-shot";
import { keepGroupOrder } from "./format/numbers";
import { getFileName } from "./image-file";
import { toastService } from "./toast";

export interface ShareTextRequest {
  title: string;
  text: string;
}

export interface ShareImageRequest {
  title: string;
  filename?: string;
  /** The drawn view that becomes the picture. */
  ref: RefObject<View | null>;
  type?: string;
}

export async function shareText({ title, text }: ShareTextRequest): Promise<void> {
  if (text) await Share.share({ title, message: keepGroupOrder(text) });
}

const formats = new Map<string, "jpg" | "webm" | "raw">([
  ["image/jpeg", "jpg"],
  ["image/jpg", "jpg"],
  // The capture library's name for WebP.
  ["image/webp", "webm"],
  ["image/gif", "raw"],
]);

export async function shareImage({ title, filename, ref, type = "image/png" }: ShareImageRequest): Promise<void> {
  try {
    // The system adds its own number and the extension of the format.
    const fileName = getFileName(filename).replace(/\.\w+$/, "");
    const uri = await captureRef(ref, { fileName, format: formats.get(type) ?? "png", quality: 1, result: "tmpfile" });
    const { shareAsync } = await import("expo-sharing");
    await shareAsync(uri, { dialogTitle: title, mimeType: type });
  } catch {
    toastService.error("خطایی رخ داده است.");
  }
}
