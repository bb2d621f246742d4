import { HEADER_HEIGHT, vs } from "@/design/scale";

/** From this share of the screen on, content counts as tall. */
const TALL = 0.6;
const TITLE_SPACE = HEADER_HEIGHT + vs(8);
export const BELOW_CONTENT = vs(12);
/** Stands in for a footer that has not been measured yet. */
export const FOOTER_GUESS = vs(112);

interface SheetSize {
  /** 0 until it has been measured. */
  contentHeight: number;
  /** 0 without a footer. */
  footerHeight: number;
  screenHeight: number;
  full: boolean;
  fitContent: boolean;
}

/** The heights at which a sheet on the phone can stand. */
export function sheetSnapPoints({ contentHeight, footerHeight, screenHeight, full, fitContent }: SheetSize) {
  if (full) return ["60%", "100%"];
  if (contentHeight === 0) return [TITLE_SPACE + footerHeight];

  const wanted = Math.ceil(contentHeight + footerHeight) + TITLE_SPACE + BELOW_CONTENT;
  const height = Math.min(wanted, screenHeight);
  if (fitContent) return wanted > TALL * screenHeight ? [height, "100%"] : [height];
  return height < TALL * screenHeight ? [height] : ["60%", "100%"];
}
