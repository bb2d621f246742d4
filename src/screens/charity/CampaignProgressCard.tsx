/*
 * Shows a campaign's figures in two groups, the goal with its bar and the results so far. Each
 * group appears when at least one of its figures is given, and the card as a whole when either
 * group does. Percent and amounts are taken as they come: none is worked out from the others, so
 * they can disagree.
 */
import { type ReactNode } from "react";
import { View } from "react-native";
import { num2persian, toFaNum } from "@/core/format/numbers";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body4 } from "@/design/text";
import { Cash } from "@/icons/Cash";
import { Donators } from "@/icons/Donators";

interface CampaignProgressCardProps {
  /** In rials. */
  goalAmount?: number;
  /**
   * Counts to 100, not to 1. It is clamped before it is drawn, so 137 gives a full bar and -5 an
   * empty one.
   */
  progressPercent?: number;
  /**
   * Shown with the rial as its unit, like the goal, but formatted by `num2persian` where the goal
   * uses `toFaNum`.
   */
  raisedAmount?: number;
  supportersCount?: number;
}

/** How far a campaign has come. A figure that is missing isn't shown; 0 is one. */
export function CampaignProgressCard({
  goalAmount,
  progressPercent,
  raisedAmount,
  supportersCount,
}: CampaignProgressCardProps) {
  const styles = useStyles();
  // Compared with undefined instead of tested for truth, because 0 has to count: a campaign with a
  // `raisedAmount` of 0 and nothing else still gets a card, with that one line in it.
  const hasGoal = goalAmount !== undefined || progressPercent !== undefined;
  const hasResult = raisedAmount !== undefined || supportersCount !== undefined;
  // Stands after the hook, since hooks must run in the same order on each render. Without it a
  // bordered box with nothing inside would be left.
  if (!hasGoal && !hasResult) return null;
  return (
    <View style={styles.card}>
      {hasGoal ? (
        <View style={styles.goal}>
          {goalAmount === undefined ? null : <Body4>هدف: {toFaNum(goalAmount)} ریال</Body4>}
          {progressPercent === undefined ? null : <ProgressBar percent={Math.max(0, Math.min(100, progressPercent))} />}
        </View>
      ) : null}
      {hasResult ? (
        <View style={styles.results}>
          {raisedAmount === undefined ? null : (
            <Result icon={<Cash size={vs(16)} color="$textColorLight" />}>
              {num2persian(raisedAmount)} ریال جمع‌آوری شده
            </Result>
          )}
          {supportersCount === undefined ? null : (
            <Result icon={<Donators size={vs(16)} color="$textColorLight" />}>
              {toFaNum(supportersCount)} تعداد مشارکت‌ها
            </Result>
          )}
        </View>
      ) : null}
    </View>
  );
}

/**
 * Trusts its caller for the range. `percent` goes unchanged into both the accessible value and the
 * width, so 40 is announced as 40 and fills 40% of the track; the clamp in `CampaignProgressCard`
 * is what keeps it between the declared 0 and 100.
 */
function ProgressBar({ percent }: { percent: number }) {
  const styles = useStyles();
  return (
    <View
      accessible
      role="progressbar"
      aria-label="پیشرفت پویش"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.track}
    >
      <View style={[styles.fill, { width: `${percent}%` }]} />
    </View>
  );
}

/**
 * Sets an icon beside its text. The text may shrink, so a long amount wraps within the row instead
 * of running out of it.
 */
function Result({ icon, children }: { icon: ReactNode; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.result}>
      {icon}
      <Body4 style={styles.resultText}>{children}</Body4>
    </View>
  );
}

/**
 * The track clips its content, which keeps the fill inside the rounded ends even when it is only a
 * few percent wide.
 */
const useStyles = createStyles((theme) => ({
  card: { gap: vs(16), padding: vs(13), borderWidth: 1, borderColor: theme.B800, borderRadius: vs(12) },
  goal: { gap: vs(4) },
  track: { height: vs(8), backgroundColor: theme.B800, borderRadius: vs(4), overflow: "hidden" },
  fill: { height: "100%", backgroundColor: theme.primary, borderRadius: vs(4) },
  results: { gap: vs(8) },
  result: { flexDirection: "row", alignItems: "center", gap: vs(4) },
  resultText: { flexShrink: 1 },
}));
