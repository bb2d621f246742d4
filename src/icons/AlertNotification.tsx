import { Line, plainIcon } from "./icon";
import { Circle } from "./svg";

/** The bell while something is unread: its shoulder makes room for a dot. */
export const AlertNotification = plainIcon(
  (color) => (
    <>
      <Line
        d="M13.3 3.5A2 2 0 0 0 10 5a7 7 0 0 0-4 6v3a4 4 0 0 1-2 3h16a4 4 0 0 1-2-3v-3M9 17v1a3 3 0 0 0 6 0v-1"
        color={color}
      />
      <Circle cx="19" cy="5" r="4" fill={color} />
    </>
  ),
  { defaultColor: "black" },
);
