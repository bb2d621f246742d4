/*
 * Strokes a page of text lines with a small tag over its lower right corner.
 */
import { crimsonIcon } from "./crimson";

/**
 * Used for both the shade and the line, so the tint always fills the stroked outline exactly.
 */
const tag =
  "M13.5 13.5H20a1.5 1.5 0 0 1 1.5 1.5v4.5a1.5 1.5 0 0 1-1.5 1.5h-6.5a1.5 1.5 0 0 1-1.5-1.5V15a1.5 1.5 0 0 1 1.5-1.5";

export const Bill = crimsonIcon({
  shade: tag,
  opacity: 0.3,
  line: `M9 21H6a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h9a2 2 0 0 1 2 2v5.5M7.5 7h6m-6 3.5h6m-6 3.5H9m-1.5 3.5H9${tag}M12 16.5h9.5`,
});
