/** Folder of the app's cache for pictures that other apps have been given. */
export const SHARED_PICTURES = "SharedPictures";

/** The file name of a saved or shared picture. */
export function getFileName(name?: string): string {
  if (!name) return `tiksabank-${Date.now()}.png`;
  return name.includes(".") ? name : `${name}.png`;
}
