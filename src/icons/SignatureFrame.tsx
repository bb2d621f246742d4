import { Rect, Svg, type SvgProps } from "./svg";

/** Laid over the camera's picture; fills its box. */
export function SignatureFrame(props: SvgProps) {
  return (
    <Svg viewBox="0 0 279 279" fill="none" {...props}>
      <Rect x="1" y="1" width="277" height="277" rx="7.5" stroke="white" />
    </Svg>
  );
}
