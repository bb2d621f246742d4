import type { ReactNode } from "react";
import { Circle, Path, Svg } from "./svg";

interface PhotoCardProps {
  soft: string;
  middle: string;
  strong: string;
  /** What the picture on the card shows beside its small mountain. */
  children: ReactNode;
}

/** A photo card held by a paper clip: the faint picture of fields that wait for a photo. Fills its box. */
export function PhotoCard({ soft, middle, strong, children }: PhotoCardProps) {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 143 152" fill="none" opacity={0.3}>
      <Path
        fill={soft}
        d="M35 36c8-13 20-21 36-21 25 0 43 12 43 33 0 14-5 24-15 29V36ZM30 78c-12 4-18 15-18 29 0 16 9 24 25 24 14 0 23-8 25-21H30Z"
      />
      <Circle cx="29.5" cy="26" r="3.7" fill={soft} />
      <Circle cx="45" cy="29" r="2" fill={soft} />
      <Circle cx="81.5" cy="127" r="3.7" fill={soft} />
      <Path fill={middle} d="m99 48.6 7.2.6a4 4 0 0 1 3.6 4.3l-5.7 65.2a4 4 0 0 1-4.3 3.6l-60-5.3L37 110h62Z" />
      <Path fill={soft} d="m30 38.2-5 .3a3 3 0 0 0-2.8 3.2l4.8 69a6 6 0 0 0 6 5.6l3-.3V110h-6Z" />
      <Path
        fill={strong}
        fillRule="evenodd"
        d="M33 32h63a6 6 0 0 1 6 6v69a6 6 0 0 1-6 6H33a6 6 0 0 1-6-6V38a6 6 0 0 1 6-6Zm3.2 6.5a3 3 0 0 0-3 3v42a3 3 0 0 0 3 3h57a3 3 0 0 0 3-3v-42a3 3 0 0 0-3-3Z"
      />
      <Path stroke={soft} strokeWidth={1.6} strokeLinecap="round" d="M47 94h41M41 99.5h47M57 105h31" />
      <Path fill={soft} d="m70 82 10.5-18.5a1.7 1.7 0 0 1 3 0L93 82Z" />
      {children}
      <Path
        stroke={middle}
        strokeWidth={1.5}
        strokeLinecap="round"
        d="M97.5 33v9.5a3.25 3.25 0 0 1-6.5 0v-12a2.25 2.25 0 0 1 4.5 0V41"
      />
    </Svg>
  );
}

export function Mountain({ color }: { color: string }) {
  return <Path fill={color} d="m40 82 16.5-28a1.75 1.75 0 0 1 3 0L76 82Z" />;
}

/** The signature fields look the same in both themes. */
export const greys = { soft: "#E3E4E8", middle: "#ABAFBA", strong: "#2E3038" };
