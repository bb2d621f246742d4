import { type ReactNode, useEffect, useRef } from "react";
import { useWatch } from "react-hook-form";
import { View } from "react-native";
import Animated from "react-native-reanimated";
import { formatCountDownTimer } from "@/core/format/dates";
import { en2fa } from "@/core/format/numbers";
import { IS_DESKTOP } from "@/core/platform";
import { type ButtonProps, IconButton, PrimaryButton } from "@/design/controls/Button";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body4 } from "@/design/text";
import { ArrowRight } from "@/icons/ArrowRight";
import { Cross } from "@/icons/Cross";
import { Microphone } from "@/icons/Microphone";
import { Refresh2 } from "@/icons/Refresh2";
import { Stop } from "@/icons/Stop";
import { RecordingWaveform } from "./ChatInputWaveform";
import type { useVoiceRecorder } from "./recorder";

interface WritingBarProps {
  isWorking: boolean;
  onSend: () => void;
  onRecord: false | (() => void);
  onRetry: false | (() => void);
}

export function WritingBar({ isWorking, onSend, onRecord, onRetry }: WritingBarProps) {
  const styles = useStyles();
  const isEmpty = !useWatch<{ message: string }, "message">({ name: "message" })?.trim();
  return (
    <Bar>
      <View style={styles.voice}>
        {onRecord && (
          <IconButton aria-label="تبدیل گفتار به متن" disabled={isWorking} onPress={onRecord} style={styles.button}>
            <Microphone disabled={isWorking} />
          </IconButton>
        )}
        {onRetry && (
          <IconButton
            aria-label="تلاش دوباره برای تبدیل صدا"
            accessibilityHint="صدای ضبط‌شده را دوباره به متن تبدیل می‌کند"
            disabled={isWorking}
            onPress={onRetry}
            style={styles.button}
          >
            <Refresh2 color="$primary" />
          </IconButton>
        )}
      </View>
      <RoundButton aria-label="ارسال پیام" keepsKeyboard isLoading={isWorking} disabled={isEmpty} onPress={onSend}>
        <ArrowRight size={vs(20)} color="$white" style={styles.up} />
      </RoundButton>
    </Bar>
  );
}

interface RecordingBarProps {
  recorder: ReturnType<typeof useVoiceRecorder>;
  onCancel: () => void;
  onStop: () => void;
}

export function RecordingBar({ recorder, onCancel, onStop }: RecordingBarProps) {
  const styles = useStyles();
  const { phase, durationMillis, samples } = recorder;
  const time = formatCountDownTimer(Math.floor(durationMillis / 1000) * 1000);
  const stop = useRef<View>(null);
  // The button that began it is gone, and the keyboard's focus with it.
  useEffect(() => {
    if (IS_DESKTOP && phase === "recording") stop.current?.focus();
  }, [phase]);
  return (
    <Bar>
      <IconButton aria-label="لغو ضبط" disabled={phase === "stopping"} onPress={onCancel} style={styles.button}>
        <Cross color="$B600" />
      </IconButton>
      <View style={styles.time}>
        <View style={styles.dot} />
        <Body4 role="timer" aria-label={`زمان ضبط ${en2fa(time)}`} style={styles.digits}>
          {time}
        </Body4>
      </View>
      {phase === "recording" ? (
        <RecordingWaveform samples={samples} />
      ) : (
        <AnimatedLoader mode="dark" style={styles.loader} />
      )}
      <RoundButton ref={stop} aria-label="توقف ضبط و تبدیل به متن" isLoading={phase !== "recording"} onPress={onStop}>
        <Stop size={vs(20)} color="$white" />
      </RoundButton>
    </Bar>
  );
}

function Bar({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return <Animated.View style={[styles.bar, appearing]}>{children}</Animated.View>;
}

function RoundButton({ isLoading = false, disabled, children, ...props }: ButtonProps) {
  const styles = useStyles();
  return (
    <PrimaryButton {...props} aria-busy={isLoading} disabled={disabled || isLoading} style={styles.round}>
      {isLoading ? <AnimatedLoader style={styles.smallLoader} /> : children}
    </PrimaryButton>
  );
}

const appearing = {
  animationName: { from: { opacity: 0, transform: [{ scale: 0.97 }] } },
  animationDuration: 150,
} as const;

const useStyles = createStyles((theme) => ({
  bar: { height: 48, flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: vs(6) },
  voice: { flexDirection: "row", gap: vs(4) },
  button: { width: 48, height: 48 },
  round: { width: vs(40), height: vs(40), borderRadius: vs(20), paddingHorizontal: 0 },
  smallLoader: { transform: [{ scale: 0.7 }] },
  up: { transform: [{ rotate: "-90deg" }] },
  time: { flexDirection: "row-reverse", alignItems: "center", gap: vs(6) },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: theme.primary },
  digits: { writingDirection: "ltr" },
  loader: { flex: 1 },
}));
