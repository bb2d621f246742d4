/*
 * Shows the messages of a chat in a scroller, with older ones loaded at the top and the thinking
 * sign at the bottom. The scroller reports when the view is near either end: near the start asks
 * for older messages, and the state of the end decides whether the button for going down is shown.
 * The newest answer is compared with the last one seen at the end, which tells the button whether
 * something is unread.
 */
import { memo, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { TextButton } from "@/design/controls/Button";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { vs } from "@/design/scale";
import type { ChatMessageRecord } from "./api";
import type { ChatScrollRef } from "./chat-edges";
import { ChatScroll } from "./ChatScroll";
import { Message, Response } from "./MessageBubble";
import { MessageClock } from "./MessageTime";
import { ScrollToBottomButton } from "./ScrollToBottomButton";

interface MessageListProps {
  /** Oldest first. */
  messages: ChatMessageRecord[];
  /** Ids of those that come in just now. */
  fresh: ReadonlySet<string>;
  /** The assistant has yet to answer. */
  isThinking: boolean;
  isLoadingOlder: boolean;
  /** They are asked for again when the customer wants it. */
  hasOlderFailed: boolean;
  loadOlder: () => void;
  onLongPress: (message: ChatMessageRecord) => void;
}

export function MessageList({
  messages,
  fresh,
  isThinking,
  isLoadingOlder,
  hasOlderFailed,
  loadOlder,
  onLongPress,
}: MessageListProps) {
  const scroll = useRef<ChatScrollRef>(null);
  // Until the scroller reports otherwise, the view counts as being at the end, so no button
  // flashes up on opening.
  const [isAtEnd, setIsAtEnd] = useState(true);
  // The customer's own messages are passed over, so sending one never marks the chat as unread. It
  // is `undefined` while there is no answer.
  const newestAnswer = messages.findLast(({ role }) => role !== "USER")?.id;
  const [seenAnswer, setSeenAnswer] = useState(newestAnswer);
  // Set during render, so React renders again before the old value can show; the comparison stops
  // it from looping. At the end, a new answer "b" replaces a seen "a" at once. Scrolled up, "a"
  // stays, and the difference lights the button's dot.
  if (isAtEnd && seenAnswer !== newestAnswer) setSeenAnswer(newestAnswer);

  // Wherever customers read, what they send brings them to the end.
  useLayoutEffect(() => {
    // Acts when the thinking begins, not when it ends, so an arriving answer doesn't pull a reader
    // down from here. As a layout effect it runs before the browser or device paints the new row.
    if (isThinking) scroll.current?.scrollToEnd({ animated: false });
  }, [isThinking]);

  return (
    <MessageClock>
      <ChatScroll
        ref={scroll}
        messages={messages}
        renderMessage={(message) => (
          <MessageRow message={message} animateIn={fresh.has(message.id)} onLongPress={onLongPress} />
        )}
        header={
          <View style={styles.header}>
            {isLoadingOlder ? (
              <AnimatedLoader mode="dark" />
            ) : hasOlderFailed ? (
              <TextButton onPress={loadOlder}>تلاش دوباره</TextButton>
            ) : null}
          </View>
        }
        footer={isThinking ? <Response thinking /> : null}
        onNearEnd={setIsAtEnd}
        onNearStart={() => {
          // After a failure only the button in the header asks again; scrolling near the start
          // doesn't.
          if (!hasOlderFailed) loadOlder();
        }}
      />
      {isAtEnd ? null : (
        <ScrollToBottomButton
          unread={seenAnswer !== newestAnswer}
          onPress={() => {
            // Clears the dot at the press, without waiting for the animated scroll to arrive. The
            // button itself stays until the scroller reports the end.
            setSeenAnswer(newestAnswer);
            scroll.current?.scrollToEnd({ animated: true });
          }}
        />
      )}
    </MessageClock>
  );
}

interface MessageRowProps extends Pick<MessageListProps, "onLongPress"> {
  message: ChatMessageRecord;
  animateIn: boolean;
}

/** A long chat draws only the messages that come in. */
const MessageRow = memo(function MessageRow({ message, animateIn, onLongPress }: MessageRowProps) {
  // Needs its capital letter: JSX takes a lowercase name for a built-in element.
  const Bubble = message.role === "USER" ? Message : Response;
  return (
    <Bubble
      message={message.message}
      date={message.persianDate}
      animateIn={animateIn}
      onLongPress={() => onLongPress(message)}
    />
  );
});

const styles = StyleSheet.create({
  // The loader has its room at all times, so that it moves nothing.
  header: { height: vs(48), justifyContent: "center" },
});
