import { useEffect } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withRepeat, withTiming } from "react-native-reanimated";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { LEVELS } from "./recorder";

/** What the microphone hears, the newest at the right. */
export function RecordingWaveform({ samples }: { samples: number[] }) {
  const styles = useStyles();
  const levels = [...Array<number>(LEVELS).fill(0), ...samples].slice(-LEVELS);
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.bars}>
      {levels.map((level, index) => (
        <WaveformBar key={index} level={level} index={index} />
      ))}
    </View>
  );
}

/** Breathes a little by itself, so that silence doesn't look like a standstill. */
function WaveformBar({ level, index }: { level: number; index: number }) {
  const styles = useStyles();
  const loudness = useSharedValue(0);
  const pulse = useSharedValue(0);
  useEffect(() => {
    loudness.set(withTiming(Math.max(level, 0.08), { duration: 150 }));
  }, [level, loudness]);
  useEffect(() => {
    const duration = 850 + (index % 5) * 110;
    pulse.set(withDelay(index * 32, withRepeat(withTiming(1, { duration }), -1, true)));
  }, [index, pulse]);
  const height = useAnimatedStyle(() => ({
    transform: [{ scaleY: Math.min(1, Math.max(0.12, loudness.get() * 0.88 + pulse.get() * 0.12)) }],
  }));
  return <Animated.View style={[styles.bar, index >= LEVELS - 4 && styles.newest, height]} />;
}

const useStyles = createStyles((theme) => ({
  bars: {
    flex: 1,
    minWidth: 0,
    height: vs(36),
    flexDirection: "row-reverse",
    alignItems: "center",
    justifyContent: "center",
    gap: vs(2),
  },
  bar: { flexShrink: 1, width: vs(2), height: vs(32), ...setBorderRadius(2), backgroundColor: theme.B700 },
  newest: { backgroundColor: theme.primary },
}));
