import { Fragment, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from "react";
import { ScrollView, StyleSheet, type ViewStyle } from "react-native";
import { PAGE_PX } from "@/design/scale";
import { type ChatScrollProps, NEAR_END, NEAR_START } from "./chat-edges";

/**
 * The browser counts the position from the end: nothing that comes in above moves what is in view, not even under a
 * finger that is still scrolling, and at the end the newest message stays in sight however the room changes.
 */
export function ChatScroll({ ref, messages, renderMessage, header, footer, onNearEnd, onNearStart }: ChatScrollProps) {
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({ scrollToEnd: (options) => scroll.current?.scrollToEnd(options) }));

  const look = () => {
    const view = scroll.current?.getScrollableNode() as HTMLElement;
    onNearEnd(-view.scrollTop < NEAR_END);
    if (view.scrollHeight - view.clientHeight + view.scrollTop < NEAR_START * view.clientHeight) onNearStart();
  };

  /** The newest message that was there, and what lay below it. */
  const last = useRef<{ message: HTMLElement; below: number }>(undefined);
  const keepPlace = useEffectEvent(() => {
    const view = scroll.current?.getScrollableNode() as HTMLElement;
    const content = scroll.current?.getInnerViewNode() as HTMLElement;
    // As laid out: a message that is still moving in is drawn elsewhere.
    const belowOf = ({ offsetTop, offsetHeight }: HTMLElement) => content.offsetHeight - offsetTop - offsetHeight;
    if (-view.scrollTop < NEAR_END) view.scrollTop = 0;
    else if (last.current?.message.isConnected) {
      const cameIn = belowOf(last.current.message) - last.current.below;
      // Setting the position, even to what it is, would stop a chat that is on its way to the newest message.
      if (cameIn !== 0) view.scrollTop -= cameIn;
    }
    // The header stands before the first one.
    const message = content.children[messages.length] as HTMLElement | undefined;
    last.current = message && { message, below: belowOf(message) };
    look();
  });
  useLayoutEffect(() => keepPlace(), [messages, footer]);

  return (
    <ScrollView
      ref={scroll}
      onScroll={look}
      scrollEventThrottle={100}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.fromEnd}
      contentContainerStyle={styles.content}
    >
      {header}
      {messages.map((message) => (
        <Fragment key={message.id}>{renderMessage(message)}</Fragment>
      ))}
      {footer}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fromEnd: { flexDirection: "column-reverse", overflowAnchor: "none" } as ViewStyle,
  content: { paddingHorizontal: PAGE_PX },
});
