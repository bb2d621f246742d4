import { type ReactNode, useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import { ReduceMotion, useSharedValue } from "react-native-reanimated";
import { IS_WEB } from "@/core/platform";
import { useCarousel } from "@/design/frames/Carousel";
import { useScreenDimensions, vs } from "@/design/scale";
import { SelectCardSlideItem } from "./SelectCardSlideItem";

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

function Items({ items, selectedIndex, onChange, onDraggingChange }: SliderProps) {
  const step = useScreenDimensions().width / 2;
  const position = useSharedValue(0);
  const count = items.length;
  const isRing = count > 2;
  const { swipe, isSwiping, show } = useCarousel({
    count,
    // The next card stands on the left, where the text goes on.
    step: -step,
    isRing,
    position,
    reduceMotion: ReduceMotion.Never,
    onIndexChange: onChange,
    onSwipeStart: () => onDraggingChange(true),
    onRest: () => onDraggingChange(false),
  });
  const start = useEffectEvent(() => onDraggingChange(false));
  useEffect(() => start(), []);

  return (
    <GestureDetector gesture={swipe.activeOffsetX([-10, 10]).failOffsetY([-10, 10])} touchAction="pan-y">
      <View role="radiogroup" aria-label="طرح کارت" style={styles.slides}>
        {items.map(({ id, image, backImage, title }, index) => (
          <SelectCardSlideItem
            key={id}
            source={image}
            backSource={backImage}
            title={title}
            index={index}
            itemCount={count}
            isRing={isRing}
            step={step}
            position={position}
            isChosen={index === selectedIndex}
            isSwiping={isSwiping}
            onChoose={() => {
              onDraggingChange(true);
              show(index);
            }}
          />
        ))}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  // A browser would scroll what is merely hidden to the card that has the focus.
  slides: { height: vs(440), alignItems: "center", overflow: IS_WEB ? ("clip" as "hidden") : "hidden" },
  description: { paddingHorizontal: vs(24) },
});
