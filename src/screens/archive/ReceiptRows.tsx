/*
 * Draws the rows of a receipt as a striped block, each with a title and a value. `ReceiptRows`
 * lays out the block, and `Value` sets the text with its unit and, where the row allows it, a copy
 * button that is left out of the picture.
 */
import { View } from "react-native";
import type { SharedValue } from "react-native-reanimated";
import { copyToClipboard } from "@/core/service-actions";
import { IconButton } from "@/design/controls/Button";
import { DetailItem } from "@/design/frames/DetailItem";
import { setBorderRadius, vs } from "@/design/scale";
import { type Color, createStyles, directionOf, resolveColor, useTheme } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { Copy } from "@/icons/Copy";
import type { ReceiptRow } from "./api";
import { ScreenOnly } from "./picture-parts";

interface ReceiptRowsProps {
  /**
   * Missing and empty mean the same: no block is drawn.
   */
  items?: ReceiptRow[];
  /** Lies under every other row. */
  background: Color;
  /**
   * Only passed through, for hiding the copy buttons while the picture is taken.
   */
  headingOpacity?: SharedValue<number>;
}

export function ReceiptRows({ items, background, headingOpacity }: ReceiptRowsProps) {
  const styles = useStyles();
  // Stays above the early return because `useTheme` is a hook and has to run on each render. The
  // stripe goes to positions 0, 2, 4 and so on, so a single row is striped.
  const stripe = { backgroundColor: resolveColor(useTheme(), background) };
  if (!items?.length) return null;
  return (
    <View style={styles.block}>
      {items.map((item, at) => (
        <DetailItem
          key={at}
          title={item.persianName}
          value={<Value {...item} headingOpacity={headingOpacity} />}
          accessible={!item.copiable}
          style={[styles.row, at % 2 === 0 && stripe]}
        />
      ))}
    </View>
  );
}

/**
 * The copy button leaves out white space and hyphens: "1234-5678 90" is shown as it is but copied
 * as "1234567890". A row with this button isn't `accessible` as a whole, since that would merge it
 * into one element and keep screen readers from reaching the button.
 */
function Value({
  value,
  unit,
  persianName,
  copiable,
  headingOpacity,
}: ReceiptRow & Pick<ReceiptRowsProps, "headingOpacity">) {
  const styles = useStyles();
  // The direction is judged from value and unit together, as they form one line of text; a missing
  // unit counts as empty.
  const text = (
    <Body1 style={[styles.value, directionOf(value + (unit ?? ""))]}>
      {value}
      {unit ? <Body4 color="$textColorLight"> {unit}</Body4> : null}
    </Body1>
  );
  if (!copiable) return text;
  return (
    <View style={styles.copiable}>
      {text}
      <ScreenOnly headingOpacity={headingOpacity}>
        <IconButton
          aria-label={`کپی ${persianName}`}
          hitSlop={vs(8)}
          onPress={() => void copyToClipboard(value.replace(/[\s-]/g, ""))}
          style={styles.copy}
        >
          <Copy color="$primary" />
        </IconButton>
      </ScreenOnly>
    </View>
  );
}

/**
 * The rows have square corners and the block clips them, so only the outer corners of the whole
 * block look round.
 */
const useStyles = createStyles(() => ({
  block: { borderRadius: vs(12), overflow: "hidden" },
  row: { paddingVertical: vs(10), paddingHorizontal: vs(12), ...setBorderRadius(0) },
  // One long word may be all that there is; the button beside it keeps its room.
  value: { flexShrink: 1, minWidth: 0 },
  copiable: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: vs(8) },
  copy: { width: vs(24), height: vs(24) },
}));
