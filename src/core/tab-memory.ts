/** Short texts that outlive a reload of the page, but not its tab. A phone's app is never loaded anew, and needs none. */
export const tabMemory = {
  read: (_key: string): string | undefined => undefined,
  write: (_key: string, _text: string | undefined) => {},
};
