import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { type ReactElement, type Ref, useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import { PAGE_PX, vs } from "@/design/scale";
import type { ChatMessageRecord } from "./api";

export interface ChatScrollRef {
  scrollToEnd: (options: { animated: boolean }) => void;
}

export interface ChatScrollProps {
  ref: Ref<ChatScrollRef>;
  /** Oldest first. */
  messages: ChatMessageRecord[];
  renderMessage: (message: ChatMessageRecord) => ReactElement;
  header: ReactElement;
  footer: ReactElement | null;
  onNearEnd: (isNear: boolean) => void;
  onNearStart: () => void;
}

/** So close to the end, the view follows what comes in there. */
export const NEAR_END = vs(100);
/** So close to the start, as a part of the view's height, older messages are asked for. */
export const NEAR_START = 0.2;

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
      maintainVisibleContentPosition={{ startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 }}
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
