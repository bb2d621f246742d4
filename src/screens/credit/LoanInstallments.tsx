/*
 * Splits the installments of one loan into paid and upcoming, and shows those of the chosen tab in
 * a card. The parent holds the tab, so this component just filters and draws. Each installment is
 * then a plain block or a button, depending on whether it has an action.
 */
import { Pressable, View } from "react-native";
import { runConfigAction } from "@/core/config-rows";
import { ConfigParts, ConfigRow } from "@/design/frames/ConfigRows";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { CreditTabs } from "./CreditTabs";
import type { CreditRepayment } from "./repayment-api";
import { isCreditInstallmentPaid } from "./rules";

/**
 * The const assertion keeps the values as literals, from which the tab type below is derived.
 * Without it that type would be any string.
 */
const tabs = [
  { value: "paid", title: "اقساط پرداخت‌شده" },
  { value: "upcoming", title: "اقساط پیش رو" },
] as const;

export type LoanInstallmentsTab = (typeof tabs)[number]["value"];

interface LoanInstallmentsProps {
  installments: CreditRepayment[];
  tab: LoanInstallmentsTab;
  onTabChange: (tab: LoanInstallmentsTab) => void;
}

/** The installments of one loan, paid ones apart. */
export function LoanInstallments({ installments, tab, onTabChange }: LoanInstallmentsProps) {
  const styles = useStyles();
  // A loan without installments gets no card at all, whereas an empty tab keeps the card and its
  // tabs, so that the customer can switch to the other one.
  if (installments.length === 0) return null;

  // Keeps an installment when both sides agree. A paid one gives true, which equals true on the
  // paid tab and differs from false on the upcoming one. So each installment is under exactly one
  // tab.
  const shown = installments.filter(({ status }) => isCreditInstallmentPaid(status) === (tab === "paid"));
  return (
    <OutlinedCard style={styles.card}>
      <CreditTabs value={tab} onValueChange={onTabChange} items={tabs} />
      {shown.map((installment, at) => (
        <View key={installment.id} style={at > 0 && styles.divided}>
          <Installment installment={installment} />
        </View>
      ))}
      {shown.length === 0 ? (
        <Body4 color="$textColorLight" style={styles.empty}>
          قسطی برای نمایش وجود ندارد.
        </Body4>
      ) : null}
    </OutlinedCard>
  );
}

/**
 * Status comes first, then title and amount on one line, then the due date. Missing title or date
 * leaves no empty text behind.
 */
function Installment({ installment }: { installment: CreditRepayment }) {
  const styles = useStyles();
  const { action, statusRow, installmentTitle, amount, dueDate } = installment;
  const content = (
    <>
      <ConfigRow row={statusRow} />
      <View style={styles.line}>
        {installmentTitle ? <Body1 style={styles.title}>{installmentTitle}</Body1> : null}
        <ConfigParts parts={amount} />
      </View>
      {dueDate ? <Body4>{dueDate}</Body4> : null}
    </>
  );
  // The same content goes into either frame with the same style, so rows with and without an
  // action line up.
  if (!action) return <View style={styles.installment}>{content}</View>;
  return (
    <Pressable role="button" onPress={() => runConfigAction(action)} style={styles.installment}>
      {content}
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  card: { paddingTop: 0, paddingBottom: vs(8), borderRadius: vs(8) },
  divided: { borderTopWidth: 1, borderTopColor: theme.B800 },
  installment: { paddingVertical: vs(12) },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: vs(8) },
  // The amount keeps its line, however long the title is.
  title: { flex: 1 },
  empty: { textAlign: "center", paddingVertical: vs(16) },
}));
