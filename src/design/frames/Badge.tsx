import { View, type ViewProps } from "react-native";
import { vs } from "@/design/scale";
import { resolveColor, useTheme, type Color } from "@/design/styles";
import { Body4 } from "@/design/text";

interface BadgeLook {
  background: Color;
  text: Color;
}

const NEUTRAL: BadgeLook = { background: "$B800", text: "$textColorLight" };

/** A map, since the server names the variant of some badges. */
const looks = new Map<string, BadgeLook>([
  ["info", { background: "$Blue900", text: "$Blue100" }],
  ["warning", { background: "$O900", text: "$O100" }],
  ["success", { background: "$G900", text: "$G100" }],
  ["danger", { background: "$E900", text: "$E300" }],
]);

interface BadgeProps extends ViewProps {
  title?: string;
  variant?: "info" | "warning" | "success" | "danger" | "neutral" | (string & {});
}

/** A small pill. Its colours, padding and corners are its own; `style` serves to place it. */
export function Badge({ title, variant = "neutral", style, ...props }: BadgeProps) {
  const theme = useTheme();
  const look = looks.get(variant) ?? NEUTRAL;
  return (
    <View {...props} style={[style, pill, { backgroundColor: resolveColor(theme, look.background) }]}>
      <Body4 color={look.text}>{title}</Body4>
    </View>
  );
}

const pill = { paddingHorizontal: vs(8), paddingVertical: vs(4), borderRadius: vs(50) };
