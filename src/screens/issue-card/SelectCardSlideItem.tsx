import { Pressable, StyleSheet } from "react-native";
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
} from "react-native-reanimated";
import { IconButton } from "@/design/controls/Button";
import { offsetFrom } from "@/design/frames/Carousel";
import { useFlip } from "@/design/frames/FlipImage";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import { Body1 } from "@/design/text";
import { CardRotate } from "@/icons/CardRotate";

interface SelectCardSlideItemProps {
  source?: string;
  backSource?: string;
  title?: string;
  index: number;
  itemCount: number;
  isRing: boolean;
  /** From the centre to where a neighbour stands. */
  step: number;
  /** The index in the centre, on its way from card to card. */
  position: SharedValue<number>;
  isChosen: boolean;
  isSwiping: SharedValue<boolean>;
  onChoose: () => void;
}

/** How visible a card is at each whole distance from the centre. */
function opacitiesFor(itemCount: number) {
  const reach = Math.max(1, Math.min(3, Math.floor(itemCount / 2)));
  const positions = Array.from({ length: 2 * reach + 1 }, (_, at) => at - reach);
  return { positions, opacities: positions.map((at) => 1 - Math.min(0.5 * Math.abs(at), 0.9)) };
}

/** From 1 in the centre to 0 half-way to the next card. */
function inCentre(position: number) {
  "worklet";
  return interpolate(Math.abs(position), [0, 0.5], [1, 0], Extrapolation.CLAMP);
}

/** One design of the carousel: an upright card. A tap brings it to the centre; there a tap turns it over. */
export function SelectCardSlideItem({
  source,
  backSource,
  title,
  index,
  itemCount,
  isRing,
  step,
  position,
  isChosen,
  isSwiping,
  onChoose,
}: SelectCardSlideItemProps) {
  const { C600 } = useTheme();
  const { frontStyle, backStyle, press } = useFlip({ hasBack: Boolean(backSource) });
  const isResting = () => !isSwiping.get() && Number.isInteger(position.get());
  const pressCard = () => {
    // A swipe ends with a tap in browsers.
    if (isSwiping.get()) return;
    // Cards pass the centre on the way to another one.
    if (!isChosen || !isResting()) onChoose();
    else if (backSource) press.onPress();
  };

  const offset = useDerivedValue(() => offsetFrom(position.get(), index, itemCount, isRing));
  const { positions, opacities } = opacitiesFor(itemCount);
  const slideStyle = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), positions, opacities, Extrapolation.CLAMP),
    zIndex: Math.abs(offset.get()) < 0.5 ? 1 : 0,
    transform: [
      // The next card stands on the left, where the text goes on.
      { translateX: -offset.get() * step },
      { scale: interpolate(Math.abs(offset.get()), [0, 1], [0.95, 0.75], Extrapolation.CLAMP) },
    ],
  }));
  const ringStyle = useAnimatedStyle(() => ({ borderWidth: inCentre(offset.get()) }));
  const footStyle = useAnimatedStyle(() => ({ opacity: inCentre(offset.get()) }));

  const face = (uri: string | undefined) => (
    <>
      <MemoizeImage source={{ uri }} contentFit="cover" style={styles.image} />
      <Animated.View style={[styles.ring, { borderColor: C600 }, ringStyle]} />
    </>
  );
  return (
    <Animated.View style={[styles.slide, slideStyle]}>
      <Pressable
        role="radio"
        aria-checked={isChosen}
        onPressIn={press.onPressIn}
        onPress={pressCard}
        accessibilityLabel={title}
        style={styles.card}
      >
        <Animated.View style={[styles.face, frontStyle]}>{face(source)}</Animated.View>
        {backSource ? <Animated.View style={[styles.face, backStyle]}>{face(backSource)}</Animated.View> : null}
      </Pressable>
      <Animated.View style={[styles.foot, footStyle]}>
        <IconButton
          bordered
          {...press}
          disabled={press.disabled || !isChosen}
          onPress={() => isResting() && press.onPress()}
        >
          <CardRotate />
        </IconButton>
        {/* A second line would move the card up, out of its frame. */}
        {title ? (
          <Body1 aria-hidden numberOfLines={1}>
            {title}
          </Body1>
        ) : null}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  slide: {
    position: "absolute",
    top: 0,
    bottom: 0,
    maxWidth: "90%",
    alignItems: "center",
    justifyContent: "center",
    // Its title may be wider than its card, and would take the taps on the neighbours.
    pointerEvents: "box-none",
  },
  card: { width: vs(197), height: vs(336) },
  face: { ...StyleSheet.absoluteFill, backfaceVisibility: "hidden", pointerEvents: "none" },
  image: { width: "100%", height: "100%", borderRadius: 12 },
  ring: { position: "absolute", top: -8, bottom: -8, left: -8, right: -8, borderRadius: 20 },
  foot: { maxWidth: "100%", alignItems: "center", gap: vs(8), marginTop: vs(24) },
});
