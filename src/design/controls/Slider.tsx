import { useRef, useState } from "react";
import { View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { IS_WEB } from "@/core/platform";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { adjustable, turnOf } from "./adjustable";

interface SliderProps {
  min: number;
  max: number;
  /** For keys and screen readers; a finger stands anywhere between the ends. */
  step: number;
  value: number;
  /** The value as a screen reader says it. */
  valueText?: string;
  onSlide: (value: number) => void;
  /** Once at the end of each slide, also when a scrolling page has taken the finger over. */
  onRelease: (value: number) => void;
  disabled?: boolean;
  "aria-label"?: string;
}

const THUMB = vs(24);

/** Runs from left to right in every language. */
export function Slider({
  min,
  max,
  step,
  value,
  valueText,
  onSlide,
  onRelease,
  disabled = false,
  ...props
}: SliderProps) {
  const styles = useStyles();
  const [width, setWidth] = useState(0);
  const range = max - min;
  const room = Math.max(width - THUMB, 1);
  const place = range > 0 ? ((value - min) / range) * room : 0;
  const within = (wanted: number) => Math.min(Math.max(wanted, min), max);
  const valueAt = (x: number) => within(min + ((x - THUMB / 2) / room) * range);

  const slide = Gesture.Pan()
    .runOnJS(true)
    .enabled(!disabled)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onUpdate(({ x }) => onSlide(valueAt(x)))
    .onEnd(({ x }) => onRelease(valueAt(x)));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(!disabled)
    .onEnd(({ x }) => onRelease(valueAt(x)));

  const isHeld = useRef(false);
  const letGo = () => {
    if (isHeld.current) onRelease(value);
    isHeld.current = false;
  };
  const byKeys = {
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      const target = targetOf(event.key, { min, max, step, value });
      if (target === undefined || disabled) return;
      event.preventDefault();
      isHeld.current = true;
      onSlide(within(target));
    },
    onKeyUp: letGo,
    // When the focus moves on while the key is still down, `onKeyUp` never comes.
    onBlur: letGo,
  };
  return (
    <GestureDetector gesture={Gesture.Exclusive(slide, tap)} touchAction="pan-y">
      <View
        {...adjustable}
        onAccessibilityAction={(event) => {
          if (!disabled) onRelease(within(value + turnOf(event) * step));
        }}
        tabIndex={disabled ? -1 : 0}
        aria-disabled={disabled}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        aria-valuetext={valueText}
        {...(IS_WEB && byKeys)}
        {...props}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.area}
      >
        <View style={styles.track} />
        <View style={[styles.track, styles.active, disabled && styles.disabled, { width: place + THUMB / 2 }]} />
        <View style={[styles.thumb, disabled && styles.disabledThumb, { left: place }]} />
      </View>
    </GestureDetector>
  );
}

function targetOf(key: string, { min, max, step, value }: Pick<SliderProps, "min" | "max" | "step" | "value">) {
  switch (key) {
    case "ArrowRight":
    case "ArrowUp":
      return value + step;
    case "ArrowLeft":
    case "ArrowDown":
      return value - step;
    case "Home":
      return min;
    case "End":
      return max;
    default:
      return undefined;
  }
}

const useStyles = createStyles((theme) => ({
  area: { height: vs(40), justifyContent: "center", cursor: "pointer" },
  track: {
    position: "absolute",
    left: 0,
    width: "100%",
    height: vs(4),
    borderRadius: vs(2),
    backgroundColor: theme.B800,
  },
  active: { backgroundColor: theme.primary },
  disabled: { backgroundColor: theme.B700 },
  thumb: {
    position: "absolute",
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: vs(6),
    borderColor: theme.primary,
    backgroundColor: theme.white,
  },
  disabledThumb: { borderColor: theme.B700 },
}));
