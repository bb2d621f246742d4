/** The width of one of several columns; whole, lest a fraction too much pushes the last one into the next row. */
export function getColumnItemWidth(width: number, columns: number, insets = 0, gap = 0): number {
  return Math.floor((width - insets - gap * (columns - 1)) / columns);
}
