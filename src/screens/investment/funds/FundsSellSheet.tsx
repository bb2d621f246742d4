/*
 * Shows the quote for a sale in a bottom sheet: the deposit that gets the money and the payout
 * dates to choose from. The chosen id is kept by the sheet, handed down to the list that marks it
 * and sets it, and passed to onConfirm by the footer's button. While the confirmation is pending,
 * the list is locked and the button shows that it is loading, so the choice stays what was sent.
 */
import { type Ref, useState } from "react";
import { Pressable, View } from "react-native";
import { PrimaryButton } from "@/design/controls/Button";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { HintAlert } from "@/design/frames/Alert";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { ConfigRows, ConfigRowStack } from "@/design/frames/ConfigRows";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import type { FundsRedemptionQuote } from "@/screens/investment/api";

interface FundsSellSheetProps {
  ref: Ref<CommonBottomSheetRef>;
  /**
   * Undefined until a quote has arrived. The sheet then has only its title and footer, and nothing
   * in it can set a choice.
   */
  data: FundsRedemptionQuote | undefined;
  isConfirmPending: boolean;
  /** Gets the id of the chosen date. */
  onConfirm: (id: string) => void;
  onClose: () => void;
}

/** Where the money of a sale goes, and a choice of when. */
export function FundsSellSheet({ ref, data, isConfirmPending, onConfirm, onClose }: FundsSellSheetProps) {
  // Kept here and not in Quote, because the footer's button needs it too. New data doesn't clear
  // it; closing the sheet does.
  const [chosen, setChosen] = useState<string>();
  return (
    <CommonBottomSheet
      ref={ref}
      title="تأیید فروش"
      enabledContentSize
      onClose={() => {
        // Without this, an id picked from one quote would still be set when the sheet opens with
        // the next, and the button would be enabled before any date was pressed.
        setChosen(undefined);
        onClose();
      }}
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <PrimaryButton
            disabled={chosen === undefined}
            isLoading={isConfirmPending}
            onPress={() => chosen !== undefined && onConfirm(chosen)}
            style={{ width: "100%" }}
          >
            تایید و فروش
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      {data ? <Quote {...data} chosen={chosen} onChoose={setChosen} isLocked={isConfirmPending} /> : null}
    </CommonBottomSheet>
  );
}

interface QuoteProps extends FundsRedemptionQuote {
  chosen: string | undefined;
  onChoose: (id: string) => void;
  isLocked: boolean;
}

/**
 * A quote without dates counts as an empty list, so the group stays empty and the sale can't be
 * confirmed.
 */
function Quote({ bankName, depositNumber, dateAndPrices = [], info, hint, chosen, onChoose, isLocked }: QuoteProps) {
  const styles = useStyles();
  return (
    <LockedWhile busy={isLocked} style={styles.content}>
      <Body1 color="$textColorLight">واریز به</Body1>
      <View style={styles.target}>
        <Body4>{bankName || "تیکسابانک"}</Body4>
        <Body1 style={styles.number}>{depositNumber}</Body1>
      </View>
      <Body1 color="$textColorLight">تاریخ واریزی</Body1>
      <View role="radiogroup" aria-label="تاریخ واریزی" style={styles.content}>
        {dateAndPrices.map(({ id, rows }) => (
          <Pressable
            key={id}
            role="radio"
            aria-checked={id === chosen}
            onPress={() => onChoose(id)}
            style={styles.option}
          >
            <Radiobutton checked={id === chosen} />
            <ConfigRowStack rows={rows} style={styles.rows} />
          </Pressable>
        ))}
      </View>
      {info.length > 0 ? <ConfigRows rows={info} style={styles.info} /> : null}
      <HintAlert hint={hint} />
    </LockedWhile>
  );
}

/**
 * The deposit number is written left to right amid the Persian text. The rows take the width that
 * the radio button leaves.
 */
const useStyles = createStyles((theme) => ({
  content: { gap: vs(16) },
  target: { paddingHorizontal: vs(20), paddingVertical: vs(16), borderRadius: 8, backgroundColor: theme.B900 },
  number: { writingDirection: "ltr", alignSelf: "flex-start" },
  option: {
    flexDirection: "row",
    alignItems: "center",
    gap: vs(16),
    padding: vs(16),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: theme.B700,
  },
  rows: { flex: 1 },
  info: { borderRadius: 8 },
}));
