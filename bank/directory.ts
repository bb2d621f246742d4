import type { IdentifierInquiryResult } from "@/screens/info/api";
import type { Bank } from "./bank";
import { Refusal } from "./http";
import { OUTSIDE } from "./ledger";

export type DestinationKind = "card" | "iban" | "account";

export interface Destination {
  kind: DestinationKind;
  identifier: string;
  ownerName: string;
  bankName: string;
  /** The holding that receives the money; `OUTSIDE` at another bank. */
  holding: string;
}

const otherBanks: [start: string, name: string][] = [
  ["603799", "بانک ملی"],
  ["610433", "بانک ملت"],
  ["621986", "بانک سامان"],
  ["622106", "بانک پارسیان"],
  ["IR017", "بانک ملی"],
  ["IR012", "بانک ملت"],
  ["IR056", "بانک سامان"],
];

const kindOf = (identifier: string): DestinationKind | undefined => {
  if (/^\d{16}$/.test(identifier)) return "card";
  if (/^IR\d{24}$/i.test(identifier)) return "iban";
  return /^[\d-]{5,20}$/.test(identifier) ? "account" : undefined;
};

/** Whose destination an identifier names: one of our customers', or one at another bank. */
export function findDestination(bank: Bank, typed: string): Destination {
  const identifier = typed.replaceAll(/\s/g, "").toUpperCase();
  const kind = kindOf(identifier);
  if (!kind) throw new Refusal("مقصد معتبر نیست.", 400, "INVALID_DESTINATION");

  const account = identifier.replaceAll("-", "");
  const customer = bank.customers.find(
    (one) => one.pan === identifier || one.ibanNumber === identifier || one.depositNumber.replaceAll("-", "") === account,
  );
  if (customer) {
    const { firstName, lastName } = customer.profile.details;
    const ownerName = `${firstName} ${lastName}`;
    return { kind, identifier, ownerName, bankName: "بانک کلواز", holding: customer.depositNumber };
  }
  // The bank's number stands behind the check digits of an IBAN.
  const start = kind === "iban" ? `IR${identifier.slice(4, 7)}` : identifier;
  const bankName = otherBanks.find(([prefix]) => start.startsWith(prefix))?.[1];
  if (!bankName) throw new Refusal("مقصدی با این شماره پیدا نشد.", 404, "DESTINATION_NOT_FOUND");
  return { kind, identifier, ownerName: "مریم صادقی", bankName, holding: OUTSIDE };
}

export const inquiryOf = ({ ownerName, bankName }: Destination, origin: string): IdentifierInquiryResult => ({
  owners: [ownerName],
  bankInfo: { persianName: bankName, bankName, bankIconUrl: `${origin}/icons/banks/${encodeURIComponent(bankName)}` },
});
