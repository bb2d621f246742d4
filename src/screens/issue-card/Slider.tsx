import { type ReactNode, useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { ReduceMotion, useAnimatedReaction, useSharedValue } from "react-native-reanimated";
import { Carousel } from "react-native-reanimated-carousel";
import { scheduleOnRN } from "react-native-worklets";
import { useScreenDimensions, vs } from "@/design/scale";
import { configureHorizontalCarouselPanGesture } from "@/shell/services/BannerSlider";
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

interface ItemsProps {
  items: CardSlide[];
  /** Told as soon as another card is nearest to the centre, and of the first one at once. */
  onChange: (index: number) => void;
  onDraggingChange: (isDragging: boolean) => void;
}

/** The designs that a card can have; the one in the centre is chosen. */
export function Slider({ selectedIndex, ...props }: ItemsProps & { selectedIndex: number }) {
  const { items } = props;
  return (
    <View>
      {/* Other designs start anew at the first one. */}
      <Items key={items.map(({ id }) => id).join("|")} {...props} />
      <View style={styles.description}>{items[selectedIndex]?.description}</View>
    </View>
  );
}

const HEIGHT = vs(440);
const animation = { type: "timing", duration: 500, reduceMotion: ReduceMotion.Never } as const;

function Items({ items, onChange, onDraggingChange }: ItemsProps) {
  const { width } = useScreenDimensions();
  const count = items.length;
  const progress = useSharedValue(0);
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
    () => nearestIndex(progress.get(), count),
    (index, previous) => {
      if (previous !== null && index !== previous) scheduleOnRN(onChange, index);
    },
    [count],
  );

  return (
    <Carousel
      data={items}
      keyExtractor={({ id }) => id}
      style={{ width, height: HEIGHT }}
      loop={count > 2}
      scrollEnabled={count > 1}
      layout={{ type: "parallax", scale: 0.95, adjacentScale: 0.75, offset: width / 2 }}
      animation={animation}
      progress={progress}
      onConfigurePanGesture={configureHorizontalCarouselPanGesture}
      onScrollStart={() => setDragging(true)}
      onSnapToItem={() => setDragging(false)}
      renderItem={({ item, relativeProgress }) => (
        <SelectCardSlideItem
          source={item.image}
          backSource={item.backImage}
          title={item.title}
          animationValue={relativeProgress}
          itemCount={count}
          isDragging={isDragging}
        />
      )}
    />
  );
}

/** A half goes up; the carousel counts on round after round, in both directions. */
function nearestIndex(progress: number, count: number) {
  "worklet";
  return count > 0 ? ((Math.round(progress) % count) + count) % count : 0;
}

const styles = StyleSheet.create({ description: { paddingHorizontal: vs(24) } });
