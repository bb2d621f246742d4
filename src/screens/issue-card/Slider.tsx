import { type ReactNode, useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import {
  cancelAnimation,
  clamp,
  ReduceMotion,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { useScreenDimensions, vs } from "@/design/scale";
import { offsetFrom, SelectCardSlideItem } from "./SelectCardSlideItem";

export interface CardSlide {
  id: string;
  image?: string;
  /** Without it the card can't be turned over. */
  backImage?: string;
  title?: string;
  /** Stands under the carousel while this card is chosen. */
  description?: ReactNode;
}

interface SliderProps {
  items: CardSlide[];
  selectedIndex: number;
  /** Told as soon as another card is nearest to the centre, and of the first one at once. */
  onChange: (index: number) => void;
  onDraggingChange: (isDragging: boolean) => void;
}

/** The designs that a card can have; the one in the centre is chosen. */
export function Slider(props: SliderProps) {
  const { items, selectedIndex } = props;
  return (
    <View>
      {/* Other designs start anew at the first one. */}
      <Items key={items.map(({ id }) => id).join("|")} {...props} />
      <View style={styles.description}>{items[selectedIndex]?.description}</View>
    </View>
  );
}

const animation = { duration: 500, reduceMotion: ReduceMotion.Never };
/** How long the cards would run on after the finger has let go. */
const SWING_SECONDS = 0.2;

function Items({ items, selectedIndex, onChange, onDraggingChange }: SliderProps) {
  const step = useScreenDimensions().width / 2;
  const count = items.length;
  const isRing = count > 2;
  /** The index of the card in the centre; in a ring it counts on, round after round and in both directions. */
  const position = useSharedValue(0);
  const grabbedAt = useSharedValue(0);
  /** The slides read this one, which changes at once. */
  const isDragging = useSharedValue(false);
  const setDragging = (next: boolean) => {
    isDragging.set(next);
    onDraggingChange(next);
  };

  const start = useEffectEvent(() => {
    onChange(0);
    setDragging(false);
  });
  useEffect(() => start(), []);
  useAnimatedReaction(
    () => (count > 0 ? ((Math.round(position.get()) % count) + count) % count : 0),
    (index, previous) => {
      if (previous !== null && index !== previous) scheduleOnRN(onChange, index);
    },
    [count],
  );

  const moveTo = (target: number) => {
    "worklet";
    const rest = isRing ? target : clamp(target, 0, count - 1);
    position.set(
      withTiming(rest, animation, (isFinished) => {
        if (isFinished) scheduleOnRN(setDragging, false);
      }),
    );
  };
  const swipe = Gesture.Pan()
    .enabled(count > 1)
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onStart(() => {
      cancelAnimation(position);
      grabbedAt.set(position.get());
      scheduleOnRN(setDragging, true);
    })
    .onUpdate(({ translationX }) => {
      position.set(grabbedAt.get() + translationX / step);
    })
    .onEnd(({ velocityX }) => {
      // A flick goes on to the next card, however short it was; a finger that rested leaves the nearest one.
      moveTo(Math.round(position.get() + clamp((velocityX * SWING_SECONDS) / step, -0.5, 0.5)));
    });

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View role="radiogroup" style={styles.slides}>
        {items.map(({ id, image, backImage, title }, index) => (
          <SelectCardSlideItem
            key={id}
            source={image}
            backSource={backImage}
            title={title}
            index={index}
            itemCount={count}
            step={step}
            position={position}
            isChosen={index === selectedIndex}
            isDragging={isDragging}
            onChoose={() => {
              setDragging(true);
              moveTo(position.get() + offsetFrom(position.get(), index, count));
            }}
          />
        ))}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  slides: { height: vs(440), alignItems: "center", overflow: "hidden" },
  description: { paddingHorizontal: vs(24) },
});
