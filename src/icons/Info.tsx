/*
 * A disc at 0.3 opacity under a solid letter i, both in one colour, so a single value tints the
 * two.
 */
import { plainIcon } from "./icon";
import { Circle, Path } from "./svg";

export const Info = plainIcon(
  (color) => (
    <>
      <Circle cx="12" cy="12" r="9" fill={color} opacity={0.3} />
      <Path fill={color} d="M12 9a1 1 0 1 0 0-2 1 1 0 0 0 0 2m-.75 2a.75.75 0 0 1 1.5 0v5a.75.75 0 0 1-1.5 0Z" />
    </>
  ),
  { defaultColor: "#000000" },
);
