import { useEffectEvent, useLayoutEffect, useState } from "react";
import type { TextInput, TextInputChangeEvent } from "react-native";
import { caretPlace } from "./text-box";

/** The system would move the caret in proportion to the new length. */
export function useSteadyCaret(shown: string) {
  const [edit, setEdit] = useState<{ box: TextInput; typed: string; following: number }>();
  const putBack = useEffectEvent(() => {
    if (!edit || edit.typed === shown) return;
    const place = caretPlace(shown, edit.following);
    edit.box.setSelection(place, place);
  });
  // The box rewrites its text in a layout effect of its own, which comes first.
  useLayoutEffect(() => putBack(), [edit]);

  const onChange = ({ currentTarget, nativeEvent }: TextInputChangeEvent) => {
    const { text, selection } = nativeEvent as typeof nativeEvent & { selection: { end: number } };
    setEdit({ box: currentTarget as TextInput, typed: text, following: text.length - selection.end });
  };
  return { value: shown, onChange };
}
