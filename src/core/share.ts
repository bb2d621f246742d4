/*
 * Hands texts and pictures to the phone's share sheet. A text goes out directly, while a picture
 * is captured from a drawn view, written into the cache folder and passed on by its address. The
 * capture, the file and the share sheet stand in one `try`, so a failure in any of them ends in
 * the same error toast.
 */
import { Directory, File, Paths } from "expo-file-system";
import type { RefObject } from "react";
import { Share, type View } from "react-native";
import { captureRef } from "react-native-view-shot";
import { keepGroupOrder } from "./format/numbers";
import { getFileName, SHARED_PICTURES } from "./image-file";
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
    // A type missing from the map, such as "image/png", is captured as PNG.
    const format = formats.get(type) ?? "png";
    const drawing = await captureRef(ref, { format, quality: 1, result: "base64" });
    const folder = new Directory(Paths.cache, SHARED_PICTURES);
    // `idempotent` lets the folder exist already, as it does after an earlier share.
    folder.create({ idempotent: true });
    // The extension follows the capture format: for "image/jpeg" a name ending in ".png" gets
    // ".jpg". A name without an extension gets none.
    const picture = new File(folder, getFileName(filename).replace(/\.\w+$/, `.${format}`));
    picture.write(drawing.replace(/\s/g, ""), { encoding: "base64" });
    const { shareAsync } = await import("expo-sharing");
    // The other app may read it long after this: `deleteForgottenCaptures` takes it away.
    await shareAsync(picture.uri, { dialogTitle: title, mimeType: type });
  } catch {
    toastService.error("خطایی رخ داده است.");
  }
}
