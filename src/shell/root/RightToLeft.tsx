import type { ReactNode } from "react";

/** Phones turn as a whole (start-up.ts), so there is nothing to do here. */
export function RightToLeft({ children }: { children: ReactNode }) {
  return children;
}
