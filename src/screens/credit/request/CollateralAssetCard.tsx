/*
 * Draws one asset that can be pledged: a checkbox with its title, rate and available balance and,
 * once ticked, a field for the amount and a button that takes the whole balance. The card holds no
 * amount of its own. Text, problem and value come in through the entry, and changes go back
 * through the entry's callbacks to the editing state, which then renders the card anew.
 */
import { View } from "react-native";
import { TextButton } from "@/design/controls/Button";
import { Checkbox } from "@/design/controls/Checkbox";
import { Input } from "@/design/controls/Input";
import { Badge } from "@/design/frames/Badge";
import { ConfigParts, ConfigRow } from "@/design/frames/ConfigRows";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1 } from "@/design/text";
import type { CreditCollateralAsset } from "@/screens/credit/request-api";
import { type CollateralProblem, normalizeDecimalInput } from "@/screens/credit/rules";
import type { useCollateralEditing } from "./useCollateralEditing";

/**
 * Typed as a Record over CollateralProblem, so a new kind of problem won't compile until it has a
 * text here.
 */
const messages: Record<CollateralProblem, string> = {
  required: "میزان وثیقه را وارد کنید",
  exceeds: "میزان وثیقه بیشتر از موجودی در دسترس است",
  step: "میزان وثیقه معتبر نیست",
};

interface CollateralAssetCardProps {
  asset: CreditCollateralAsset;
  /**
   * Derived from the hook's own return type, so the card follows whatever entryOf returns. The
   * import is type-only and adds no dependency at run time.
   */
  entry: ReturnType<ReturnType<typeof useCollateralEditing>["entryOf"]>;
}

/**
 * The checkbox gets its tick only as a starting value, so the parent has to mount the card under a
 * new key whenever another editing begins. A problem takes the place of the value line: its
 * message stands under the field, and the value or its loader comes back once the text is valid.
 */
export function CollateralAssetCard({ asset, entry }: CollateralAssetCardProps) {
  const styles = useStyles();
  const { id, title, conversionRate, available, unitPrice, inputLabel, step } = asset;
  // Compared with undefined rather than tested for truth: a freshly ticked asset has the text "",
  // which would otherwise count as unticked and hide the field that was just opened.
  const isTicked = entry.text !== undefined;
  return (
    <OutlinedCard style={[styles.card, isTicked && styles.ticked]}>
      <View style={styles.head}>
        <Checkbox aria-label={title} defaultChecked={isTicked} onChange={entry.tick} />
        <View style={styles.description}>
          <View style={styles.titleLine}>
            {title ? <Body1 style={styles.title}>{title}</Body1> : null}
            {conversionRate ? <Badge title={conversionRate} /> : null}
          </View>
          <ConfigRow row={available} />
        </View>
      </View>
      {isTicked ? (
        <>
          <View style={styles.separator} />
          {unitPrice ? (
            <View style={styles.price}>
              <ConfigRow row={unitPrice} />
            </View>
          ) : null}
          <View>
            <Input
              name={`collateral-${id}`}
              label={inputLabel}
              value={entry.text}
              enableLtr
              keyboardType="decimal-pad"
              error={Boolean(entry.problem)}
              helperText={entry.problem && messages[entry.problem]}
              normalizeText={(text) => normalizeDecimalInput(text, step)}
              onChange={({ target }) => entry.type(target.value)}
              onClear={() => entry.type("")}
            />
            {entry.problem ? null : (
              <View style={styles.message}>
                {entry.isValuing ? <AnimatedLoader mode="dark" size={5} /> : <ConfigParts parts={entry.value} />}
              </View>
            )}
          </View>
          <TextButton aria-label={`انتخاب کل موجودی ${title}`} onPress={entry.takeAll} style={styles.all}>
            انتخاب کل موجودی
          </TextButton>
        </>
      ) : null}
    </OutlinedCard>
  );
}

const useStyles = createStyles((theme) => ({
  card: { gap: vs(12) },
  ticked: { borderColor: theme.B600 },
  head: { flexDirection: "row", alignItems: "flex-start", gap: vs(12) },
  description: { flex: 1, gap: vs(4) },
  titleLine: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  title: { flexShrink: 1 },
  separator: { height: 1, backgroundColor: theme.B800 },
  price: { padding: vs(12), borderRadius: vs(8), backgroundColor: theme.B900 },
  // At least as high as a message of the field, so that the card seldom jumps.
  message: { minHeight: vs(24), flexDirection: "row", alignItems: "flex-end", paddingStart: vs(16) },
  all: { alignSelf: "center" },
}));
