import { useLayoutEffect, useRef } from "react";
import { View } from "react-native";
import type { LockedWhileProps } from "./LockedWhile";
import { recoverFocus } from "./page-focus";

/** The browser's twin has to think of the keyboard and of presses without a pointer; `inert` would silence the reader. */
export function LockedWhile({ busy, ...props }: LockedWhileProps) {
  const area = useRef<View>(null);
  useLayoutEffect(() => {
    const element = area.current as unknown as HTMLElement | null;
    if (!busy || !element) return;
    const letGo = () => {
      const { activeElement } = document;
      if (element.contains(activeElement)) (activeElement as HTMLElement).blur();
    };
    const swallow = (event: Event) => {
      event.stopPropagation();
      event.preventDefault();
    };
    letGo();
    element.addEventListener("focusin", letGo);
    element.addEventListener("click", swallow, true);
    return () => {
      element.removeEventListener("focusin", letGo);
      element.removeEventListener("click", swallow, true);
      recoverFocus();
    };
  }, [busy]);
  return <View {...props} ref={area} pointerEvents={busy ? "none" : "auto"} />;
}
