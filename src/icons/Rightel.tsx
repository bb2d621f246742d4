import { Circle, Path, Svg, type SvgProps } from "./svg";

/** The mark of the mobile operator رایتل, in its own colours. */
export function Rightel(props: SvgProps) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Circle cx="12" cy="12" r="10" fill="#8E2A8B" />
      <Path
        stroke="white"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        d="M9 17V7h3.5a3 3 0 0 1 0 6H9m3.5 0L15.75 17"
      />
    </Svg>
  );
}
