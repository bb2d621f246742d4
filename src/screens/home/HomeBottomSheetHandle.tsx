import { Pressable, View } from "react-native";
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import type { HomeWalletItem } from "@/core/remote-config";
import { PageDot } from "@/design/frames/PageDot";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { SwapUp } from "@/icons/SwapUp";

export interface HomeBottomSheetHandleProps {
  progress: SharedValue<number>;
  animatedIndex: SharedValue<number>;
  onToggle: () => void;
  data: HomeWalletItem[];
}

/** Floats above the sheet's edge and moves with it. */
export function HomeBottomSheetHandle({ progress, animatedIndex, onToggle, data }: HomeBottomSheetHandleProps) {
  const styles = useStyles();
  const theme = useTheme();
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(animatedIndex.get(), [0, 1], [0, 180], Extrapolation.CLAMP)}deg` }],
  }));
  return (
    <View style={styles.strip}>
      <View style={styles.dots}>
        {data.map(({ name }, index) => (
          <PageDot
            key={name}
            index={index}
            count={data.length}
            progress={progress}
            color={theme.lightAlpha50}
            activeColor={theme.white}
          />
        ))}
      </View>
      <Animated.View style={[styles.toggle, turn]}>
        <Pressable role="button" aria-label="جابه‌جایی برگه خدمات" onPress={onToggle} style={styles.button}>
          <SwapUp color="$white" opacity={0.6} />
        </Pressable>
      </Animated.View>
    </View>
  );
}

const useStyles = createStyles(() => ({
  strip: { height: 0, top: -vs(40), alignItems: "center", overflow: "visible" },
  // The first entry's dot lies leftmost.
  dots: { position: "absolute", top: 0, flexDirection: "row-reverse", gap: vs(4) },
  toggle: { position: "absolute", top: vs(10) },
  button: { width: vs(32), height: vs(32), alignItems: "center", justifyContent: "center" },
}));
