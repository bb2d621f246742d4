import type * as api from "@/screens/wallet/api";
import type { Bank } from "../bank";
import type { Answered, Sent } from "../contract";
import type { Customer, Wallet } from "../customers";
import { Refusal } from "../http";
import { OUTSIDE } from "../ledger";
import type { BankRouter } from "../server";

const WALLET = "/gw/v1/banking/wallet";

export function wallet(router: BankRouter, bank: Bank) {
  const giftCards = new Map([["TIKSA-GIFT-1405", 500_000]]);
  const record = ({ id, title, description }: Wallet): api.WalletRecord => ({
    id,
    title,
    description,
    balance: bank.ledger.holding(id).balance,
  });
  const receipt = (customer: Customer, type: "DEPOSIT" | "WITHDRAWAL", title: string, amount: number) => ({
    receiptId: bank.receipts.write({ owner: customer.userId, service: "WALLET", type, title, amount, rows: [] }),
  });

  router.on<object, Answered<typeof api.getWallets>>("GET", WALLET, ({ query, session }) => {
    const types = query.get("walletTypes")?.split(",");
    return session.customer.wallets.filter(({ type }) => !types || types.includes(type)).map(record);
  });
  router.on<object, Answered<typeof api.getWalletById>>("GET", `${WALLET}/[id]`, ({ params, session }) =>
    record(bank.walletOf(session.customer, params.id)),
  );

  router.on<Sent<typeof api.withdrawWallet>>(
    "POST",
    `${WALLET}/[id]/withdraw`,
    ({ body, params, session: { customer } }) => {
      bank.ledger.move(bank.walletOf(customer, params.id).id, customer.depositNumber, body.amount, "برداشت از کیف پول");
      return receipt(customer, "WITHDRAWAL", "برداشت از کیف پول", body.amount);
    },
  );
  router.on<Sent<typeof api.depositWalletFromAccount>>(
    "POST",
    `${WALLET}/[id]/deposit/from-account`,
    ({ body, params, session: { customer } }) => {
      bank.ledger.move(customer.depositNumber, bank.walletOf(customer, params.id).id, body.amount, "شارژ کیف پول");
      return receipt(customer, "DEPOSIT", "شارژ کیف پول", body.amount);
    },
  );
  router.on<Sent<typeof api.depositWalletFromGiftCard>>(
    "POST",
    `${WALLET}/[id]/deposit/from-gift-card`,
    ({ body, params, session: { customer } }) => {
      const amount = giftCards.get(body.code);
      if (!amount) throw new Refusal("کد کارت هدیه معتبر نیست.", 400, "INVALID_GIFT_CARD");
      bank.ledger.move(OUTSIDE, bank.walletOf(customer, params.id).id, amount, "کارت هدیه");
      giftCards.delete(body.code);
      return receipt(customer, "DEPOSIT", "شارژ با کارت هدیه", amount);
    },
  );
}
