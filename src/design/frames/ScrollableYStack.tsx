import { useRef, useState, type ReactNode, type Ref } from "react";
import { RefreshControl, ScrollView, View, type ScrollViewProps, type StyleProp, type ViewStyle } from "react-native";
import { IS_WEB } from "@/core/platform";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

export interface EdgeLineProps {
  disableBorderTop?: boolean;
  disableBorderBottom?: boolean;
}

interface ScrollableYStackProps extends EdgeLineProps, Pick<ScrollViewProps, "nestedScrollEnabled" | "onScroll"> {
  ref?: Ref<View>;
  children?: ReactNode;
  /** Style of the scrolled content. */
  style?: StyleProp<ViewStyle>;
  /** Pull to refresh, on the phone only. */
  onRefresh?: () => void;
  refreshing?: boolean;
}

/** A scrolling page. A thin line shows at the top once it is scrolled, and at the bottom while it overflows. */
export function ScrollableYStack({
  ref,
  children,
  style,
  disableBorderTop = false,
  disableBorderBottom = false,
  nestedScrollEnabled = false,
  onScroll,
  onRefresh,
  refreshing = false,
}: ScrollableYStackProps) {
  const styles = useFrameStyles();
  const heights = useRef({ visible: 0, content: 0 });
  const [overflowing, setOverflowing] = useState(false);
  const [scrolled, setScrolled] = useState(false);
  const measure = (measured: Partial<typeof heights.current>) => {
    const { visible, content } = Object.assign(heights.current, measured);
    setOverflowing(content > visible);
  };

  return (
    <View
      ref={ref}
      style={[
        styles.frame,
        scrolled && !disableBorderTop && styles.lineTop,
        overflowing && !disableBorderBottom && styles.lineBottom,
      ]}
    >
      <ScrollView
        nestedScrollEnabled={nestedScrollEnabled}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        contentContainerStyle={[styles.content, style]}
        refreshControl={
          onRefresh && !IS_WEB ? <RefreshControl refreshing={refreshing} onRefresh={onRefresh} /> : undefined
        }
        onScroll={(event) => {
          setScrolled(event.nativeEvent.contentOffset.y > 0);
          onScroll?.(event);
        }}
        onLayout={(event) => measure({ visible: event.nativeEvent.layout.height })}
        onContentSizeChange={(_width, height) => measure({ content: height })}
      >
        {children}
      </ScrollView>
    </View>
  );
}

export const useFrameStyles = createStyles((theme) => ({
  // The lines always take their room, so that the content never shifts when one shows.
  frame: { flex: 1, borderTopWidth: 1, borderBottomWidth: 1, borderColor: "transparent" },
  lineTop: { borderTopColor: theme.B800 },
  lineBottom: { borderBottomColor: theme.B800 },
  content: { paddingBottom: vs(16) },
}));
