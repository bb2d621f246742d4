/*
 * A phone outline, open at the lower right where a tick stands.
 */
import { lineIcon } from "./icon";

export const UpToDate = lineIcon("M11.5 21H8a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v9.5M11 6h2m2 13 2 2 4-4");
