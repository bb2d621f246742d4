/*
 * Shows an amount with its unit, alone or in a titled row; where `toFaNum` gives an empty result,
 * a word for "unknown" stands without a unit.
 */
import { toFaNum } from "@/core/format/numbers";
import { DetailItem, DetailValue } from "@/design/frames/DetailItem";

interface AmountProps {
  /** Rials. One that isn't known is no zero. */
  amount: string | number | undefined;
}

export function Amount({ amount }: AmountProps) {
  const value = toFaNum(amount);
  return <DetailValue value={value || "نامشخص"} unit={value && "ریال"} />;
}

export const AmountRow = ({ title, amount }: AmountProps & { title: string }) => (
  <DetailItem title={title} value={<Amount amount={amount} />} />
);
