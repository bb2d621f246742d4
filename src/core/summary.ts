import { normalizeHint } from "./config-rows";
import { asOptionalString, asString, listOf, type Read, recordOf } from "./format/records";

/** One line of a summary or a receipt, worded by the server. */
export const summaryItem = recordOf({ persianName: asString, value: asString, unit: asOptionalString });
export type SummaryItem = Read<typeof summaryItem>;

export const summaryItems = listOf(summaryItem);
export const summarySections = listOf(summaryItems);

/** A hint may come as a plain text. */
export const summaryHint = (value: unknown) => asOptionalString(value) ?? normalizeHint(value);
