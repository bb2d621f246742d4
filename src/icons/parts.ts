/**
 * Families of line icons share their outlines: a thing whose lower right corner is left free, and
 * the mark that stands there and says what happens to it.
 */
export const card = "M12 19H6a3 3 0 0 1-3-3V8a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v4M3 10h18M7 15h3";
export const wallet = "M11.5 20H6a2 2 0 0 1-2-2V6m13 2V5a1 1 0 0 0-1-1H6a2 2 0 0 0 0 4h12a1 1 0 0 1 1 1v3";
export const pinField =
  "M12 17H6a3 3 0 0 1-3-3V9a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v2.5M7.5 10v3m-1.3-2.25 2.6 1.5m0-1.5-2.6 1.5M13 10v3m-1.3-2.25 2.6 1.5m0-1.5-2.6 1.5";

export const cog =
  "M17 19a2 2 0 1 0 4 0 2 2 0 1 0-4 0m2-3.5V17m0 4v1.5m3.03-5.25-1.3.75m-3.46 2-1.3.75m0-3.5 1.3.75m3.46 2 1.3.75";
export const clock = "M14 18a4 4 0 1 0 8 0 4 4 0 1 0-8 0m4-1.75V18l1 1";
export const info = "M14 18a4 4 0 1 0 8 0 4 4 0 1 0-8 0m4-1.75h.01M18 18.25v1.5";

export const torch = "M7 3h10v3l-2.5 3v11a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1V9L7 6zm0 3h10";
