import { useRef, useState } from "react";
import { I18nManager, Pressable, StyleSheet, View, type ViewProps } from "react-native";
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from "react-native-reanimated";
import { Carousel, type CarouselPanGesture, type CarouselRef } from "react-native-reanimated-carousel";
import { IS_WEB } from "@/core/platform";
import { useAsyncPress } from "@/core/press-loading";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { setBorderRadius, useScreenDimensions, vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import type { ServicePressHandler } from "./useServices";

interface Banner {
  src?: string;
  /** What a screen reader says. */
  title?: string;
  onPress?: ServicePressHandler;
}

interface BannerSliderProps extends ViewProps {
  items: Banner[];
  height: number;
  /** Space left and right of each banner. */
  px?: number;
}

/** Leaves vertical moves to the page behind. */
export function configureHorizontalCarouselPanGesture(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-10, 10]).failOffsetY([-10, 10]);
  if (IS_WEB) gesture.config.touchAction = "pan-y";
}

export function BannerSlider({ items, height, px = 0, style, ...props }: BannerSliderProps) {
  const { width } = useScreenDimensions();
  const carousel = useRef<CarouselRef>(null);
  /** From a finger's move until the banners rest. Their own steps don't count: a press on them must not be lost. */
  const isSwiping = useSharedValue(false);
  const moves = items.length > 1;

  // The first banner lies leftmost on every platform; the carousel mirrors itself on phones that run right to left.
  const isMirrored = I18nManager.isRTL;
  const pages = isMirrored ? [...items].reverse() : items;
  const firstPage = isMirrored && moves ? pages.length - 1 : 0;
  const progress = useSharedValue(firstPage);
  const [restingPage, setRestingPage] = useState(firstPage);

  return (
    <View {...props} style={[styles.slider, style]}>
      <Carousel
        ref={carousel}
        data={pages}
        defaultIndex={firstPage}
        style={{ width, height }}
        loop={moves}
        scrollEnabled={moves}
        autoplay={moves}
        autoplayInterval={2000}
        autoplayDirection={isMirrored ? "forward" : "backward"}
        progress={progress}
        onConfigurePanGesture={(gesture) => {
          configureHorizontalCarouselPanGesture(gesture);
          gesture.onStart(() => {
            "worklet";
            isSwiping.set(true);
          });
        }}
        onSnapToItem={(page) => {
          isSwiping.set(false);
          setRestingPage(page);
        }}
        renderItem={({ item }) => (
          <BannerPage
            banner={item}
            isInView={item === pages[restingPage]}
            isSwiping={isSwiping}
            size={{ width: width - 2 * px, height }}
          />
        )}
      />
      {moves ? (
        <View style={[styles.dots, { flexDirection: isMirrored ? "row" : "row-reverse" }]}>
          {pages.map((banner, index) => (
            <Dot
              key={index}
              label={`بنر ${items.indexOf(banner) + 1} از ${items.length}`}
              index={index}
              count={pages.length}
              progress={progress}
              onPress={() => carousel.current?.scrollTo({ index, animated: true })}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

interface BannerPageProps {
  banner: Banner;
  isInView: boolean;
  isSwiping: SharedValue<boolean>;
  size: { width: number; height: number };
}

function BannerPage({ banner, isInView, isSwiping, size }: BannerPageProps) {
  const { isLoading, handlePress } = useAsyncPress(banner.onPress);
  return (
    <Pressable
      role="button"
      aria-label={banner.title}
      aria-busy={isLoading}
      disabled={!banner.onPress}
      // A browser would scroll a banner out of view into it, past the slider.
      tabIndex={isInView ? 0 : -1}
      onPress={() => {
        // In browsers a drag of the mouse ends with a press.
        if (!isSwiping.get()) void handlePress();
      }}
      style={styles.page}
    >
      <View style={styles.image}>
        <MemoizeImage source={banner.src} style={[styles.picture, size]} />
      </View>
    </Pressable>
  );
}

interface DotProps {
  label: string;
  index: number;
  count: number;
  progress: SharedValue<number>;
  onPress: () => void;
}

function Dot({ label, index, count, progress, onPress }: DotProps) {
  const { secondary700, primaryNormal } = useTheme();
  const look = useAnimatedStyle(() => {
    // The slider counts on round after round, in both directions.
    const steps = Math.abs((((progress.get() % count) + count) % count) - index);
    // The last page is also the neighbour of the first.
    const distance = Math.min(1, steps, count - steps);
    return {
      width: interpolate(distance, [0, 1], [ACTIVE_DOT, DOT]),
      backgroundColor: interpolateColor(distance, [0, 1], [primaryNormal, secondary700]),
    };
  });
  return (
    <Pressable role="button" aria-label={label} hitSlop={DOT} onPress={onPress}>
      <Animated.View style={[styles.dot, look]} />
    </Pressable>
  );
}

const DOT = vs(6);
const ACTIVE_DOT = vs(16);

const styles = StyleSheet.create({
  slider: { gap: vs(12) },
  page: { flex: 1, alignItems: "center" },
  image: { pointerEvents: "none" },
  picture: { ...setBorderRadius(8) },
  dots: { justifyContent: "center", gap: vs(4) },
  dot: { height: DOT, borderRadius: DOT },
});
