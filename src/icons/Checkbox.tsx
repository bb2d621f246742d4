/*
 * Builds six checkbox images from three shapes on an 18-unit grid, each in an active and a
 * disabled colour.
 */
import type { ColorName } from "@/design/theme";
import { filled, plainIcon } from "./icon";

const box = "M2 0h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H2a2 2 0 0 1-2-2V2a2 2 0 0 1 2-2Z";
/**
 * The inner square runs counter to the box, so it is a hole under either fill rule.
 */
const off = `${box}M2 2v14h14V2Z`;
/**
 * This tick runs the same way round as the box, as does the bar below, so cutting them out depends
 * on even-odd filling.
 */
const on = `${box}M5.46 8.24l2.14 2.15 4.94-4.95a1 1 0 0 1 1.42 1.42l-5.65 5.65a1 1 0 0 1-1.42 0L4.04 9.66a1 1 0 0 1 1.42-1.42Z`;
const partial = `${box}M4 8h10a1 1 0 0 1 0 2H4a1 1 0 0 1 0-2Z`;

function checkbox(d: string, color: ColorName) {
  return plainIcon(filled(d), {
    size: 18,
    viewBox: "0 0 18 18",
    // The name is looked up in the theme passed in, so no colour is fixed here.
    defaultColor: (theme) => theme[color],
  });
}

export const CheckboxOff = checkbox(off, "B400");
export const CheckboxOffDisabled = checkbox(off, "B800");
export const CheckboxOn = checkbox(on, "primary");
export const CheckboxOnDisabled = checkbox(on, "B800");
export const CheckboxPartial = checkbox(partial, "primary");
export const CheckboxPartialDisabled = checkbox(partial, "B800");
