import { ImageManipulator, SaveFormat, type ImageRef } from "expo-image-manipulator";
import type { ImagePickerAsset } from "expo-image-picker";
import { fileToBase64 } from "./file-to-base64";

export interface CompressionOptions {
  /** In pixels. */
  maxWidth: number;
  maxHeight: number;
  /** From 0 to 1. */
  quality: number;
}

/** A picture that is ready for upload: its `uri` is a data URI. */
export type PickedFile = ImagePickerAsset;

/** Makes a picked picture small enough to be sent. */
export async function compressPickedGalleryAsset(
  asset: ImagePickerAsset,
  options: CompressionOptions,
): Promise<PickedFile> {
  return { ...asset, ...(await compressImage(asset.uri, options)) };
}

/** Gives a smaller copy in the same proportions, as a data URI, and its size in bytes. */
export async function compressImage(image: string | ImageRef, { maxWidth, maxHeight, quality }: CompressionOptions) {
  // Measured here: a picker may report the sides of a picture that lies on its side.
  const original = await ImageManipulator.manipulate(image).renderAsync();
  const scale = Math.min(1, maxWidth / original.width, maxHeight / original.height);
  const size = { width: Math.floor(original.width * scale), height: Math.floor(original.height * scale) };
  const small = await ImageManipulator.manipulate(original).resize(size).renderAsync();
  const file = await small.saveAsync({ compress: quality, format: SaveFormat.JPEG });
  const { base64 } = await fileToBase64(file.uri);
  return { uri: base64, fileSize: decodedSize(base64) };
}

/** Bytes behind the base64 text of a data URI. */
function decodedSize(dataUri: string): number {
  const base64 = dataUri.slice(dataUri.indexOf(",") + 1);
  const padding = /=*$/.exec(base64)?.[0].length ?? 0;
  return Math.floor((base64.length * 3) / 4) - padding;
}
