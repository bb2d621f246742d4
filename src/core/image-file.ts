/** The file name of a saved or shared picture. */
export function getFileName(name?: string): string {
  if (!name) return `tiksabank-${Date.now()}.png`;
  return name.includes(".") ? name : `${name}.png`;
}
