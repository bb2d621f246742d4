import type { ReactNode } from "react";
import { createPortal } from "react-dom";

/** The browser's sheets lie beside the app's own element, so what is above them must too. */
export function AboveAll({ children }: { children: ReactNode }) {
  return createPortal(children, document.body);
}
