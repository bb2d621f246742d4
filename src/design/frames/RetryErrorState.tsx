import { StyleSheet, View, type ViewProps } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { SecondaryButton } from "@/design/controls/Button";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { MemoizeImage } from "./MemoizeImage";

interface RetryErrorStateProps extends ViewProps {
  message?: string;
  onRetry: () => void;
  isRetrying?: boolean;
  buttonText?: string;
  /** Leaves the picture out, where there is little room. */
  compact?: boolean;
}

/** Stands in for content that failed to load. The picture is remote and may be missing too: its box stays. */
export function RetryErrorState({
  message,
  onRetry,
  isRetrying = false,
  buttonText = "تلاش دوباره",
  compact = false,
  style,
  ...props
}: RetryErrorStateProps) {
  return (
    <View {...props} style={[style, styles.state, compact && styles.compact]}>
      {compact ? null : <MemoizeImage source={illustration} contentFit="contain" style={styles.illustration} />}
      <Body2 style={styles.message}>{message}</Body2>
      <SecondaryButton isLoading={isRetrying} onPress={() => onRetry()} style={styles.button}>
        {buttonText}
      </SecondaryButton>
    </View>
  );
}

const illustration = { uri: `${ASSET_PREFIX}/icons/pages/interactive-card.svg` };

const styles = StyleSheet.create({
  state: {
    alignItems: "center",
    justifyContent: "center",
    gap: vs(16),
    paddingHorizontal: PAGE_PX,
    paddingVertical: vs(32),
  },
  compact: { paddingVertical: vs(16) },
  illustration: { width: vs(128), height: vs(128), marginBottom: vs(16) },
  message: { textAlign: "center" },
  button: { width: "50%" },
});
