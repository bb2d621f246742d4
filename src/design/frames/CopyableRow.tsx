import type { ReactNode } from "react";
import { View } from "react-native";
import { copyToClipboard } from "@/core/service-actions";
import { IconButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { createStyles, textAtLeft } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { Copy } from "@/icons/Copy";
import { Share } from "@/icons/Share";
import type { ValueRowProps } from "./BackgroundRow";
import { AnimatedLoader } from "./Loaders";
import { Row } from "./Row";

interface CopyableRowProps extends ValueRowProps {
  /** Says what is copied, where that stands above the row and not in its title. */
  label?: string;
  iconLead?: ReactNode;
  /** The value's writing direction: "ltr" for account and card numbers. */
  direction?: "rtl" | "ltr";
  onSharePress?: () => void;
}

/** A value that a press copies. */
export function CopyableRow({
  title,
  label,
  value,
  variant,
  iconLead,
  direction = "rtl",
  isLoading = false,
  onSharePress,
  style,
  ...row
}: CopyableRowProps) {
  const styles = useStyles();
  if (!value && !isLoading) return null;

  const copied = label ?? title?.replace(":", "");
  const isLight = variant === "light";
  const iconColor = isLight ? "$white" : undefined;
  const copy = () => void copyToClipboard((value ?? "").replaceAll(/\s/g, ""));
  return (
    <Row
      iconLead={iconLead}
      isBackdrop
      onPress={isLoading ? undefined : copy}
      button={
        isLoading ? undefined : (
          <View style={styles.buttons}>
            <IconButton aria-label={`کپی ${copied}`} onPress={copy}>
              <Copy color={iconColor} />
            </IconButton>
            {onSharePress ? (
              <IconButton aria-label={`اشتراک‌گذاری ${copied}`} onPress={onSharePress}>
                <Share color={iconColor} />
              </IconButton>
            ) : null}
          </View>
        )
      }
      {...row}
      style={[styles.copyable, isLight && styles.copyableLight, style]}
    >
      <View style={styles.content}>
        {title ? (
          <Body4 color={isLight ? "$white" : "$textColorLight"} style={!iconLead && styles.start}>
            {title}
          </Body4>
        ) : null}
        {isLoading ? (
          <AnimatedLoader mode={isLight ? "light" : "dark"} style={styles.end} />
        ) : (
          <Body1
            numberOfLines={1}
            color={isLight ? "$white" : undefined}
            style={[styles.value, { writingDirection: direction }, !iconLead && !title && styles.start]}
          >
            {value}
          </Body1>
        )}
      </View>
    </Row>
  );
}

const useStyles = createStyles((theme) => ({
  copyable: { width: "100%", minHeight: vs(48) + 2, borderWidth: 1, borderColor: theme.B700 },
  copyableLight: { backgroundColor: theme.lightAlpha10, borderColor: theme.lightAlpha30 },
  content: { width: "100%", flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  buttons: { flexDirection: "row", alignItems: "center" },
  start: { paddingRight: vs(16) },
  end: { paddingLeft: vs(16) },
  value: { flexShrink: 1, ...textAtLeft },
}));
