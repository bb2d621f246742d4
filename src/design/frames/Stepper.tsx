/*
 * Draws progress through a list of steps as a column, a row, or a compact row that opens the
 * column in a bottom sheet. Both layouts turn a step's index into a state with `stateOf`, and
 * `Marker` picks the icon and spoken name from that. `active` counts from 1 but indexes count from
 * 0, hence the `index + 1` in the comparisons. The measures at the end keep lines, markers and
 * descriptions aligned.
 */
import { Fragment, useRef, type ComponentRef } from "react";
import { Pressable, View, type ViewProps } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body1, Body2, Body3, Body4 } from "@/design/text";
import { CheckCircle } from "@/icons/CheckCircle";
import { plainIcon } from "@/icons/icon";
import { Circle, Svg, type SvgProps } from "@/icons/svg";
import { CommonBottomSheet } from "./CommonBottomSheet";

interface StepperStep {
  title?: string;
  /** Shown under the active step. */
  desc?: string;
}

interface StepperProps extends ViewProps {
  /** Counted from 1; one more than there are steps means that all are done. */
  active?: number;
  /** Ticks the steps before the active one. */
  hasVerify?: boolean;
  onPress?: () => void;
}

/**
 * Has the same radius as the inner circle of `ActiveDot`, so the centre keeps its size when a step
 * becomes active.
 */
const Dot = plainIcon((color) => <Circle cx={12} cy={12} r={4} fill={color} />, {
  defaultColor: (theme) => theme.B400,
});

interface ActiveDotProps extends SvgProps {
  innerColor?: string;
  outerColor?: string;
  color?: string;
  size?: number;
}

/**
 * `innerColor` and `outerColor` win over `color`, which wins over the theme. Only the default size
 * is scaled; a given one is used as it is.
 */
export function ActiveDot({ innerColor, outerColor, color, size = vs(24), ...root }: ActiveDotProps) {
  const { B400 } = useTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" {...root}>
      <Circle cx={12} cy={12} r={9.5} stroke={outerColor ?? color ?? B400} />
      <Circle cx={12} cy={12} r={4} fill={innerColor ?? color ?? B400} />
    </Svg>
  );
}

/**
 * The keys also make up the `StepState` type, so a new state can't be added without a name for
 * screen readers.
 */
const stateNames = { done: "انجام شده", active: "مرحله فعلی", coming: "پیش رو" };
type StepState = keyof typeof stateNames;

/**
 * With `active` 3 and `hasVerify`, indexes 0 and 1 are done, 2 is active and 3 is coming. Without
 * `hasVerify` the passed steps count as coming too. An `active` of 0 matches no index, so every
 * step is coming.
 */
function stateOf(index: number, { active = 0, hasVerify }: StepperProps): StepState {
  if (active === index + 1) return "active";
  return hasVerify && active > index + 1 ? "done" : "coming";
}

/** It says how far a step is, if there is a title to say it of and somebody goes through the list. */
function Marker({ state, isNamed }: { state: StepState; isNamed: boolean }) {
  const theme = useTheme();
  // Spreading `false` adds nothing, so an unnamed marker gets neither role nor label.
  return (
    <View {...(isNamed && { role: "img", "aria-label": stateNames[state] })}>
      {state === "done" ? (
        <CheckCircle innerColor={theme.success} outerColor={theme.successLight} />
      ) : state === "active" ? (
        <ActiveDot innerColor={theme.B700} outerColor={theme.B400} />
      ) : (
        <Dot color={theme.B900} />
      )}
    </View>
  );
}

/**
 * `onPress` is taken out of the other props, so that the plain `View` is never handed one.
 */
function Frame({ onPress, ...props }: ViewProps & Pick<StepperProps, "onPress">) {
  return onPress ? <Pressable accessibilityRole="button" {...props} onPress={onPress} /> : <View {...props} />;
}

interface YStepperProps extends StepperProps {
  /** A number stands for as many steps without a title. */
  steps: readonly StepperStep[] | number;
}

/** Steps under each other, with the description of the active one. */
export function YStepper({ steps, active, hasVerify, style, ...props }: YStepperProps) {
  const styles = useStyles();
  // The empty objects have no title, so these steps are not grouped for screen readers and their
  // markers stay unnamed.
  const list: readonly StepperStep[] = typeof steps === "number" ? Array.from({ length: steps }, () => ({})) : steps;
  return (
    <Frame {...props} style={[styles.column, style]}>
      {list.map(({ title, desc }, index) => {
        const state = stateOf(index, { active, hasVerify });
        const Title = state === "active" ? Body1 : Body2;
        // The line below a step also holds its description. With `active` 3, the lines of the
        // first two steps are coloured, with or without `hasVerify`. `noLine` stands last to win
        // over `passedLine`: the last step keeps the space but hides the line.
        return (
          <Fragment key={index}>
            <View accessible={Boolean(title)} style={styles.columnStep}>
              <Marker state={state} isNamed={Boolean(title && active)} />
              <Title style={styles.columnTitle}>{title}</Title>
            </View>
            <View
              style={[
                styles.columnLine,
                index + 1 < (active ?? 0) && styles.passedLine,
                index === list.length - 1 && styles.noLine,
              ]}
            >
              {state === "active" && desc ? <Body4 color="$textColorLight">{desc}</Body4> : null}
            </View>
          </Fragment>
        );
      })}
    </Frame>
  );
}

