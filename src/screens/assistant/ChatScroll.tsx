import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import { PAGE_PX } from "@/design/scale";
import type { ChatMessageRecord } from "./api";
import { type ChatScrollProps, NEAR_END, NEAR_START } from "./chat-edges";

/** A chat that opens at its newest message. What is in view stands still while older messages come in above. */
export function ChatScroll({ ref, messages, renderMessage, header, footer, onNearEnd, onNearStart }: ChatScrollProps) {
  const list = useRef<FlashListRef<ChatMessageRecord>>(null);
  const isNearEnd = useRef(true);
  const setNearEnd = (isNear: boolean) => {
    isNearEnd.current = isNear;
    onNearEnd(isNear);
  };
  const follow = () => {
    if (isNearEnd.current) void list.current?.scrollToEnd({ animated: false });
  };
  useImperativeHandle(ref, () => ({
    scrollToEnd: (options) => {
      if (!options.animated) setNearEnd(true);
      void list.current?.scrollToEnd(options);
    },
  }));
  return (
    <FlashList
      ref={list}
      data={messages}
      keyExtractor={({ id }) => id}
      getItemType={({ role }) => role}
      renderItem={({ item }) => renderMessage(item)}
      maintainVisibleContentPosition={{ startRenderingFromBottom: true, autoscrollToBottomThreshold: NEAR_START }}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent: { contentSize, contentOffset, layoutMeasurement } }) =>
        setNearEnd(contentSize.height - contentOffset.y - layoutMeasurement.height < NEAR_END)
      }
      onStartReached={onNearStart}
      onStartReachedThreshold={NEAR_START}
      onContentSizeChange={follow}
      onLayout={follow}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: PAGE_PX } });
