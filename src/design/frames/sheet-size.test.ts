/*
 * Checks the heights a sheet may take, from its measured content and footer up to the limit of the
 * screen.
 */
import { sheetSnapPoints } from "./sheet-size";

/**
 * A screen of 1000 puts the tall limit at 600: content of 524 plus 76 lands exactly on it, where
 * only `fitContent` keeps a single height.
 */
const nothingYet = { contentHeight: 0, footerHeight: 0, screenHeight: 1000, full: false, fitContent: false };

// The title row takes 56 + 8, and 12 stay free below the content.
test.each([
  ["before anything is measured", { footerHeight: 112 }, [176]],
  ["short content", { contentHeight: 300.4, footerHeight: 81 }, [458]],
  ["tall content", { contentHeight: 524 }, ["60%", "100%"]],
  ["tall content that sets the height", { contentHeight: 525, fitContent: true }, [601, "100%"]],
  ["content that just fits", { contentHeight: 524, fitContent: true }, [600]],
  ["more than a screen", { contentHeight: 3000, fitContent: true }, [1000, "100%"]],
  ["full", { contentHeight: 100, full: true }, ["60%", "100%"]],
])("%s", (_name, size, expected) => {
  expect(sheetSnapPoints({ ...nothingYet, ...size })).toEqual(expected);
});