interface XStepperProps extends StepperProps {
  /** Short labels, or the number of steps without one. */
  steps: readonly string[] | number;
}

/** Steps beside each other. */
export function XStepper({ steps, active, hasVerify, style, ...props }: XStepperProps) {
  const styles = useStyles();
  // An empty label is falsy, so only the marker is drawn.
  const labels: readonly string[] = typeof steps === "number" ? Array.from({ length: steps }, () => "") : steps;
  return (
    <Frame {...props} style={[styles.row, style]}>
      {labels.map((label, index) => {
        const state = stateOf(index, { active, hasVerify });
        const Label = state === "active" ? Body3 : Body4;
        // Each step but the first brings the line before it, so four steps have three lines.
        return (
          <Fragment key={index}>
            {index > 0 && <View style={styles.rowLine} />}
            <View accessible={Boolean(label)} style={styles.rowStep}>
              <Marker state={state} isNamed={Boolean(label && active)} />
              {label ? (
                <Label disabled={state === "done"} style={styles.rowLabel}>
                  {label}
                </Label>
              ) : null}
            </View>
          </Fragment>
        );
      })}
    </Frame>
  );
}

interface XStepperBottomSheetProps {
  steps: readonly StepperStep[];
  active?: number;
  direction?: "horizontal" | "vertical";
  /** `stack` is for the stepper that stands in the page. */
  slots?: { stack?: Omit<StepperProps, "active" | "hasVerify"> };
}

/** A stepper that fits a header: a press on it opens the whole list. */
export function XStepperBottomSheet({ steps, active = 0, direction = "horizontal", slots }: XStepperBottomSheetProps) {
  const sheet = useRef<ComponentRef<typeof CommonBottomSheet>>(null);
  // The whole list already stands in the page here, so no sheet is needed. The return has to stay
  // below `useRef`, since hooks must run in every render.
  if (direction === "vertical") return <YStepper {...slots?.stack} steps={steps} active={active} hasVerify />;
  // With four steps, an `active` of 2 reads as 2 of 4, and 5 as all done.
  const progress = active > steps.length ? "همه انجام شده" : `${toFaNum(active)} از ${toFaNum(steps.length)}`;
  // The row gets only a count and shows no titles, so its label tells the progress. `slots.stack`
  // is spread last: an `onPress` in it replaces the one that opens the sheet.
  return (
    <>
      <XStepper
        aria-label={`${SHEET_TITLE}، ${progress}`}
        steps={steps.length}
        active={active}
        hasVerify
        onPress={() => sheet.current?.present()}
        {...slots?.stack}
      />
      <CommonBottomSheet ref={sheet} title={SHEET_TITLE}>
        <YStepper steps={steps} active={active} hasVerify />
      </CommonBottomSheet>
    </>
  );
}

const SHEET_TITLE = "مراحل";
const MARKER = vs(24);
/**
 * Where the titles start, so the 16 must match the `marginStart` of `columnTitle`. Unscaled,
 * `columnLine` has a margin of 11.5, a border of 1 and a padding of 40 - 12.5 = 27.5. Together
 * that is 40, which puts the description right under the title and the line under the marker's
 * middle.
 */
const TITLE_INSET = MARKER + vs(16);
const LINE = vs(1);

const useStyles = createStyles((theme) => ({
  column: { paddingStart: vs(8) },
  columnStep: { minHeight: vs(40), flexDirection: "row", alignItems: "center" },
  columnTitle: { flex: 1, paddingVertical: vs(8), marginStart: vs(16) },
  columnLine: {
    minHeight: vs(12),
    marginStart: (MARKER - LINE) / 2,
    paddingStart: TITLE_INSET - (MARKER + LINE) / 2,
    borderStartWidth: LINE,
    borderColor: theme.B900,
  },
  passedLine: { borderColor: theme.successLight },
  noLine: { borderColor: "transparent" },
  row: { flexDirection: "row", justifyContent: "space-between", paddingVertical: vs(8) },
  rowStep: { alignItems: "center" },
  rowLabel: { marginTop: vs(16), textAlign: "center" },
  rowLine: { flex: 1, height: LINE, marginTop: (MARKER - LINE) / 2, backgroundColor: theme.B900 },
}));
