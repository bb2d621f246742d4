/**
 * The reads of one screen share one controller, so that whoever leaves it can cancel them together.
 * No screen asks for it yet.
 */
let current = new AbortController();

export const getNavigationAbortSignal = () => current.signal;

/** Begins a new generation; the returned operation cancels the reads of the one before. */
export function rotateNavigationAbortController(): () => void {
  const previous = current;
  current = new AbortController();
  return () => previous.abort();
}
