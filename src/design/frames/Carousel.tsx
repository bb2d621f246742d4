import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  cancelAnimation,
  clamp,
  Easing,
  type ReduceMotion,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { useScreenDimensions } from "@/design/scale";

/** The item that is nearest to the centre. In a ring, positions count on, round after round and in both directions. */
export function indexAt(position: number, count: number) {
  "worklet";
  return count > 0 ? ((Math.round(position) % count) + count) % count : 0;
}

/** How many items lie between one and the centre, by the shorter way round a ring. */
export function offsetFrom(position: number, index: number, count: number, isRing = true) {
  "worklet";
  const offset = index - position;
  return isRing ? offset - count * Math.round(offset / count) : offset;
}

const DURATION_MS = 500;
const easing = Easing.out(Easing.poly(4));
/** How long the items would run on after the finger has let go. */
const SWING_SECONDS = 1;

interface CarouselOptions {
  count: number;
  /** From an item to the next one, which lies on the right, or on the left when this is below zero. */
  step: number;
  /** After the last item comes the first one again. */
  isRing?: boolean;
  /** Written by the carousel: the item in the centre, with fractions on the way to another one. */
  position: SharedValue<number>;
  reduceMotion?: ReduceMotion;
  /** Told at once of the first item, then as soon as another one is nearest. */
  onIndexChange?: (index: number) => void;
  onSwipeStart?: () => void;
  onRest: (position: number) => void;
}

/** What moves the items of a carousel. The caller says from where on `swipe` takes a finger. */
export function useCarousel({
  count,
  step,
  isRing = true,
  position,
  reduceMotion,
  onIndexChange,
  onSwipeStart,
  onRest,
}: CarouselOptions) {
  const grabbedAt = useSharedValue(0);
  /** From a finger's move until the items rest: in browsers a swipe ends with a press. */
  const isSwiping = useSharedValue(false);

  useAnimatedReaction(
    () => indexAt(position.get(), count),
    (index, previous) => {
      if (onIndexChange && index !== previous) scheduleOnRN(onIndexChange, index);
    },
    [count],
  );

  const rest = (at: number) => {
    isSwiping.set(false);
    onRest(at);
  };
  const moveTo = (target: number) => {
    "worklet";
    const end = isRing ? target : clamp(target, 0, count - 1);
    position.set(
      withTiming(end, { duration: DURATION_MS, easing, reduceMotion }, (isFinished) => {
        if (isFinished) scheduleOnRN(rest, end);
      }),
    );
  };
  const swipe = Gesture.Pan()
    .enabled(count > 1)
    .onStart(() => {
      cancelAnimation(position);
      grabbedAt.set(position.get());
      isSwiping.set(true);
      if (onSwipeStart) scheduleOnRN(onSwipeStart);
    })
    .onUpdate(({ translationX }) => {
      position.set(grabbedAt.get() - translationX / step);
    })
    .onEnd(({ velocityX }) => {
      // A flick goes on to the next item, however short it was; a finger that rested leaves the nearest one.
      moveTo(Math.round(position.get() - clamp((velocityX * SWING_SECONDS) / step, -0.5, 0.5)));
    });

  return {
    isSwiping,
    swipe,
    moveBy: (steps: number) => moveTo(Math.round(position.get()) + steps),
    show: (index: number) => moveTo(Math.round(position.get() + offsetFrom(position.get(), index, count, isRing))),
  };
}

interface CarouselPagesProps {
  swipe: ReturnType<typeof useCarousel>["swipe"];
  position: SharedValue<number>;
  /** The page in view, which alone is read out. Controls of the other ones keep out of the tab key's way by themselves. */
  shown: number;
  height: number;
  children: ReactNode[];
}

/** A ring of pages as wide as the screen. The first one lies leftmost. */
export function CarouselPages({ swipe, position, shown, height, children }: CarouselPagesProps) {
  const { width } = useScreenDimensions();
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View style={[styles.window, { width, height }]}>
        {Children.map(children, (page, index) => (
          <Page position={position} index={index} isShown={index === shown} count={children.length} width={width}>
            {page}
          </Page>
        ))}
      </View>
    </GestureDetector>
  );
}

interface PageProps {
  position: SharedValue<number>;
  index: number;
  isShown: boolean;
  count: number;
  width: number;
  children: ReactNode;
}

function Page({ position, index, isShown, count, width, children }: PageProps) {
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: offsetFrom(position.get(), index, count) * width }],
  }));
  return (
    <Animated.View aria-hidden={!isShown} style={[styles.page, place]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: "hidden" },
  page: StyleSheet.absoluteFill,
});
