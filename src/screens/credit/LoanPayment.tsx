/*
 * Offers the ways to pay a loan back and starts the payment for the chosen one. The choice is held
 * by the parent and checked here against what the loan allows now. It then decides both the rows
 * shown and the request: settling sends the loan's id, paying an installment sends the
 * installment's id.
 */
import { StyleSheet, View } from "react-native";
import { PrimaryButton } from "@/design/controls/Button";
import { ChipButton } from "@/design/frames/ChipButton";
import { ConfigRowStack } from "@/design/frames/ConfigRows";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import type { CreditLoan } from "./repayment-api";
import { useStartCreditPayment } from "./repayment-queries";

interface LoanPaymentProps {
  loan: CreditLoan;
  wantsToSettle: boolean;
  onChoose: (wantsToSettle: boolean) => void;
}

/** Pays the next installment, or all that is left. */
export function LoanPayment({ loan, wantsToSettle, onChoose }: LoanPaymentProps) {
  const { id, canPay, canSettle, nextInstallment, settlementRows } = loan;
  const { startPayment, isPending } = useStartCreditPayment();
  // Stays below the hook, as React needs the same hooks on each render. The card is dropped if
  // paying isn't allowed, or if there is neither an installment nor a settlement to pay.
  if (!canPay || !(nextInstallment || canSettle)) return null;

  // A choice to settle counts only while the loan allows it. If canSettle turns false, the card
  // falls back to the installment, though wantsToSettle is still true.
  const settles = wantsToSettle && canSettle;
  const payButton = { isLoading: isPending, children: "پرداخت", style: styles.button };
  // With canSettle but no next installment, and settling not chosen yet, the card holds just the
  // two chips. Rows and button follow once the customer picks settlement.
  return (
    <OutlinedCard style={styles.card}>
      <LockedWhile busy={isPending}>
        <View role="radiogroup" aria-label="نوع پرداخت" style={styles.modes}>
          <ChipButton role="radio" selected={!settles} onPress={() => onChoose(false)}>
            پرداخت قسط
          </ChipButton>
          {canSettle ? (
            <ChipButton role="radio" selected={settles} onPress={() => onChoose(true)}>
              تسویه
            </ChipButton>
          ) : null}
        </View>
      </LockedWhile>
      {settles ? (
        <>
          <ConfigRowStack rows={settlementRows} style={styles.rows} />
          <PrimaryButton {...payButton} onPress={() => startPayment({ creditId: id, settle: true })} />
        </>
      ) : nextInstallment ? (
        <>
          <ConfigRowStack rows={nextInstallment.rows} style={styles.rows} />
          <PrimaryButton
            {...payButton}
            disabled={!nextInstallment.selectable}
            onPress={() => startPayment({ installmentIds: [nextInstallment.id] })}
          />
        </>
      ) : null}
    </OutlinedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: vs(16) },
  modes: { flexDirection: "row", gap: vs(8) },
  rows: { gap: vs(8) },
  button: { width: "100%" },
});
