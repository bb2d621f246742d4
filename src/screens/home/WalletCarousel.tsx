import { useRef, useState } from "react";
import { I18nManager, Pressable, View } from "react-native";
import { type SharedValue, useAnimatedReaction, useSharedValue } from "react-native-reanimated";
import { Carousel, type CarouselPanGesture, type CarouselRef } from "react-native-reanimated-carousel";
import { scheduleOnRN } from "react-native-worklets";
import { IS_WEB } from "@/core/platform";
import type { HomeWalletItem } from "@/core/remote-config";
import { useScreenDimensions, vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { ChevronRight } from "@/icons/ChevronRight";
import { WalletCarouselItem } from "./WalletCarouselItem";

export const WALLET_CAROUSEL_HEIGHT = vs(96);

/** On phones that run right to left the carousel mirrors itself; the first entry is to lie leftmost everywhere. */
const isMirrored = I18nManager.isRTL;

interface WalletCarouselProps {
  items: HomeWalletItem[];
  /** Written by the carousel: how many slides it has moved from the first one, in any direction. */
  progress: SharedValue<number>;
  /** Told as soon as another slide is nearest, while the finger is still moving. */
  onIndexChange: (index: number) => void;
}

export function WalletCarousel({ items, progress, onIndexChange }: WalletCarouselProps) {
  const { width } = useScreenDimensions();
  const carousel = useRef<CarouselRef>(null);
  const isScrolling = useRef(false);
  const [restingIndex, setRestingIndex] = useState(0);

  const count = items.length;
  const moves = count > 1;
  const pages = isMirrored ? [...items].reverse() : items;
  const position = useSharedValue(0);
  useAnimatedReaction(
    () => {
      const slides = isMirrored ? count - 1 - position.get() : position.get();
      return { slides, index: wrapIndex(slides, count) };
    },
    ({ slides, index }, previous) => {
      progress.set(slides);
      if (index !== previous?.index) scheduleOnRN(onIndexChange, index);
    },
    [count],
  );

  const moveLeft = () => (isMirrored ? carousel.current?.next() : carousel.current?.prev());
  const moveRight = () => (isMirrored ? carousel.current?.prev() : carousel.current?.next());

  return (
    <View>
      <Carousel
        ref={carousel}
        data={pages}
        keyExtractor={({ name }) => name}
        defaultIndex={isMirrored ? count - 1 : 0}
        style={{ width, height: WALLET_CAROUSEL_HEIGHT }}
        loop={moves}
        scrollEnabled={moves}
        progress={position}
        onConfigurePanGesture={leaveVerticalMoves}
        onScrollStart={() => {
          isScrolling.current = true;
        }}
        onSnapToItem={(page) => {
          isScrolling.current = false;
          setRestingIndex(isMirrored ? count - 1 - page : page);
        }}
        renderItem={({ item }) => (
          <WalletCarouselItem item={item} isScrolling={isScrolling} isActive={item === items[restingIndex]} />
        )}
      />
      {moves ? (
        <>
          <ArrowButton side="left" label="کیف قبلی" onPress={moveLeft} />
          <ArrowButton side="right" label="کیف بعدی" onPress={moveRight} />
        </>
      ) : null}
    </View>
  );
}

/** The entry nearest to a position that may lie any number of rounds away. */
function wrapIndex(position: number, count: number) {
  "worklet";
  return count > 0 ? ((Math.round(position) % count) + count) % count : 0;
}

function leaveVerticalMoves(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-20, 20]);
  if (IS_WEB) gesture.config.touchAction = "pan-y";
}

function ArrowButton({ side, label, onPress }: { side: "left" | "right"; label: string; onPress: () => void }) {
  const styles = useStyles();
  const { white } = useTheme();
  const Chevron = side === "left" ? ChevronLeft : ChevronRight;
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.arrow, { [side]: vs(4) }, pressed && styles.pressed]}
    >
      <View style={styles.circle}>
        <Chevron size={vs(20)} color={white} />
      </View>
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  arrow: {
    position: "absolute",
    top: (WALLET_CAROUSEL_HEIGHT - vs(56)) / 2,
    width: vs(56),
    height: vs(56),
    alignItems: "center",
    justifyContent: "center",
  },
  pressed: { opacity: 0.6 },
  circle: {
    width: vs(36),
    height: vs(36),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: vs(18),
    backgroundColor: theme.lightAlpha15,
  },
}));
