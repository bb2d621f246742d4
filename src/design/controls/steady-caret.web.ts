import type { TextInputChangeEvent } from "react-native";
import { caretPlace } from "./text-box";

/** The browser would throw the caret to the end. */
export const useSteadyCaret = (_shown: string) => keepCaret;

function keepCaret(event: TextInputChangeEvent) {
  const box = event.target as unknown as HTMLInputElement;
  const { inputType = "" } = event.nativeEvent as unknown as InputEvent;
  // An e-mail box doesn't tell.
  if (box.selectionEnd === null) return;
  const typed = box.value;
  const following = typed.length - box.selectionEnd;
  queueMicrotask(() => {
    if (box.value === typed) return;
    const place = caretPlace(box.value, following, /^delete.*Forward$/.test(inputType));
    box.setSelectionRange(place, place);
  });
}
