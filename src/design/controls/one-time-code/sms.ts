/** Only Android hands an app the messages that arrive; elsewhere the keyboard offers the code. */
export function listenForSms(_onMessage: (message: string) => void): () => void {
  return () => {};
}
