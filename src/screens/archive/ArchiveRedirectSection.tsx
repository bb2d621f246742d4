/*
 * Shows the hint, the time left and the button of a receipt's redirect, and runs the redirect on a
 * press or at the deadline. Both ways go through `redirect`, where a ref admits one run at a time.
 * The lock opens again when the screen gains focus, when the action fails, or shortly after an
 * action that left this screen in front.
 */
import { useFocusEffect, useNavigation } from "expo-router";
import { useCallback, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { useCountdown, useDeadline } from "@/core/countdown";
import { formatCountDownTimer } from "@/core/format/dates";
import { executeServiceAction, type ServiceAction } from "@/core/service-actions";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { vs } from "@/design/scale";
import { Body1, Body4 } from "@/design/text";
import { useServices } from "@/shell/services/useServices";
import type { ArchiveDetail } from "./api";

/** A screen that an action opens stands by then; until it does, another press would open it twice. */
const OPENS_WITHIN_MS = 500;

interface ArchiveRedirectSectionProps {
  redirectUrl: NonNullable<ArchiveDetail["redirectUrl"]>;
}

/** The way back to the merchant that was paid; when the time is up, it is taken without a press. */
export function ArchiveRedirectSection({ redirectUrl }: ArchiveRedirectSectionProps) {
  const { url, hint, actionType = "EXTERNAL", lifeTime = 0 } = redirectUrl;
  // Unlike a default in the destructuring, `||` replaces an empty title too.
  const title = redirectUrl.title || "ادامه";
  const { getLinkAction } = useServices();
  const navigation = useNavigation();
  // Fixed at the first render, so later renders don't push the deadline back. A `lifeTime` of 30
  // ends 30,000 ms from then; 0 means that there is no deadline and no timer is shown.
  const [endsAt] = useState(() => (lifeTime > 0 ? Date.now() + lifeTime * 1000 : 0));
  const [showsTime, setShowsTime] = useState(true);
  const [isLoading, setIsLoading] = useState(false);
  // A ref changes at once, whereas `isLoading` changes with the next render; two quick presses
  // would both still read false there.
  const isRunning = useRef(false);

  const stop = useCallback(() => {
    isRunning.current = false;
    setIsLoading(false);
  }, []);
  // Coming back to this screen frees the button. `stop` has to keep its identity, or the effect
  // would run again after each render and open the lock in the middle of a redirect.
  useFocusEffect(stop);

  const redirect = async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsLoading(true);
    setShowsTime(false);
    const action: ServiceAction = { actionType, url, name: "archive-redirect", persianName: title };
    try {
      await (actionType === "IN_APP" ? getLinkAction(action)() : executeServiceAction(action, { closeToHome: true }));
      // If this screen is still in front after the delay, the button is freed here; if another one
      // covers it, the focus effect does so on return.
      setTimeout(() => navigation.isFocused() && stop(), OPENS_WITHIN_MS);
    } catch {
      stop();
      // After a failure the countdown comes back only while time is left. Without a deadline
      // `endsAt` is 0 and the comparison is false.
      setShowsTime(Date.now() < endsAt);
    }
  };
  // A deadline that passes while another screen is in front must not pull the user away from
  // there.
  useDeadline(endsAt, () => {
    if (navigation.isFocused()) void redirect();
  });

  return (
    <ScreenFooter style={styles.section}>
      {hint ? (
        <Body1 color="$textColorLight" style={styles.line}>
          {hint}
        </Body1>
      ) : null}
      {endsAt ? <TimeLeft endsAt={endsAt} isShown={showsTime} /> : null}
      <PrimaryButton isLoading={isLoading} onPress={redirect}>
        {title}
      </PrimaryButton>
    </ScreenFooter>
  );
}

/**
 * The countdown lives in a component of its own, so its ticks don't redraw the whole section. When
 * hidden, a blank keeps the line's height and the button doesn't jump.
 */
function TimeLeft({ endsAt, isShown }: { endsAt: number; isShown: boolean }) {
  const timeLeft = useCountdown(endsAt);
  return (
    <Body4 role="timer" color="$textColorLight" style={styles.line}>
      {isShown ? formatCountDownTimer(timeLeft) : " "}
    </Body4>
  );
}

const styles = StyleSheet.create({
  section: { gap: vs(8) },
  line: { textAlign: "center" },
});
