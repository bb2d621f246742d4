/** True when the text is in the clipboard. */
export { setStringAsync as writeClipboard } from "expo-clipboard";
