/*
 * Registers three GET routes that turn one number of an account into its other numbers. Each
 * passes the typed number to findDestination; for our own accounts the customer whose
 * depositNumber equals the holding found there supplies the IBAN and account number. The deposit
 * and IBAN routes refuse whatever doesn't belong to a customer, while the card route still answers
 * with the owner and the bank. Nothing is stored between requests.
 */
import type * as api from "@/screens/conversion/api";
import type { Bank } from "../bank";
import { findDestination, type Destination } from "../directory";
import { Refusal, type Router } from "../http";
import { OUTSIDE } from "../ledger";

const CONVERSION = "/gw/v1/conversion";

/** The numbers of one account: by card, by IBAN and by account number. */
export function conversion(router: Router, bank: Bank) {
  const owner = ({ ownerName }: Destination) => ({ persianName: "صاحب حساب", value: ownerName });

  /** Only of our own accounts both numbers are known. */
  const ours = (typed: string, kind: Destination["kind"]) => {
    const found = findDestination(bank, typed);
    const customer = bank.customers.find(({ depositNumber }) => depositNumber === found.holding);
    // The kind must match as well, so an IBAN typed into the deposit route is refused with the
    // same 404 as an unknown number.
    if (found.kind !== kind || !customer) throw new Refusal("حسابی با این شماره در بانک کلواز نیست.", 404, "NOT_FOUND");
    return { found, customer };
  };

  router.on<typeof api.getDepositToIban>("GET", `${CONVERSION}/deposit-to-iban`, ({ query }) => {
    const { found, customer } = ours(query.get("deposit") ?? "", "account");
    return [owner(found), { persianName: "شماره شبا", value: customer.ibanNumber, copiable: true }];
  });

  router.on<typeof api.getIbanToDeposit>("GET", `${CONVERSION}/iban-to-deposit`, ({ query }) => {
    const { found, customer } = ours(query.get("iban") ?? "", "iban");
    return [owner(found), { persianName: "شماره حساب", value: customer.depositNumber, copiable: true }];
  });

  router.on<typeof api.getCardInfo>("GET", `${CONVERSION}/card-info`, ({ query }) => {
    const found = findDestination(bank, query.get("pan") ?? "");
    const bankRow = { persianName: "بانک", value: found.bankName };
    // A card of another bank has to leave here, because ours would find no customer for it and
    // answer 404.
    if (found.holding === OUTSIDE) return [owner(found), bankRow];
    const { customer } = ours(found.identifier, "card");
    return [
      owner(found),
      bankRow,
      { persianName: "شماره حساب", value: customer.depositNumber, copiable: true },
      { persianName: "شماره شبا", value: customer.ibanNumber, copiable: true },
    ];
  });
}
