import { useEffect, useEffectEvent, useState } from "react";
import { AccessibilityInfo, Pressable, StyleSheet, View, type ViewProps } from "react-native";
import { type SharedValue, useReducedMotion, useSharedValue } from "react-native-reanimated";
import { toFaNum } from "@/core/format/numbers";
import { IS_WEB } from "@/core/platform";
import { usePress } from "@/core/press";
import { isKeyboardFocus } from "@/design/controls/Button";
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
  const hasMore = count > 1;
  const position = useSharedValue(0);
  /** A new object after every move, also one that leads back: the pause begins anew. */
  const [rest, setRest] = useState({ at: 0 });
  const { swipe, isSwiping, moveBy, show } = useCarousel({
    count,
    step: width,
    position,
    onRest: (at) => setRest({ at }),
  });
  const shown = indexAt(rest.at, count);

  const [hasFocus, setHasFocus] = useState(false);
  const [isPressed, setIsPressed] = useState(false);
  const wantsLessMotion = useReducedMotion();
  const isReadOut = useScreenReader();
  const isStill = hasFocus || isPressed || wantsLessMotion || isReadOut;
  const goOn = useEffectEvent(() => {
    if (!isSwiping.get()) moveBy(-1);
  });
  useEffect(() => {
    if (!hasMore || isStill) return;
    const timer = setTimeout(() => goOn(), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [hasMore, isStill, rest]);

  return (
    <View
      {...props}
      onFocus={({ target }) => {
        if (!isKeyboardFocus(target)) return;
        setHasFocus(true);
        // It may be on its way out.
        show(shown);
      }}
      onBlur={() => setHasFocus(false)}
      style={[styles.slider, style]}
    >
      <CarouselPages
        // Vertical moves are the page's.
        swipe={swipe.activeOffsetX([-10, 10]).failOffsetY([-10, 10])}
        position={position}
        shown={shown}
        height={height}
      >
        {items.map((banner, index) => (
          <BannerPage
            key={index}
            banner={banner}
            isInView={index === shown}
            isSwiping={isSwiping}
            onPressChange={setIsPressed}
            size={{ width: width - 2 * px, height }}
          />
        ))}
      </CarouselPages>
      {hasMore ? (
        <View role="radiogroup" aria-label="بنرها" style={styles.dots}>
          {items.map((_, index) => (
            <Pressable
              key={index}
              role="radio"
              aria-checked={index === shown}
              aria-label={`بنر ${toFaNum(index + 1)} از ${toFaNum(count)}`}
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

/** Whether a phone reads its screen out. A browser doesn't tell. */
function useScreenReader() {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    if (IS_WEB) return;
    void AccessibilityInfo.isScreenReaderEnabled().then(setIsOn);
    const listener = AccessibilityInfo.addEventListener("screenReaderChanged", setIsOn);
    return () => listener.remove();
  }, []);
  return isOn;
}

interface BannerPageProps {
  banner: Banner;
  isInView: boolean;
  isSwiping: SharedValue<boolean>;
  onPressChange: (isPressed: boolean) => void;
  size: { width: number; height: number };
}

function BannerPage({ banner, isInView, isSwiping, onPressChange, size }: BannerPageProps) {
  const { onePress, isRunning } = usePress();
  return (
    <Pressable
      role="button"
      aria-label={banner.title}
      aria-busy={isRunning}
      disabled={!banner.onPress}
      // The tab key skips banners out of view: the browser would scroll them into view without the slider's knowledge.
      tabIndex={isInView ? 0 : -1}
      onPressIn={() => onPressChange(true)}
      onPressOut={() => onPressChange(false)}
      onPress={() => {
        // In browsers a drag of the mouse ends with a press.
        if (!isSwiping.get()) void onePress(() => banner.onPress?.());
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
  // The first banner's dot lies leftmost, also for the arrow keys.
  dots: { direction: "ltr", flexDirection: "row", justifyContent: "center", gap: vs(4) },
});
