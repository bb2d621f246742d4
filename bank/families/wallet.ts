/*
 * Shows a customer's wallets and moves money between them and the bank account, or into them from
 * gift cards. Balances are read from the ledger at each request and not stored on the wallet. Each
 * change moves the money first and writes the receipt after, so a move that throws leaves no
 * receipt behind.
 */
import type * as api from "@/screens/wallet/api";
import type { Bank } from "../bank";
import type { Customer, Wallet } from "../customers";
import { Refusal, type Router } from "../http";
import { OUTSIDE } from "../ledger";

const WALLET = "/gw/v1/banking/wallet";

export function wallet(router: Router, bank: Bank) {
  // Lives as long as this registration and is shared by all customers: a code that one has used is
  // spent for everyone.
  const giftCards = new Map(
    ["TIKSA-GIFT-1405", "TIKSA-GIFT-1406"].map((code) => [code, { amount: 500_000, isUsed: false }]),
  );
  // Gives the stored object itself and not a copy, which is why setting `isUsed` on it lasts.
  const cardOf = (code = "") => {
    const card = giftCards.get(code);
    if (!card) throw new Refusal("کد کارت هدیه معتبر نیست.", 400, "INVALID_GIFT_CARD");
    return card;
  };
  const record = ({ id, title, description }: Wallet): api.WalletRecord => ({
    id,
    title,
    description,
    balance: bank.ledger.holding(id).balance,
  });
  // Points are kept on the customer and not in the ledger, so the wallet is made up on the spot.
  // Zero points still give a wallet; only `undefined` gives none.
  const clubWallets = ({ userId, clubPoints }: Customer): api.WalletRecord[] =>
    clubPoints === undefined
      ? []
      : [{ id: `club-${userId}`, title: "امتیاز تیکسا کلاب", description: "", balance: clubPoints }];
  const receipt = (customer: Customer, type: "DEPOSIT" | "WITHDRAWAL", title: string, amount: number) => ({
    receiptId: bank.receipts.write({ owner: customer.userId, service: "WALLET", type, title, amount, rows: [] }),
  });

  router.on<typeof api.getWallets>("GET", WALLET, ({ query, customer }) => {
    const types = query.get("walletTypes")?.split(",");
    // CLUB anywhere in the list wins over the other types: "CLUB" together with another type gives
    // the club wallet alone. Without the parameter all of the customer's own wallets come, but not
    // the club's.
    if (types?.includes("CLUB")) return clubWallets(customer);
    return customer.wallets.filter(({ type }) => !types || types.includes(type)).map(record);
  });
  router.on<typeof api.getWalletById>("GET", `${WALLET}/[id]`, ({ params, customer }) =>
    record(bank.walletOf(customer, params.id)),
  );

  router.on<typeof api.withdrawWallet>("POST", `${WALLET}/[id]/withdraw`, ({ body, params, customer }) => {
    bank.ledger.move(bank.walletOf(customer, params.id).id, customer.depositNumber, body.amount, "برداشت از کیف پول");
    return receipt(customer, "WITHDRAWAL", "برداشت از کیف پول", body.amount);
  });
  router.on<typeof api.depositWalletFromAccount>(
    "POST",
    `${WALLET}/[id]/deposit/from-account`,
    ({ body, params, customer }) => {
      bank.ledger.move(customer.depositNumber, bank.walletOf(customer, params.id).id, body.amount, "شارژ کیف پول");
      return receipt(customer, "DEPOSIT", "شارژ کیف پول", body.amount);
    },
  );
  router.on("GET", "/gw/v1/gift-cards/[code]", ({ params, customer }) => {
    const { amount, isUsed } = cardOf(params.code);
    // Months count from 0 in `Date.UTC`, so this is 20 March 2030 at 20:29:59 UTC, one second
    // before midnight at Tehran's offset of 3:30.
    return (
      customer && { amount, expiresAt: Date.UTC(2030, 2, 20, 20, 29, 59), status: isUsed ? "IN_ACTIVE" : "ACTIVE" }
    );
  });
  router.on<typeof api.depositWalletFromGiftCard>(
    "POST",
    `${WALLET}/[id]/deposit/from-gift-card`,
    ({ body, params, customer }) => {
      const card = cardOf(body.code);
      if (card.isUsed) throw new Refusal("این کارت هدیه پیش از این استفاده شده است.", 409, "USED_GIFT_CARD");
      bank.ledger.move(OUTSIDE, bank.walletOf(customer, params.id).id, card.amount, "کارت هدیه");
      // Marked after the move, so a move that throws leaves the card usable. Nothing is awaited
      // between the check and this line, so a second request cannot slip in between.
      card.isUsed = true;
      return receipt(customer, "DEPOSIT", "شارژ با کارت هدیه", card.amount);
    },
  );
}
