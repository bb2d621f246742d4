import { launchImageLibraryAsync } from "expo-image-picker";
import { leavingNoPicture } from "./captured-files";
import { compressPickedGalleryAsset, type CompressionOptions, type PickedFile } from "./image-compression";

/** An iPhone's gallery slides away so long. */
const GALLERY_LEAVES_MS = 500;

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
    // A camera that closed under the gallery would leave an empty cover over the app.
    const galleryLeaves = new Promise((resolve) => setTimeout(resolve, GALLERY_LEAVES_MS));
    const [picture] = await Promise.all([compressPickedGalleryAsset(asset, options), galleryLeaves]);
    return picture;
  });
}
