/*
 * Strokes the funnel as an outline.
 */
import { lineIcon } from "./icon";

/**
 * Exported because FilterOn fills this same path; an edit here changes both icons.
 */
export const funnel = "M4 4h16v2.17a2 2 0 0 1-.59 1.42L15 12v7l-6 2v-8.5L4.52 7.57A2 2 0 0 1 4 6.23V4";

export const Filter = lineIcon(funnel);
