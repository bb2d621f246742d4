/*
 * A house at half opacity with its door cut out by the even-odd rule, and a second path that fills
 * the door at full strength. The door's outline appears in both paths, so change them together.
 */
import { Path, Svg, type SvgProps } from "./svg";

export function HomeTabIcon(props: SvgProps) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Path
        fill="currentColor"
        opacity={0.5}
        fillRule="evenodd"
        d="M10.3 2.6a2.75 2.75 0 0 1 3.4 0l6.7 5.35c.7.55 1.1 1.4 1.1 2.3V18a3.5 3.5 0 0 1-3.5 3.5H6A3.5 3.5 0 0 1 2.5 18v-7.75c0-.9.4-1.75 1.1-2.3ZM10 13a1.5 1.5 0 0 0-1.5 1.5v3A1.5 1.5 0 0 0 10 19h4a1.5 1.5 0 0 0 1.5-1.5v-3A1.5 1.5 0 0 0 14 13Z"
      />
      <Path
        fill="currentColor"
        d="M10 13h4a1.5 1.5 0 0 1 1.5 1.5v3A1.5 1.5 0 0 1 14 19h-4a1.5 1.5 0 0 1-1.5-1.5v-3A1.5 1.5 0 0 1 10 13Z"
      />
    </Svg>
  );
}
