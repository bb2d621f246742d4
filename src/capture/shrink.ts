/** A picture to make smaller. */
export interface ShrinkJob {
  file: Blob;
  /** In pixels. */
  longestSide: number;
  maxBytes: number;
}

/** Runs in a worker, or in the page itself. */
export async function shrink({ file, longestSide, maxBytes }: ShrinkJob): Promise<Blob> {
  const original = await createImageBitmap(file);
  const scale = Math.min(1, longestSide / Math.max(original.width, original.height));
  const canvas = new OffscreenCanvas(Math.ceil(original.width * scale), Math.ceil(original.height * scale));
  const context = canvas.getContext("2d");
  if (!context) throw new Error("This browser gives workers no canvas.");
  // JPEG knows no transparency; without a ground it would turn black.
  context.fillStyle = "white";
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = "high";
  context.drawImage(original, 0, 0, canvas.width, canvas.height);

  for (let quality = 0.9; ; quality -= 0.2) {
    const picture = await canvas.convertToBlob({ type: "image/jpeg", quality });
    if (picture.size <= maxBytes || quality < 0.2) return picture;
  }
}
