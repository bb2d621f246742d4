import type { ReactNode } from "react";

/** Phones turn as a whole (plugins/right-to-left.js), so there is nothing to do here. */
export function RightToLeft({ children }: { children: ReactNode }) {
  return children;
}
