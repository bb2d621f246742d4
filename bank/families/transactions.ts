/*
 * Builds the statement of an account, a card or a wallet out of the ledger's entries. The source
 * in the query picks the holding, each entry becomes a line with a signed amount and the balance
 * after it, and only then are direction, date and page applied. That order matters, because a
 * balance is worked out from all newer lines of the holding.
 */
import type * as api from "@/screens/transactions/api";
import type { Bank } from "../bank";
import { cardIdOf } from "../cards";
import type { Customer } from "../customers";
import { isAskedFor } from "../days";
import { Refusal, type Router } from "../http";
import type { Entry } from "../ledger";

interface Line extends Entry {
  /** Above zero for money that came in. */
  moved: number;
  /**
   * What the holding had right after this entry.
   */
  balance: number;
}

/** The statement of a holding, straight from the ledger. */
export function transactions(router: Router, bank: Bank) {
  /** Newest first: from today's balance each line leads back to the one before it. */
  const linesOf = (holding: string): Line[] => {
    // With 1,000 today, a newest entry of +300 and one of -200 before it, the lines show 1,000 and
    // 700, and the next older one would show 900. This relies on the ledger keeping its entries
    // oldest first. `filter` makes a new array, so `reverse` leaves the ledger's own order alone.
    let { balance } = bank.ledger.holding(holding);
    return bank.ledger.entries
      .filter(({ from, to }) => from === holding || to === holding)
      .reverse()
      .map((entry) => {
        const moved = entry.to === holding ? entry.amount : -entry.amount;
        const line = { ...entry, moved, balance };
        balance -= moved;
        return line;
      });
  };

  // Card lines are picked out after the account's balances are worked out, so they show the
  // account's balance and may jump between neighbours. A wallet without an id means the customer's
  // first, and a card id other than the customer's own ends in the refusal.
  const statementOf = (customer: Customer, source: string | null, id: string | null): Line[] => {
    if (source === "WALLET") return linesOf(bank.walletOf(customer, id ?? customer.wallets[0]?.id).id);
    // A card has no money of its own.
    if (source === "CARD" && (!id || id === cardIdOf(customer)))
      return linesOf(customer.depositNumber).filter(({ byCard }) => byCard);
    if (source === "ACCOUNT") return linesOf(customer.depositNumber);
    throw new Refusal("مبدا تراکنش‌ها معتبر نیست.", 400, "INVALID_SOURCE");
  };

  router.on<typeof api.getTransactions>("GET", "/gw/v1/banking/history/transactions", ({ query, customer }) => {
    const direction = query.get("direction");
    const found = statementOf(customer, query.get("sourceType"), query.get("sourceId"))
      .filter(({ moved }) => !direction || direction === (moved > 0 ? "CREDIT" : "DEBIT"))
      .filter(({ at }) => isAskedFor(query, at));
    // Counts within the filtered lines. A missing offset becomes 0, as `Number(null)` is 0.
    const offset = Number(query.get("offset"));
    return {
      transactions: found.slice(offset, offset + Number(query.get("length") ?? 10)).map((line) => ({
        transactionId: line.id,
        referenceNumber: line.trackingNumber,
        balance: line.balance,
        date: line.at.toISOString(),
        transferAmount: line.moved,
        description: line.text || (line.moved > 0 ? "دریافت وجه" : "انتقال وجه"),
        serialNumber: line.byCard ? line.trackingNumber.slice(-6) : "0",
      })),
    };
  });
}
