/*
 * Shows the agreed terms in a card and the pledged collaterals in a sheet. The collateral row in
 * the card is the link between them: pressing it opens the sheet through its ref.
 */
import { useRef } from "react";
import { ConfigRow, ConfigRows } from "@/design/frames/ConfigRows";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { CreditCollateralSummaryRow } from "./CreditCollateralSummaryRow";
import { CreditInfoSheet, type CreditInfoSheetRef } from "./CreditInfoSheet";
import type { CreditLoan } from "./repayment-api";

/** What was agreed, and what is pledged for it. */
export function LoanTerms({ loan: { rows, collateralRow, collaterals } }: { loan: CreditLoan }) {
  const styles = useStyles();
  const sheet = useRef<CreditInfoSheetRef>(null);
  // Decides both whether the row can be pressed and whether the sheet is mounted, so there is no
  // press without a sheet to open.
  const hasCollaterals = collaterals.length > 0;
  // The collateral row goes in second place: rows A, B, C appear as A, collateral, B, C. With no
  // rows first is undefined, and the card is shown only if there is a collateral row.
  const [first, ...others] = rows;
  return (
    <>
      {first || collateralRow ? (
        <OutlinedCard style={styles.card}>
          <ConfigRow row={first} />
          <CreditCollateralSummaryRow
            row={collateralRow}
            onPress={hasCollaterals ? () => sheet.current?.open() : undefined}
          />
          {others.map((row, at) => (
            <ConfigRow key={at} row={row} />
          ))}
        </OutlinedCard>
      ) : null}
      {hasCollaterals ? (
        <CreditInfoSheet ref={sheet} title="جزئیات وثیقه">
          <ConfigRows rows={collaterals} gap={vs(8)} style={styles.collaterals} />
        </CreditInfoSheet>
      ) : null}
    </>
  );
}

const useStyles = createStyles((theme) => ({
  card: { gap: vs(8) },
  collaterals: { borderWidth: 0, borderRadius: vs(8), backgroundColor: theme.B900 },
}));
