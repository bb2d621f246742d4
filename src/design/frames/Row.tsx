import type { ReactNode } from "react";
import { Pressable, StyleSheet, View, type GestureResponderEvent, type ViewProps } from "react-native";
import { vs } from "@/design/scale";

export interface RowProps extends ViewProps {
  /** Stands first, in a square box of its own. */
  iconLead?: ReactNode;
  /** Stands last. */
  button?: ReactNode;
  /**
   * The row only makes a button in it easier to hit, and is none itself: a button may hold no button, and phones would
   * read the row as one.
   */
  isBackdrop?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  /** For the box around content and button, where separators are drawn. */
  containerProps?: ViewProps;
}

export function Row({
  iconLead,
  children,
  button,
  onPress,
  disabled = false,
  isBackdrop = false,
  containerProps,
  style,
  ...props
}: RowProps) {
  const look = [styles.row, button || onPress ? styles.pressable : styles.still, style];
  const content = (
    <>
      {iconLead ? <View style={styles.lead}>{iconLead}</View> : null}
      <View {...containerProps} style={[styles.container, containerProps?.style]}>
        <View style={styles.content}>{children}</View>
        {button ? <View style={styles.button}>{button}</View> : null}
      </View>
    </>
  );

  if (!onPress) {
    return (
      <View {...props} style={look}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      {...(isBackdrop ? backdrop : { accessibilityRole: "button" })}
      {...props}
      disabled={disabled}
      onPress={onPress}
      style={look}
    >
      {content}
    </Pressable>
  );
}

const backdrop = { accessible: false, tabIndex: -1 } as const;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", borderRadius: vs(8) },
  pressable: { cursor: "pointer" },
  still: { cursor: "default" as "auto" },
  lead: { width: vs(48), height: vs(48), alignItems: "center", justifyContent: "center" },
  container: { flex: 1, flexDirection: "row", alignItems: "center", gap: vs(8) },
  content: { flex: 1 },
  button: { minWidth: vs(48), height: vs(48), alignItems: "center", justifyContent: "center" },
});
