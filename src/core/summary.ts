import { normalizeHint } from "./config-rows";
import { asOptionalBoolean, asOptionalString, asString, listOf, type Read, recordOf } from "./format/records";

const labelledValue = recordOf({
  persianName: asString,
  value: asString,
  unit: asOptionalString,
  icon: asOptionalString,
  copiable: asOptionalBoolean,
});

/** A labelled value of summaries, receipts and the checkout. */
export type SummaryItem = Read<typeof labelledValue>;

export function summaryItem(value: unknown): SummaryItem | undefined {
  const item = labelledValue(value);
  return item?.persianName || item?.value ? item : undefined;
}

export const summaryItems = listOf(summaryItem);

/** What the customer reads before something is paid or ordered; for use in `recordOf`. */
export const summaryParts = {
  sections: listOf(summaryItems),
  items: summaryItems,
  hint: (value: unknown) => asOptionalString(value) ?? normalizeHint(value),
};
