import type { ReactNode } from "react";
import { Pressable, StyleSheet, View, type ViewProps } from "react-native";
import {
  holdsButtons,
  normalizeRow,
  normalizeRowParts,
  runConfigAction,
  type ConfigRowModel,
  type ConfigRowPartModel,
} from "@/core/config-rows";
import { IS_IOS } from "@/core/platform";
import { TextButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { resolveColor, useTheme } from "@/design/styles";
import { Body1, Body2, Body3, Body4, Caption, Heading1, Heading2 } from "@/design/text";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { ChipButton } from "./ChipButton";
import { OutlinedCard } from "./OutlinedCard";

/*
 * Rows that the server words and the app only draws. Some screens hand them on as they were sent, so they are
 * normalised here, whoever did it before.
 */

type Side = "label" | "value";

const textStyles = { Heading1, Heading2, Body1, Body2, Body3, Body4, Caption };

interface ConfigRowsProps extends ViewProps {
  rows?: readonly ConfigRowModel[];
  /** Between the rows; `style` is the card's. */
  gap?: number;
}

/** Rows in a card. */
export function ConfigRows({ rows, gap, style, ...props }: ConfigRowsProps) {
  return (
    <OutlinedCard {...props} style={[styles.fullWidth, style]}>
      <ConfigRowStack rows={rows} style={{ gap }} />
    </OutlinedCard>
  );
}

/** Rows under each other. */
export function ConfigRowStack({ rows, ...props }: ViewProps & { rows?: readonly ConfigRowModel[] }) {
  return <View {...props}>{Array.isArray(rows) && rows.map((row, index) => <ConfigRow key={index} row={row} />)}</View>;
}

export function ConfigRow({ row }: { row?: ConfigRowModel }) {
  const model = normalizeRow(row);
  if (!model) return null;
  const { label, value, action } = model;
  const content = (
    // An iPhone's screen reader says both sides at one stop. On Android that would be one of its own in a button.
    <View accessible={IS_IOS && !holdsButtons(model)} style={styles.row}>
      <ConfigParts parts={label} side="label" />
      <ConfigParts parts={value} style={styles.value} />
    </View>
  );
  if (!action) return content;
  // A row that holds buttons is none itself: screen readers don't find a button inside another.
  const role = holdsButtons(model) ? undefined : "button";
  return (
    <Pressable accessibilityRole={role} onPress={() => runConfigAction(action)} style={styles.fullWidth}>
      {content}
    </Pressable>
  );
}

interface ConfigPartsProps {
  parts?: readonly ConfigRowPartModel[];
  side?: Side;
  style?: ViewProps["style"];
}

/** One side of a row. */
export function ConfigParts({ parts, side = "value", style }: ConfigPartsProps) {
  const valid = normalizeRowParts(parts);
  if (valid.length === 0) return null;
  return (
    <View style={[styles.parts, style]}>
      {valid.map((part, index) => (
        <ConfigRowPart key={index} part={part} side={side} />
      ))}
    </View>
  );
}

function ConfigRowPart({ part, side }: { part: ConfigRowPartModel; side: Side }) {
  const { action } = part;
  const onPress = action && (() => runConfigAction(action));
  // Without an action a button is only a label, and the press belongs to the row.
  const buttonProps = onPress ? { onPress } : ({ role: undefined, tabIndex: -1 } as const);
  const buttonStyle = !onPress && styles.untouchable;

  switch (part.type) {
    case "text": {
      const TextStyle = part.variant ? textStyles[part.variant] : side === "label" ? Body4 : Body1;
      const color = part.color ?? (side === "label" ? "$textColorLight" : "$textColorPrimary");
      return (
        <PartFrame onPress={onPress}>
          <TextStyle color={color}>{part.text}</TextStyle>
        </PartFrame>
      );
    }
    case "textButton":
      return (
        <TextButton
          {...buttonProps}
          color={part.color}
          style={[styles.textButton, buttonStyle]}
          textStyle={styles.textButtonText}
        >
          {part.text}
        </TextButton>
      );
    case "chip":
      return (
        <ChipButton
          {...buttonProps}
          variant={part.variant}
          selected={part.selected}
          icon={part.icon && <ConfigIcon nameOrUrl={part.icon} size={16} />}
          style={buttonStyle}
        >
          {part.text}
        </ChipButton>
      );
    case "avatar":
      return (
        <PartFrame onPress={onPress}>
          <PartAvatar {...part} />
        </PartFrame>
      );
    case "icon":
      return (
        <PartFrame onPress={onPress}>
          <ConfigIcon nameOrUrl={part.icon} size={part.size} color={part.color} />
        </PartFrame>
      );
  }
}

function PartAvatar({ icon, size, color = "$B900" }: { icon: string; size: number; color?: string }) {
  const theme = useTheme();
  const circle = {
    width: vs(size),
    height: vs(size),
    borderRadius: vs(size / 2),
    backgroundColor: resolveColor(theme, color),
  };
  return (
    <View style={[styles.avatar, circle]}>
      <ConfigIcon nameOrUrl={icon} size={Math.max(size / 2, 16)} />
    </View>
  );
}

function PartFrame({ onPress, children }: { onPress?: () => void; children: ReactNode }) {
  if (!onPress) return <View style={styles.part}>{children}</View>;
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.part}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fullWidth: { width: "100%" },
  row: {
    width: "100%",
    minHeight: vs(24),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: vs(16),
  },
  parts: { flexShrink: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: vs(4) },
  // The label gives way first: a number that breaks over two lines reads as another one.
  value: { flexShrink: 0, maxWidth: "60%" },
  part: { flexShrink: 1 },
  avatar: { alignItems: "center", justifyContent: "center" },
  textButton: { height: vs(24) },
  textButtonText: { fontSize: vs(12) },
  untouchable: { pointerEvents: "none" },
});
