/*
 * Draws the foot of a sheet and reports its height through `onHeightChange` after each layout that
 * changes it. The view that is measured is the inner one, so the number takes in the padding and
 * the bottom inset, but not the line on top of the bar.
 */
import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";
import { PAGE_PX, useSafeAreaInsets } from "@/design/scale";
import { createStyles } from "@/design/styles";
import type { SheetFooterProps } from "./sheet-parts";

interface BottomSheetFooterProps extends SheetFooterProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Space for the device's bottom inset, which is the default. */
  bottomInset?: number;
}

/** The bar at a sheet's foot, for one or two buttons. */
export function BottomSheetFooter({ children, style, bottomInset, onHeightChange }: BottomSheetFooterProps) {
  const styles = useStyles();
  // Used only when `bottomInset` is absent. A 0 passes `??` and leaves just PAGE_PX below the
  // buttons.
  const safeArea = useSafeAreaInsets();
  return (
    <View style={styles.bar}>
      <View
        onLayout={(event) => onHeightChange?.(event.nativeEvent.layout.height)}
        style={[styles.content, { paddingBottom: PAGE_PX + (bottomInset ?? safeArea.bottom) }, style]}
      >
        {children}
      </View>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  bar: { backgroundColor: theme.white, borderTopWidth: 1, borderTopColor: theme.B800 },
  content: {
    width: "100%",
    alignItems: "center",
    justifyContent: "center",
    paddingTop: PAGE_PX,
    paddingHorizontal: PAGE_PX,
  },
}));
