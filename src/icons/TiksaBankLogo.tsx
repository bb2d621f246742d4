import { vs } from "@/design/scale";
import { useIconProps, type IconProps } from "./icon";
import { Path, Svg } from "./svg";

/** The bank's mark: the ت of its name, smiling. assets/ holds it as app icon and splash picture, public/index.html as the browser's. */
export function TiksaBankLogo({ size = vs(48), color = "$primary", disabled, ...root }: IconProps) {
  const drawn = useIconProps({ size, color, disabled });
  return (
    <Svg width={drawn.size} height={drawn.size} viewBox="0 0 48 48" fill="none" {...root}>
      <Path
        fill={drawn.fill}
        d="M9 23.8a3.3 3.3 0 0 1 6.6 0v2.7a8.4 8.4 0 0 0 16.8 0v-2.7a3.3 3.3 0 0 1 6.6 0v2.7a15 15 0 0 1-30 0Zm7.98-16.38a1.3 1.3 0 0 1 1.84 0l4.26 4.26a1.3 1.3 0 0 1 0 1.84l-4.26 4.26a1.3 1.3 0 0 1-1.84 0l-4.26-4.26a1.3 1.3 0 0 1 0-1.84Zm12.2 0a1.3 1.3 0 0 1 1.84 0l4.26 4.26a1.3 1.3 0 0 1 0 1.84l-4.26 4.26a1.3 1.3 0 0 1-1.84 0l-4.26-4.26a1.3 1.3 0 0 1 0-1.84Z"
      />
    </Svg>
  );
}
