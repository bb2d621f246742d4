import { launchImageLibraryAsync } from "expo-image-picker";
import { leavingNoPicture } from "./captured-files";
import { compressPickedGalleryAsset, type CompressionOptions, type PickedFile } from "./image-compression";
import { secondTap } from "./scanner/second-tap";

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
  return leavingNoPicture(async () => {
    const { assets } = await launch({ mediaTypes: ["images"], allowsEditing: true, quality: 1 });
    const asset = assets?.[0];
    if (!asset) return null;
    onPicked();
    // An iPhone's gallery is still sliding away. A camera that closed under it would leave an empty cover over the app.
    const [picture] = await Promise.all([compressPickedGalleryAsset(asset, options), secondTap()]);
    return picture;
  });
}
