import { useEffect, useState } from "react";
import { restPresses } from "@/core/press-rest";
import { AnimatedLoader } from "@/design/frames/Loaders";

const USUAL_MS = 300;

/** Stands in for a page whose file is still on its way to the browser. */
export function PageLoader() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), USUAL_MS);
    return () => clearTimeout(timer);
  }, []);
  // This unmounts when the page has come, under a finger that may be about to tap again.
  useEffect(() => restPresses, []);
  return isLate ? <AnimatedLoader mode="dark" style={{ flex: 1 }} /> : null;
}
