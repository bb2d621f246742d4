import { useRef, useState } from "react";
import { I18nManager, Pressable, StyleSheet, View, type ViewProps } from "react-native";
import { type SharedValue, useSharedValue } from "react-native-reanimated";
import { Carousel, type CarouselPanGesture, type CarouselRef } from "react-native-reanimated-carousel";
import { IS_WEB } from "@/core/platform";
import { useAsyncPress } from "@/core/press-loading";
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

/** Leaves vertical moves to the page behind. */
export function configureHorizontalCarouselPanGesture(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-10, 10]).failOffsetY([-10, 10]);
  if (IS_WEB) gesture.config.touchAction = "pan-y";
}

export function BannerSlider({ items, height, px = 0, style, ...props }: BannerSliderProps) {
  const { width } = useScreenDimensions();
  const { primaryNormal, secondary700 } = useTheme();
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
            <Pressable
              key={index}
              role="button"
              aria-label={`بنر ${items.indexOf(banner) + 1} از ${items.length}`}
              hitSlop={vs(6)}
              onPress={() => carousel.current?.scrollTo({ index, animated: true })}
            >
              <PageDot
                index={index}
                count={pages.length}
                progress={progress}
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

const styles = StyleSheet.create({
  slider: { gap: vs(12) },
  // The slider would cut off a ring of the keyboard's focus around it.
  page: { flex: 1, alignItems: "center", outlineOffset: -2 },
  image: { pointerEvents: "none" },
  picture: { ...setBorderRadius(8) },
  dots: { justifyContent: "center", gap: vs(4) },
});
