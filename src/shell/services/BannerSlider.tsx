import { useEffect, useEffectEvent, useState } from "react";
import { Pressable, StyleSheet, View, type ViewProps } from "react-native";
import { type SharedValue, useSharedValue } from "react-native-reanimated";
import { useAsyncPress } from "@/core/press-loading";
import { CarouselPages, indexAt, useCarousel } from "@/design/frames/Carousel";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { PageDot } from "@/design/frames/PageDot";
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

const PAUSE_MS = 2000;

export function BannerSlider({ items, height, px = 0, style, ...props }: BannerSliderProps) {
  const { width } = useScreenDimensions();
  const { primaryNormal, secondary700 } = useTheme();
  const count = items.length;
  const moves = count > 1;
  const position = useSharedValue(0);
  /** A new object after every move, also one that leads back: the pause begins anew. */
  const [rest, setRest] = useState({ at: 0 });
  const { swipe, isSwiping, moveBy, show } = useCarousel({
    count,
    step: width,
    position,
    onRest: (at) => setRest({ at }),
  });

  const goOn = useEffectEvent(() => {
    if (!isSwiping.get()) moveBy(-1);
  });
  useEffect(() => {
    if (!moves) return;
    const timer = setTimeout(() => goOn(), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [moves, rest]);

  return (
    <View {...props} style={[styles.slider, style]}>
      {/* Vertical moves are the page's. */}
      <CarouselPages swipe={swipe.activeOffsetX([-10, 10]).failOffsetY([-10, 10])} position={position} height={height}>
        {items.map((banner, index) => (
          <BannerPage
            key={index}
            banner={banner}
            isInView={index === indexAt(rest.at, count)}
            isSwiping={isSwiping}
            size={{ width: width - 2 * px, height }}
          />
        ))}
      </CarouselPages>
      {moves ? (
        <View style={styles.dots}>
          {items.map((_, index) => (
            <Pressable
              key={index}
              role="button"
              aria-label={`بنر ${index + 1} از ${count}`}
              hitSlop={vs(6)}
              onPress={() => show(index)}
            >
              <PageDot
                index={index}
                count={count}
                progress={position}
                color={secondary700}
                activeColor={primaryNormal}
              />
            </Pressable>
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
      // The tab key skips banners out of view: the browser would scroll them into view without the slider's knowledge.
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

const styles = StyleSheet.create({
  slider: { gap: vs(12) },
  // The slider would cut off a ring of the keyboard's focus around it.
  page: { flex: 1, alignItems: "center", outlineOffset: -2 },
  image: { pointerEvents: "none" },
  picture: { ...setBorderRadius(8) },
  dots: { flexDirection: "row-reverse", justifyContent: "center", gap: vs(4) },
});
