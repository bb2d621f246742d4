/*
 * Turns a two-sided card over with an animation. `useFlip` holds the state and returns one
 * animated style for each face plus the props for whatever is pressed; `FlipImage` applies them to
 * two pictures that lie on top of each other. A press flips `flipped` at once, while `progress`
 * runs after it from 0 (front) to 1 (back) or the other way.
 */
import { useEffect, useRef, useState } from "react";
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import Animated, {
  cancelAnimation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { MemoizeImage } from "./MemoizeImage";

/** A press that lasts longer turns nothing. */
const LONGEST_TAP_MS = 250;

interface FlipOptions {
  /** Without a back there is nothing to turn to. */
  hasBack: boolean;
  /** Called as the card begins to turn. */
  onFlip?: (flipped: boolean) => void;
  flipDurationMs?: number;
}

/** Turns a card over at a tap; whatever takes the tap gets `press`. */
export function useFlip({ hasBack, onFlip, flipDurationMs = 450 }: FlipOptions) {
  const [flipped, setFlipped] = useState(false);
  /** A screen reader presses without a finger. */
  const pressedAt = useRef(Infinity);
  const progress = useSharedValue(0);
  // Stops a turn that is still running when the card is unmounted.
  useEffect(() => () => cancelAnimation(progress), [progress]);

  const frontStyle = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.5, 1], [1, 0, 0]),
    transform: [{ perspective: 1000 }, { rotateY: `${progress.get() * 180}deg` }],
  }));
  // Runs half a turn ahead of the front: from 180 to 360 degrees while the front goes from 0 to
  // 180. Halfway, at 90 and 270 degrees, both faces stand edge-on and both opacities are 0, so the
  // change of picture isn't seen.
  const backStyle = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.5, 1], [0, 0, 1]),
    transform: [{ perspective: 1000 }, { rotateY: `${180 + progress.get() * 180}deg` }],
  }));

  return {
    frontStyle,
    backStyle,
    press: {
      accessibilityLabel: flipped ? "نمایش روی کارت" : "نمایش پشت کارت",
      disabled: !hasBack,
      onPressIn: () => {
        pressedAt.current = Date.now();
      },
      onPress: () => {
        const heldFor = Date.now() - pressedAt.current;
        // Back to Infinity, so that a later press without a `pressIn` isn't measured against this
        // one. The difference is then -Infinity, which is below the limit and counts as a tap.
        pressedAt.current = Infinity;
        if (heldFor > LONGEST_TAP_MS) return;
        const next = !flipped;
        setFlipped(next);
        // Starts from where `progress` is now, so a tap during a turn sends the card back from
        // that angle.
        progress.set(withTiming(next ? 1 : 0, { duration: flipDurationMs }));
        onFlip?.(next);
      },
    },
  };
}

interface FlipImageProps extends Omit<FlipOptions, "hasBack"> {
  frontUri: string;
  backUri?: string;
  style?: StyleProp<ViewStyle>;
  borderRadius?: number;
}

/** A picture of a card that turns over at a tap. */
export function FlipImage({ frontUri, backUri, style, borderRadius, ...flip }: FlipImageProps) {
  // An empty `backUri` counts as none: the press is disabled and the back face isn't rendered.
  const { frontStyle, backStyle, press } = useFlip({ ...flip, hasBack: Boolean(backUri) });
  const face = (uri: string) => (
    <MemoizeImage source={{ uri }} contentFit="cover" style={[styles.image, { borderRadius }]} />
  );
  return (
    <View style={style}>
      <Pressable accessibilityRole="button" {...press} style={styles.fill}>
        <Animated.View style={[styles.face, frontStyle]}>{face(frontUri)}</Animated.View>
        {backUri ? <Animated.View style={[styles.face, backStyle]}>{face(backUri)}</Animated.View> : null}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { width: "100%", height: "100%" },
  face: { ...StyleSheet.absoluteFill, backfaceVisibility: "hidden", pointerEvents: "none" },
  image: { width: "100%", height: "100%" },
});
