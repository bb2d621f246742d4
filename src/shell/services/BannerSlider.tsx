import { type RefObject, useRef } from "react";
import { I18nManager, Pressable, StyleSheet, View, type ViewProps } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { Carousel, type CarouselPanGesture, type CarouselRef, Pagination } from "react-native-reanimated-carousel";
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
  const theme = useTheme();
  const { width } = useScreenDimensions();
  const carousel = useRef<CarouselRef>(null);
  const progress = useSharedValue(0);
  const isScrolling = useRef(false);
  const moves = items.length > 1;

  // The first banner lies leftmost on every platform; the carousel mirrors itself on phones that run right to left.
  const isMirrored = I18nManager.isRTL;
  const pages = isMirrored ? [...items].reverse() : items;

  return (
    <View {...props} style={[styles.slider, style]}>
      <Carousel
        ref={carousel}
        data={pages}
        defaultIndex={isMirrored ? Math.max(0, pages.length - 1) : 0}
        style={{ width, height }}
        loop={moves}
        scrollEnabled={moves}
        autoplay={moves}
        autoplayInterval={2000}
        autoplayDirection={isMirrored ? "forward" : "backward"}
        progress={progress}
        onConfigurePanGesture={configureHorizontalCarouselPanGesture}
        onScrollStart={() => {
          isScrolling.current = true;
        }}
        onSnapToItem={() => {
          // The press that ends a swipe comes right after it.
          setTimeout(() => {
            isScrolling.current = false;
          }, 0);
        }}
        renderItem={({ item }) => (
          <BannerPage banner={item} isScrolling={isScrolling} size={{ width: width - 2 * px, height }} />
        )}
      />
      {moves ? (
        <Pagination
          count={pages.length}
          progress={progress}
          containerStyle={styles.dots}
          dotStyle={{ width: vs(6), height: 6, borderRadius: vs(3), backgroundColor: theme.secondary700 }}
          activeDotStyle={{ width: vs(16), borderRadius: vs(8), backgroundColor: theme.primaryNormal }}
          onPress={(index) => carousel.current?.scrollTo({ index, animated: true })}
          getItemAccessibilityLabel={(index, count) => `بنر ${index + 1} از ${count}`}
        />
      ) : null}
    </View>
  );
}

interface BannerPageProps {
  banner: Banner;
  isScrolling: RefObject<boolean>;
  size: { width: number; height: number };
}

function BannerPage({ banner, isScrolling, size }: BannerPageProps) {
  const { isLoading, handlePress } = useAsyncPress(banner.onPress);
  return (
    <Pressable
      role="button"
      aria-label={banner.title}
      aria-busy={isLoading}
      disabled={!banner.onPress}
      onPress={() => {
        if (!isScrolling.current) void handlePress();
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
  page: { flex: 1, alignItems: "center" },
  image: { pointerEvents: "none" },
  picture: { ...setBorderRadius(8) },
  dots: { alignSelf: "center", gap: vs(4) },
});
