let offset = 0;

/** Where the home tab's list was left; it outlives the screen. */
export function getHomeBottomSheetScrollY(): number {
  return offset;
}

export function keepHomeBottomSheetScrollY(y: number) {
  offset = y;
}

export function resetHomeBottomSheetScrollY() {
  offset = 0;
}
