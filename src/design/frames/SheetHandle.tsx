import { Pressable, View } from "react-native";
import Animated, { Extrapolation, interpolate, useAnimatedStyle, type SharedValue } from "react-native-reanimated";
import { IS_CHROME, IS_SAFARI } from "@/core/platform";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { SwapUp } from "@/icons/SwapUp";

interface SheetHandleProps {
  animatedIndex: SharedValue<number>;
  onToggle: () => void;
}

/** The strip at the upper edge of a balance screen's sheet. In the browser it also moves the sheet at a press. */
export function SheetHandle({ animatedIndex, onToggle }: SheetHandleProps) {
  const styles = useStyles();
  const corners = useAnimatedStyle(() => {
    const radius = interpolate(animatedIndex.get(), [1, 2], [20, 0]);
    return { borderTopLeftRadius: radius, borderTopRightRadius: radius };
  });
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(animatedIndex.get(), [0, 1], [0, 180], Extrapolation.CLAMP)}deg` }],
  }));

  return (
    <Animated.View style={[styles.strip, corners]}>
      {IS_CHROME || IS_SAFARI ? (
        <View style={styles.center}>
          <Animated.View style={[styles.arrow, turn]}>
            <Pressable role="button" aria-label="جابه‌جایی برگه" onPress={onToggle} style={styles.button}>
              <SwapUp />
            </Pressable>
          </Animated.View>
        </View>
      ) : null}
    </Animated.View>
  );
}

const useStyles = createStyles((theme) => ({
  strip: { paddingVertical: vs(8), backgroundColor: theme.background, cursor: "pointer" },
  center: { alignItems: "center" },
  arrow: { width: "100%", flexDirection: "row", justifyContent: "center" },
  button: { width: vs(32), height: vs(32), alignItems: "center", justifyContent: "center", cursor: "pointer" },
}));
