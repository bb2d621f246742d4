/*
 * Draws the strip at a sheet's upper edge and the arrow that asks for the sheet to move. Corners
 * and arrow follow the shared `animatedIndex` through animated styles, without a render.
 * `useIsRaised` carries the same value into React state, which the accessibility props need.
 * Nothing here writes the index: presses only call `onToggle`, and its owner has to move the
 * sheet.
 */
import { useState, type ReactNode } from "react";
import { Pressable, View, type StyleProp, type ViewStyle } from "react-native";
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  type SharedValue,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { IS_CHROME, IS_IOS, IS_SAFARI, IS_WEB } from "@/core/platform";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { SwapUp } from "@/icons/SwapUp";

interface SheetHandleProps {
  animatedIndex: SharedValue<number>;
  onToggle: () => void;
}

const NAME = "جابه‌جایی برگه";

/** The strip at the upper edge of a balance screen's sheet. In the browser it also moves the sheet at a press. */
export function SheetHandle({ animatedIndex, onToggle }: SheetHandleProps) {
  const styles = useStyles();
  const isRaised = useIsRaised(animatedIndex);
  const corners = useAnimatedStyle(() => {
    // Index 1.5 gives a radius of 10. Without a clamp the line also runs on below 1, so index 0
    // gives 40.
    const radius = interpolate(animatedIndex.get(), [1, 2], [20, 0]);
    return { borderTopLeftRadius: radius, borderTopRightRadius: radius };
  });
  // Fingers drag the sheet; a phone's screen reader keeps their moves for itself.
  const spoken = IS_WEB
    ? null
    : ({
        accessible: true,
        role: "button",
        "aria-label": NAME,
        "aria-expanded": isRaised,
        ...(IS_IOS
          ? { onAccessibilityTap: onToggle }
          : { accessibilityActions: [{ name: "activate" }], onAccessibilityAction: onToggle }),
      } as const);

  return (
    <Animated.View {...spoken} style={[styles.strip, corners]}>
      {IS_CHROME || IS_SAFARI ? (
        <View style={styles.center}>
          <SheetToggle label={NAME} animatedIndex={animatedIndex} onToggle={onToggle} style={styles.arrow}>
            <SwapUp />
          </SheetToggle>
        </View>
      ) : null}
    </Animated.View>
  );
}

interface SheetToggleProps extends SheetHandleProps {
  label: string;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** An arrow that turns with the sheet, and moves it at a press. */
export function SheetToggle({ label, animatedIndex, onToggle, style, children }: SheetToggleProps) {
  const styles = useStyles();
  const isRaised = useIsRaised(animatedIndex);
  // Half way, at 0.5, the arrow stands at 90 degrees. The clamp holds it at 180 when the sheet
  // goes on to index 2.
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(animatedIndex.get(), [0, 1], [0, 180], Extrapolation.CLAMP)}deg` }],
  }));
  return (
    <Animated.View style={[style, turn]}>
      <Pressable role="button" aria-label={label} aria-expanded={isRaised} onPress={onToggle} style={styles.button}>
        {children}
      </Pressable>
    </Animated.View>
  );
}

/** Whether the sheet covers the lower part of the header. */
export function useIsRaised(animatedIndex: SharedValue<number>) {
  // Only a first guess. The reaction's first run has no earlier value to compare with, so it
  // reports the real state even if nothing moves.
  const [isRaised, setIsRaised] = useState(true);
  useAnimatedReaction(
    () => animatedIndex.get() > 0.95,
    (isNowRaised, wasRaised) => {
      // The reaction runs on the UI thread, where React state can't be set directly. The
      // comparison limits this to one update per crossing of 0.95, not one per frame.
      if (isNowRaised !== wasRaised) scheduleOnRN(setIsRaised, isNowRaised);
    },
  );
  return isRaised;
}

const useStyles = createStyles((theme) => ({
  strip: { paddingVertical: vs(8), backgroundColor: theme.background, cursor: "pointer" },
  center: { alignItems: "center" },
  arrow: { width: "100%", flexDirection: "row", justifyContent: "center" },
  button: { width: vs(32), height: vs(32), alignItems: "center", justifyContent: "center", cursor: "pointer" },
}));
