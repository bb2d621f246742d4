import type { BillInquiryResult, BillTerm } from "./api";

export const getPayableTerms = (terms: BillTerm[] = []) => terms.filter(({ payable }) => payable);
export const hasMultipleTerms = (terms: BillTerm[] = []) => terms.length > 1;

/** The first term that can be paid, or else the first one. */
export const getDefaultTermIndex = (terms: BillTerm[] = []) =>
  Math.max(
    0,
    terms.findIndex(({ payable }) => payable),
  );

/** One term that can be paid leaves nothing to choose. */
export function canAutoRedirectToPayment({ terms = [] }: BillInquiryResult): boolean {
  const [term] = terms;
  return terms.length === 1 && Boolean(term?.payable && term.trackingId);
}
