import { Pressable, StyleSheet } from "react-native";
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { IconButton } from "@/design/controls/Button";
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
  /** 0 in the centre, ±1 for its neighbours. */
  animationValue: SharedValue<number>;
  itemCount: number;
  isDragging: SharedValue<boolean>;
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

/** One design of the carousel: an upright card that a tap turns over. */
export function SelectCardSlideItem({
  source,
  backSource,
  title,
  animationValue,
  itemCount,
  isDragging,
}: SelectCardSlideItemProps) {
  const { C600 } = useTheme();
  const { frontStyle, backStyle, press } = useFlip({ hasBack: Boolean(backSource) });
  // A swipe ends with a tap in browsers.
  const flip = { ...press, onPress: () => (isDragging.get() ? undefined : press.onPress()) };

  const { positions, opacities } = opacitiesFor(itemCount);
  const slideStyle = useAnimatedStyle(() => ({
    opacity: interpolate(animationValue.get(), positions, opacities, Extrapolation.CLAMP),
  }));
  const ringStyle = useAnimatedStyle(() => ({ borderWidth: inCentre(animationValue.get()) }));
  const footStyle = useAnimatedStyle(() => ({ opacity: inCentre(animationValue.get()) }));

  const face = (uri: string | undefined) => (
    <>
      <MemoizeImage source={{ uri }} contentFit="cover" style={styles.image} />
      <Animated.View style={[styles.ring, { borderColor: C600 }, ringStyle]} />
    </>
  );
  return (
    <Animated.View style={[styles.slide, slideStyle]}>
      <Pressable accessibilityRole="button" {...flip} accessibilityLabel={title} style={styles.card}>
        <Animated.View style={[styles.face, frontStyle]}>{face(source)}</Animated.View>
        {backSource ? <Animated.View style={[styles.face, backStyle]}>{face(backSource)}</Animated.View> : null}
      </Pressable>
      <Animated.View style={[styles.foot, footStyle]}>
        <IconButton bordered {...flip}>
          <CardRotate />
        </IconButton>
        {title ? <Body1>{title}</Body1> : null}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, alignItems: "center", justifyContent: "center" },
  card: { width: vs(197), height: vs(336) },
  face: { ...StyleSheet.absoluteFill, backfaceVisibility: "hidden", pointerEvents: "none" },
  image: { width: "100%", height: "100%", borderRadius: 12 },
  ring: { position: "absolute", top: -8, bottom: -8, left: -8, right: -8, borderRadius: 20 },
  foot: { alignItems: "center", gap: vs(8), marginTop: vs(24) },
});
