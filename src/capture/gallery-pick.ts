import { launchImageLibraryAsync } from "expo-image-picker";
import { compressPickedGalleryAsset, type CompressionOptions, type PickedFile } from "./image-compression";

interface PickOptions {
  /** Opens the gallery unless it is the system's camera. */
  launch?: typeof launchImageLibraryAsync;
  /** Runs before the picture is made smaller, which takes a moment. */
  onPicked: () => void;
}

/** Gives a picture that is ready for upload, or null when the customer picks none. */
export async function pickCompressedImageFromGallery(
  options: CompressionOptions,
  { launch = launchImageLibraryAsync, onPicked }: PickOptions,
): Promise<PickedFile | null> {
  const { assets } = await launch({ mediaTypes: ["images"], allowsEditing: true, quality: 1 });
  const asset = assets?.[0];
  if (!asset) return null;
  onPicked();
  return compressPickedGalleryAsset(asset, options);
}
