/** True only when the text really is in the clipboard. */
export async function writeClipboard(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return writeByCommand(text);
  }
}

/**
 * The way without a permission, and the only one over plain http. A hidden field to copy from would not do: an open
 * sheet takes its focus away, and the browser reports success all the same.
 */
function writeByCommand(text: string): boolean {
  let isWritten = false;
  const write = (event: ClipboardEvent) => {
    if (!event.clipboardData) return;
    event.clipboardData.setData("text/plain", text);
    event.preventDefault();
    isWritten = true;
  };
  document.addEventListener("copy", write, { capture: true });
  const isDone = document.execCommand("copy");
  document.removeEventListener("copy", write, { capture: true });
  return isDone && isWritten;
}
