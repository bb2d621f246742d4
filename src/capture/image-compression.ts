import { ImageManipulator, SaveFormat, type ImageManipulatorContext, type ImageRef } from "expo-image-manipulator";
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

type Picture = Parameters<typeof ImageManipulator.manipulate>[0];

/** Makes a picked picture small enough to be sent. */
export async function compressPickedGalleryAsset(
  asset: ImagePickerAsset,
  options: CompressionOptions,
): Promise<PickedFile> {
  return { ...asset, ...(await compressImage(asset.uri, options)) };
}

/** Gives an edited copy, which is to be worked on under `holding`. */
export async function editImage(
  picture: Picture,
  edit?: (editing: ImageManipulatorContext) => void,
): Promise<ImageRef> {
  const editing = ImageManipulator.manipulate(picture);
  try {
    edit?.(editing);
    return await editing.renderAsync();
  } finally {
    editing.release();
  }
}

/** Lets go of a picture as soon as the work with it has ended: a phone's memory holds only few of full size. */
export async function holding<Held extends { release: () => void }, Result>(
  picture: Held,
  work: (picture: Held) => Promise<Result>,
): Promise<Result> {
  try {
    return await work(picture);
  } finally {
    picture.release();
  }
}

/** Gives a smaller copy in the same proportions, as a data URI, and its size in bytes. */
export async function compressImage(picture: Picture, { maxWidth, maxHeight, quality }: CompressionOptions) {
  // Measured here: a picker may report the sides of a picture that lies on its side.
  return holding(await editImage(picture), async (original) => {
    const fit = Math.min(1, maxWidth / original.width, maxHeight / original.height);
    const shrink = async (scale: number) => {
      const size = { width: Math.floor(original.width * scale), height: Math.floor(original.height * scale) };
      const small = await editImage(original, (editing) => editing.resize(size));
      const file = await holding(small, () => small.saveAsync({ compress: quality, format: SaveFormat.JPEG }));
      const { base64 } = await fileToBase64(file.uri);
      return { uri: base64, fileSize: decodedSize(base64) };
    };
    // A phone that is short of memory may still manage a smaller one.
    return shrink(fit)
      .catch(() => shrink(fit / 2))
      .catch(() => shrink(fit / 4));
  });
}

/** Bytes behind the base64 text of a data URI. */
function decodedSize(dataUri: string): number {
  const base64 = dataUri.slice(dataUri.indexOf(",") + 1);
  const padding = /=*$/.exec(base64)?.[0].length ?? 0;
  return Math.floor((base64.length * 3) / 4) - padding;
}
