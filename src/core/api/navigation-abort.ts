/** Reads of a screen are cancelled together when the browser leaves it; one controller stands for one screen. */
let current = new AbortController();

export const getNavigationAbortSignal = () => current.signal;

/** Begins a new generation; the returned operation cancels the reads of the one before. */
export function rotateNavigationAbortController(): () => void {
  const previous = current;
  current = new AbortController();
  return () => previous.abort();
}
