import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import type { Ref } from "react";
import { View } from "react-native";
import { useEdgeLines, usePull, type EdgeLineProps } from "./ScrollableYStack";

/**
 * A long list that measures its rows itself, so that it can be moved, and rows can come in above. In a browser it loses
 * its place when another screen covers it; `ScrollableFlashList` doesn't.
 */
export function MeasuredList<Item>({
  disableBorderTop,
  disableBorderBottom,
  onScroll,
  onLayout,
  onContentSizeChange,
  onRefresh,
  ...props
}: Omit<FlashListProps<Item>, "refreshing"> & EdgeLineProps & { ref?: Ref<FlashListRef<Item>> }) {
  const { frameStyle, follow } = useEdgeLines({ disableBorderTop, disableBorderBottom });
  return (
    <View style={frameStyle}>
      <FlashList
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        {...props}
        {...usePull(onRefresh)}
        onScroll={(event) => {
          follow.onScroll(event);
          onScroll?.(event);
        }}
        onLayout={(event) => {
          follow.onLayout(event);
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          follow.onContentSizeChange(width, height);
          onContentSizeChange?.(width, height);
        }}
      />
    </View>
  );
}
