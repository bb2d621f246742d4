/*
 * Draws the two sides of a chat, the customer's messages and the assistant's answers, on one
 * shared bubble. The bubble reacts to presses only when it is given a long-press handler, and in a
 * browser it also opens by keyboard. While an answer is awaited, the assistant's side shows a line
 * with moving dots in place of text and time.
 */
import { ImpactFeedbackStyle, impactAsync } from "expo-haptics";
import { useEffect, useState } from "react";
import { type GestureResponderEvent, Pressable, StyleSheet, View, type ViewProps } from "react-native";
import Animated from "react-native-reanimated";
import { IS_WEB } from "@/core/platform";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2, Body4 } from "@/design/text";
import { AI } from "@/icons/AI";
import { entering } from "./entering";
import { MessageTime } from "./MessageTime";

interface MessageProps {
  message?: string;
  /** A chat time, see `parseChatTime`. */
  date?: string;
  /** It has just come, and moves into its place. */
  animateIn?: boolean;
  /**
   * Without it the bubble is plain content that can't be pressed.
   */
  onLongPress?: () => void;
}

/** What the customer has written. */
export function Message({ message = "", date = "", animateIn = false, onLongPress }: MessageProps) {
  const styles = useStyles();
  return (
    <Animated.View style={[styles.sent, animateIn && entering]}>
      <MessageBubble onLongPress={onLongPress} style={styles.sentBubble}>
        <Body2 color="$white">{message}</Body2>
      </MessageBubble>
      {date ? <MessageTime date={date} /> : null}
    </Animated.View>
  );
}

/** What the assistant says, or the sign that it is thinking. */
export function Response({
  message = "",
  date = "",
  animateIn = false,
  thinking = false,
  onLongPress,
}: MessageProps & { thinking?: boolean }) {
  const styles = useStyles();
  // The thinking sign moves in whether or not `animateIn` is set. It also gets no long press,
  // since there is no text yet to act on, and no time.
  return (
    <Animated.View style={[styles.received, (animateIn || thinking) && entering]}>
      <View style={styles.author}>
        <Body4 color="$B400">دستیار هوشمند</Body4>
        <AI color="$primary" size={vs(20)} />
      </View>
      <MessageBubble onLongPress={thinking ? undefined : onLongPress} style={styles.receivedBubble}>
        {thinking ? (
          <View aria-live="polite" style={styles.thinking}>
            <Body4 color="$B400">در حال آماده‌سازی پاسخ</Body4>
            <ThinkingDots />
          </View>
        ) : (
          <Body2>{rightToLeft(message)}</Body2>
        )}
      </MessageBubble>
      {date && !thinking ? <MessageTime date={date} /> : null}
    </Animated.View>
  );
}

/** Every line runs right to left, also one that begins with a Latin letter. */
const rightToLeft = (text: string) => text.replace(/^/gm, "\u200f");

/**
 * The caller's style comes after the shared one and wins where both set the same property.
 */
function MessageBubble({ onLongPress, style, ...props }: ViewProps & { onLongPress?: () => void }) {
  if (!onLongPress) return <View {...props} style={[styles.bubble, style]} />;
  return (
    <Pressable
      {...props}
      {...(IS_WEB && pressedByKey(onLongPress))}
      accessibilityHint="برای گزینه‌های بیشتر، لمس طولانی کنید"
      onLongPress={() => {
        // The light tap is felt on devices only, and the handler doesn't wait for it.
        if (!IS_WEB) void impactAsync(ImpactFeedbackStyle.Light);
        onLongPress();
      }}
      style={({ pressed }) => [styles.bubble, style, pressed && styles.pressed]}
    />
  );
}

/** In a browser neither a keyboard nor a screen reader can press long. Their click comes without a pointer. */
const pressedByKey = (onPress: () => void) => ({
  role: "button" as const,
  "aria-haspopup": "dialog",
  // `detail` counts the clicks of a pointer: a mouse click has 1 and is ignored here, while Enter
  // on the focused bubble makes a click with 0 and opens the options. Without the check, each
  // ordinary click would open them too.
  onPress: ({ nativeEvent }: GestureResponderEvent) => {
    if ((nativeEvent as unknown as MouseEvent).detail === 0) onPress();
  },
});

function ThinkingDots() {
  // Named apart from the module's `styles`, which this component also needs for the size and
  // spacing of the dots.
  const themed = useStyles();
  const [lit, setLit] = useState(1);
  useEffect(() => {
    // Goes 1, 2, 3 and back to 1, as 3 % 3 + 1 is 1; a full round takes a second and a half. The
    // updater form reads the current count, so the effect needs no dependencies and the timer is
    // set just once.
    const timer = setInterval(() => setLit((count) => (count % 3) + 1), 500);
    // Without this the timer would run on after the answer has replaced the dots.
    return () => clearInterval(timer);
  }, []);
  // Dots up to `lit` take the bright colour: with 2, the first two are bright and the third is
  // dark. The group is hidden from screen readers, which have the text beside it.
  return (
    <View aria-hidden style={styles.dots}>
      {[1, 2, 3].map((dot) => (
        <View key={dot} style={[styles.dot, dot <= lit ? themed.litDot : themed.darkDot]} />
      ))}
    </View>
  );
}

/**
 * These need no theme and are made once. `Message` and `Response` cover this name with their own
 * themed `styles`, so only the bubble and the dots read it.
 */
const styles = StyleSheet.create({
  // A browser would select the text that the finger rests on.
  bubble: { paddingHorizontal: vs(16), paddingVertical: vs(12), ...setBorderRadius(12), userSelect: "none" },
  pressed: { opacity: 0.85 },
  dots: { flexDirection: "row", gap: vs(4) },
  dot: { width: vs(4), height: vs(4), ...setBorderRadius(2) },
});

const useStyles = createStyles((theme) => ({
  sent: { alignItems: "flex-start", gap: vs(4), paddingBottom: vs(20) },
  sentBubble: { maxWidth: "88%", backgroundColor: theme.primary },
  received: { alignItems: "flex-end", gap: vs(8), paddingBottom: vs(20) },
  receivedBubble: { maxWidth: "92%", backgroundColor: theme.B900 },
  author: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  thinking: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  litDot: { backgroundColor: theme.primary },
  darkDot: { backgroundColor: theme.B800 },
}));
