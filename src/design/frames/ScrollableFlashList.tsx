import { FlashList, type FlashListProps } from "@shopify/flash-list";
import { useState } from "react";
import { View } from "react-native";
import { IS_WEB } from "@/core/platform";
import { type EdgeLineProps, useFrameStyles } from "./ScrollableYStack";

/** `ScrollableYStack` for long lists that load page by page. */
export function ScrollableFlashList<Item>({
  disableBorderTop = false,
  disableBorderBottom = false,
  onScroll,
  onLayout,
  onContentSizeChange,
  onRefresh,
  refreshing = false,
  ...props
}: FlashListProps<Item> & EdgeLineProps) {
  const styles = useFrameStyles();
  const [visibleHeight, setVisibleHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const [scrolled, setScrolled] = useState(false);
  return (
    <View
      style={[
        styles.frame,
        scrolled && !disableBorderTop && styles.lineTop,
        contentHeight > visibleHeight && !disableBorderBottom && styles.lineBottom,
      ]}
    >
      <FlashList
        scrollEventThrottle={16}
        {...props}
        {...(onRefresh && !IS_WEB ? { onRefresh, refreshing } : null)}
        onScroll={(event) => {
          setScrolled(event.nativeEvent.contentOffset.y > 0);
          onScroll?.(event);
        }}
        onLayout={(event) => {
          setVisibleHeight(event.nativeEvent.layout.height);
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          setContentHeight(height);
          onContentSizeChange?.(width, height);
        }}
      />
    </View>
  );
}
