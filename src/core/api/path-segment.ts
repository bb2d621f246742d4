/** A value as exactly one segment of an API path or a route, whatever characters it holds. */
export function pathSegment(value: string | number | null | undefined): string {
  const text = String(value ?? "");
  if (text === "" || text === "." || text === "..") throw new Error(`Not a path segment: "${text}"`);
  return encodeURIComponent(text);
}
