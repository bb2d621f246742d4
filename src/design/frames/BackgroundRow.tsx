import { View } from "react-native";
import { TextButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { AnimatedLoader } from "./Loaders";
import { Row, type RowProps } from "./Row";

export interface ValueRowProps extends Omit<RowProps, "children" | "button"> {
  title?: string;
  value?: string;
  /** "light" stands on coloured backgrounds. */
  variant?: "light" | "dark";
  isLoading?: boolean;
}

interface BackgroundRowProps extends ValueRowProps {
  /** Where the value comes from: while there is none the row waits for it, and after a failure offers to try again. */
  query?: { isFetching: boolean; isError: boolean; refetch: () => unknown };
  /** The unit after the value. */
  valueSuffix?: string;
  onValuePress?: () => void;
}

/** A filled row with a label and its value, which a phone's screen reader says at one stop. */
export function BackgroundRow({
  title,
  value,
  variant,
  valueSuffix,
  onValuePress,
  query,
  isLoading,
  style,
  ...row
}: BackgroundRowProps) {
  const styles = useStyles();
  const isWaiting = isLoading ?? (!value && query?.isFetching);
  if (!value && !isWaiting && !query) return null;
  const hasFailed = !value && !isWaiting && query?.isError;

  const isLight = variant === "light";
  const quiet = isLight ? "$white" : "$textColorLight";
  return (
    <Row
      accessible={!hasFailed && !onValuePress}
      {...row}
      style={[styles.filled, isLight && styles.filledLight, style]}
    >
      <View style={styles.content}>
        <Body4 color={quiet} style={styles.start}>
          {title}
        </Body4>
        {isWaiting ? (
          <AnimatedLoader mode="dark" style={styles.end} />
        ) : hasFailed ? (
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
  filled: { width: "100%", minHeight: vs(48), backgroundColor: theme.B900 },
  filledLight: { backgroundColor: theme.lightAlpha10 },
  content: { width: "100%", flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  start: { paddingRight: vs(16) },
  end: { paddingLeft: vs(16) },
  retry: { fontSize: vs(14) },
  pressable: { cursor: "pointer" },
}));
