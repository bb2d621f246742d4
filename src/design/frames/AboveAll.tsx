import type { ReactNode } from "react";

/** For what must lie above open sheets; mounted after them, on the phone it does. */
export function AboveAll({ children }: { children: ReactNode }) {
  return children;
}
