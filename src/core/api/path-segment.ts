const values = new Set<string>();

/** A value as exactly one segment of an API path or a route, whatever characters it holds. */
export function pathSegment(value: string | number | null | undefined): string {
  const text = String(value ?? "");
  if (text === "" || text === "." || text === "..") throw new Error(`Not a path segment: "${text}"`);
  const segment = encodeURIComponent(text);
  values.add(segment);
  return segment;
}

/** Whether a path has held this as a value, whatever it looks like. */
export const isValueInPath = (segment: string) => values.has(segment);
