import { File } from "expo-file-system";

/** Reads a file of the device. `base64` is the whole data URI, ready to be shown or sent. */
export async function fileToBase64(uri = ""): Promise<{ base64: string; mimeType: string }> {
  try {
    const file = new File(uri);
    const mimeType = file.type || "video/mp4";
    return { base64: `data:${mimeType};base64,${await file.base64()}`, mimeType };
  } catch (error) {
    throw new Error(`Failed to convert file URI to base64: ${error instanceof Error ? error.message : error}`);
  }
}
