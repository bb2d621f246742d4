/*
 * Fills the path that Filter strokes, so the two states keep the same shape.
 */
import { funnel } from "./Filter";
import { solidIcon } from "./icon";

export const FilterOn = solidIcon(funnel);
