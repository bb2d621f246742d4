import { useEffect } from "react";
import { Keyboard, View, type ViewProps } from "react-native";

export interface LockedWhileProps extends ViewProps {
  busy: boolean;
}

/**
 * Keeps fields and buttons as they were sent while the call about them runs. It looks the same all the time, and a
 * screen reader can go on reading. It is a box of its own: give it the `style` that lays its content out.
 */
export function LockedWhile({ busy, ...props }: LockedWhileProps) {
  useEffect(() => {
    if (busy) Keyboard.dismiss();
  }, [busy]);
  return <View {...props} pointerEvents={busy ? "none" : "auto"} />;
}
