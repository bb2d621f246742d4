/*
 * Finds out who stands behind a typed number and which ledger holding gets the money. Cards, IBANs
 * and accounts are first looked up among the bank's own customers and then placed at another bank
 * by their number; wallets have a lookup of their own. Failures are thrown as refusals, which the
 * inquiry alone turns into an answer without owners.
 */
import type { IdentifierInquiryResult } from "@/screens/info/api";
import { resolveLocalBankName } from "@/screens/smart-transfer/banks";
import type { Bank } from "./bank";
import type { Customer } from "./customers";
import { Refusal } from "./http";
import { OUTSIDE } from "./ledger";

export type DestinationKind = "card" | "iban" | "account" | "phone";

export interface Destination {
  kind: DestinationKind;
  identifier: string;
  ownerName: string;
  bankName: string;
  /** The holding that receives the money; `OUTSIDE` at another bank. */
  holding: string;
}

const OUR_NAME = "بانک کلواز";
const strangers = ["مریم صادقی", "حسین محمدی", "زهرا کاظمی", "علی نوری", "الهام جعفری"];

/** Whether the two check digits fit the rest (ISO 7064, mod 97-10). */
const isIban = (text: string) =>
  /^IR\d{24}$/.test(text) && BigInt(`${text.slice(4)}1827${text.slice(2, 4)}`) % 97n === 1n;

/**
 * The order matters: 16 digits would also pass as an account, so cards are tested first. An IBAN
 * with wrong check digits ends as undefined, because its letters don't fit the account pattern.
 */
const kindOf = (identifier: string): DestinationKind | undefined => {
  if (/^\d{16}$/.test(identifier)) return "card";
  if (isIban(identifier)) return "iban";
  return /^[\d-]{5,20}$/.test(identifier) ? "account" : undefined;
};
const nameOf = ({ profile: { details } }: Customer) => `${details.firstName} ${details.lastName}`;

/** Whose card, IBAN or account a number is: one of our customers', or one at another bank. */
export function findDestination(bank: Bank, typed: string): Destination {
  const identifier = typed.replaceAll(/\s/g, "").toUpperCase();
  const kind = kindOf(identifier);
  if (!kind) throw new Refusal("مقصد معتبر نیست.", 400, "INVALID_DESTINATION");

  // Only accounts are compared without dashes, on both sides, so 0108-334455-2 and 01083344552 are
  // the same one.
  const account = identifier.replaceAll("-", "");
  const customer = bank.customers.find(
    (one) =>
      one.pan === identifier || one.ibanNumber === identifier || one.depositNumber.replaceAll("-", "") === account,
  );
  if (customer) {
    return { kind, identifier, ownerName: nameOf(customer), bankName: OUR_NAME, holding: customer.depositNumber };
  }
  // An account number isn't used to tell which other bank it belongs to, so one that no customer
  // here has ends as not found.
  const bankName = kind === "account" ? undefined : resolveLocalBankName(identifier);
  if (!bankName) throw new Refusal("مقصدی با این شماره پیدا نشد.", 404, "DESTINATION_NOT_FOUND");
  // The last digit picks the name, so a number has the same owner each time: 8 % 5 = 3 gives the
  // fourth name.
  const ownerName = strangers[Number(identifier.at(-1)) % strangers.length] ?? "";
  return { kind, identifier, ownerName, bankName, holding: OUTSIDE };
}

/** The wallet of the customer with this mobile number or national code. */
export function findWallet(bank: Bank, typed: string): Destination {
  // The text is compared as it was typed, without removing spaces as findDestination does.
  const customer = bank.customers.find((one) => one.phone === typed || one.nationalId === typed);
  const wallet = customer?.wallets.find(({ type }) => type === "ORDINARY");
  if (!customer || !wallet) throw new Refusal("کیف پولی با این شماره پیدا نشد.", 404, "DESTINATION_NOT_FOUND");
  return { kind: "phone", identifier: typed, ownerName: nameOf(customer), bankName: wallet.title, holding: wallet.id };
}

export const bankInfoOf = (bankName: string) => ({
  persianName: bankName,
  bankIconUrl: `/icons/banks/${encodeURIComponent(bankName)}`,
});

/** Without an owner when there is nobody with this number. */
export function inquire(bank: Bank, typed: string): IdentifierInquiryResult {
  try {
    const { ownerName, bankName } = findDestination(bank, typed);
    return { owners: [ownerName], bankInfo: bankInfoOf(bankName) };
  } catch (error) {
    // A malformed number and an unknown one both end here. Other errors are passed on, so that a
    // fault doesn't look like a number without an owner.
    if (error instanceof Refusal) return { owners: [] };
    throw error;
  }
}
