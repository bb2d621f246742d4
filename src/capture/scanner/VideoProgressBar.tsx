import { useEffect, useState } from "react";
import { View } from "react-native";
import { formatCountDownTimer } from "@/core/format/dates";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Heading1 } from "@/design/text";

/** How much of a recording's time is over; it counts from the moment it is drawn. */
export function VideoProgressBar({ maxSeconds }: { maxSeconds: number }) {
  const styles = useStyles();
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const startedAt = Date.now();
    const timer = setInterval(() => setSeconds(Math.min((Date.now() - startedAt) / 1000, maxSeconds)), 100);
    return () => clearInterval(timer);
  }, [maxSeconds]);

  return (
    <View style={styles.column}>
      <Heading1 role="timer" color="$white" style={styles.time}>
        {formatCountDownTimer(Math.floor(seconds) * 1000)}
      </Heading1>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${(seconds / maxSeconds) * 100}%` }]} />
      </View>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  column: {
    position: "absolute",
    bottom: vs(88),
    left: vs(32),
    right: vs(32),
    alignItems: "center",
    gap: vs(8),
    paddingVertical: vs(8),
    pointerEvents: "none",
  },
  time: { paddingVertical: vs(8) },
  // Time runs from left to right.
  track: { width: "100%", height: 2, borderRadius: 1, backgroundColor: theme.B700, transform: [{ scaleX: -1 }] },
  fill: { height: 2, borderRadius: 1, backgroundColor: theme.primary },
}));
