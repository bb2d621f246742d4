import { useState } from "react";
import { Pressable, View } from "react-native";
import type { SharedValue } from "react-native-reanimated";
import { announce } from "@/core/announce";
import type { HomeWalletItem } from "@/core/remote-config";
import { CarouselPages, indexAt, useCarousel } from "@/design/frames/Carousel";
import { useScreenDimensions, vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { ChevronRight } from "@/icons/ChevronRight";
import { WalletCarouselItem } from "./WalletCarouselItem";

export const WALLET_CAROUSEL_HEIGHT = vs(96);

interface WalletCarouselProps {
  items: HomeWalletItem[];
  /** Written by the carousel: how many slides it has moved from the first one, in any direction. */
  progress: SharedValue<number>;
  /** Told as soon as another slide is nearest, while the finger is still moving. */
  onIndexChange: (index: number) => void;
}

export function WalletCarousel({ items, progress, onIndexChange }: WalletCarouselProps) {
  const count = items.length;
  const [restingAt, setRestingAt] = useState(0);
  const { swipe, isSwiping, moveBy } = useCarousel({
    count,
    step: useScreenDimensions().width,
    position: progress,
    onIndexChange,
    onRest: setRestingAt,
  });
  const shown = indexAt(restingAt, count);
  /** The pressed button keeps the focus, so the wallet that comes has to be told. */
  const go = (step: 1 | -1) => {
    moveBy(step);
    announce(items[indexAt(progress.get() + step, count)]?.title ?? "");
  };
  return (
    <View>
      <CarouselPages
        swipe={swipe.activeOffsetX([-20, 20])}
        position={progress}
        shown={shown}
        height={WALLET_CAROUSEL_HEIGHT}
      >
        {items.map((item, index) => (
          <WalletCarouselItem key={item.name} item={item} isSwiping={isSwiping} isActive={index === shown} />
        ))}
      </CarouselPages>
      {count > 1 ? (
        <>
          <ArrowButton side="left" label="کیف قبلی" onPress={() => go(-1)} />
          <ArrowButton side="right" label="کیف بعدی" onPress={() => go(1)} />
        </>
      ) : null}
    </View>
  );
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
