/** Reads what an address of the browser leads to. `base64` is the whole data URI, ready to be shown or sent. */
export async function fileToBase64(uri = ""): Promise<{ base64: string; mimeType: string }> {
  const blob = await (await fetch(uri)).blob();
  return { base64: await convertFileToBase64(blob), mimeType: blob.type || "video/mp4" };
}

/** The whole file as a data URI. */
export function convertFileToBase64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}
