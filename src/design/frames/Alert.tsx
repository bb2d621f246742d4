import type { ComponentProps, ReactNode } from "react";
import { StyleSheet } from "react-native";
import { vs } from "@/design/scale";
import { resolveColor, useTheme, type Color } from "@/design/styles";
import { Body4 } from "@/design/text";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { Information } from "@/icons/Information";
import { Row, type RowProps } from "./Row";

interface AlertLook {
  background: Color;
  icon: Color;
}

const INFO: AlertLook = { background: "rgba(0, 131, 255, 0.05)", icon: "$Blue200" };

/** A map, since hints of the server name their variant themselves. */
const looks = new Map<string, AlertLook>([
  ["warning", { background: "$O900", icon: "$textColorLight" }],
  ["success", { background: "$G900", icon: "$success" }],
  ["danger", { background: "$E900", icon: "$error" }],
]);

interface AlertProps extends Omit<RowProps, "children" | "iconLead"> {
  variant?: "info" | "warning" | "success" | "danger" | (string & {});
  value?: string;
  hideIcon?: boolean;
  /** Replaces the variant's icon. */
  icon?: ReactNode;
  iconProps?: ComponentProps<typeof Information>;
}

/** A tinted notice with an icon and a short text. */
export function Alert({ variant = "info", value, hideIcon, icon, iconProps, style, ...props }: AlertProps) {
  const theme = useTheme();
  const look = looks.get(variant) ?? INFO;
  return (
    <Row
      iconLead={hideIcon ? null : (icon ?? <Information color={look.icon} {...iconProps} />)}
      {...props}
      style={[{ backgroundColor: resolveColor(theme, look.background) }, style]}
    >
      <Body4 style={[styles.text, hideIcon && styles.alone]}>{value}</Body4>
    </Row>
  );
}

interface HintAlertProps extends AlertProps {
  /** As the server, the remote configuration or a screen words it; without text nothing is drawn. */
  hint?: string | { text?: string; color?: string; icon?: string } | null;
}

export function HintAlert({ hint, ...props }: HintAlertProps) {
  const { text, color, icon } = typeof hint === "string" ? { text: hint } : (hint ?? {});
  if (!text) return null;
  return <Alert variant={color} value={text} icon={icon ? <ConfigIcon nameOrUrl={icon} /> : undefined} {...props} />;
}

const styles = StyleSheet.create({
  text: { paddingVertical: vs(16), paddingStart: vs(4), paddingEnd: vs(16) },
  alone: { paddingStart: vs(16) },
});
