import type { ReactNode } from "react";
import { View } from "react-native";
import { copyToClipboard } from "@/core/service-actions";
import { IconButton, TextButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { createStyles, textAtLeft } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { Copy } from "@/icons/Copy";
import { Share } from "@/icons/Share";
import { AnimatedLoader } from "./Loaders";
import { Row, type RowProps } from "./Row";

interface ValueRowProps extends Omit<RowProps, "children" | "button"> {
  title?: string;
  value?: string;
  /** "light" stands on coloured backgrounds. */
  variant?: "light" | "dark";
  isLoading?: boolean;
}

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
  label = title?.replace(":", ""),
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
            <IconButton aria-label={`کپی ${label}`} onPress={copy}>
              <Copy color={iconColor} />
            </IconButton>
            {onSharePress ? (
              <IconButton aria-label={`اشتراک‌گذاری ${label}`} onPress={onSharePress}>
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

interface BackgroundRowProps extends ValueRowProps {
  /** Where the value comes from: while there is none the row waits for it, and after a failure offers to try again. */
  query?: { isFetching: boolean; isError: boolean; refetch: () => unknown };
  /** The unit after the value. */
  valueSuffix?: string;
  onValuePress?: () => void;
}

/** A filled row with a label and its value. */
export function BackgroundRow({
  title,
  value,
  variant,
  valueSuffix,
  onValuePress,
  query,
  isLoading = !value && query?.isFetching,
  style,
  ...row
}: BackgroundRowProps) {
  const styles = useStyles();
  if (!value && !isLoading && !query) return null;

  const isLight = variant === "light";
  const quiet = isLight ? "$white" : "$textColorLight";
  return (
    <Row {...row} style={[styles.filled, isLight && styles.filledLight, style]}>
      <View style={styles.content}>
        <Body4 color={quiet} style={styles.start}>
          {title}
        </Body4>
        {isLoading ? (
          <AnimatedLoader mode="dark" style={styles.end} />
        ) : !value && query?.isError ? (
          <TextButton onPress={() => void query.refetch()} style={styles.end} textStyle={styles.retry}>
            تلاش دوباره
          </TextButton>
        ) : (
          <Body1
            accessibilityRole={onValuePress && "button"}
            onPress={onValuePress}
            color={isLight ? "$white" : "$textColorPrimary"}
            style={[styles.end, onValuePress && styles.pressable]}
          >
            {value || "-"}
            {valueSuffix ? <Body4 color={quiet}> {valueSuffix}</Body4> : null}
          </Body1>
        )}
      </View>
    </Row>
  );
}

const useStyles = createStyles((theme) => ({
  copyable: { width: "100%", minHeight: vs(48) + 2, borderWidth: 1, borderColor: theme.B700 },
  copyableLight: { backgroundColor: theme.lightAlpha10, borderColor: theme.lightAlpha30 },
  filled: { width: "100%", minHeight: vs(48), backgroundColor: theme.B900 },
  filledLight: { backgroundColor: theme.lightAlpha10 },
  content: { width: "100%", flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  buttons: { flexDirection: "row", alignItems: "center" },
  start: { paddingRight: vs(16) },
  end: { paddingLeft: vs(16) },
  value: { flexShrink: 1, ...textAtLeft },
  retry: { fontSize: vs(14) },
  pressable: { cursor: "pointer" },
}));
