/*
 * Takes a transfer from its start to its receipt over several requests, tied together by a
 * tracking id. From the account the steps are initiate, type, confirm, code and verify; from a
 * wallet there is no type to choose. The transfer itself is kept in `bank.transfers`, and each
 * later step finds it again by customer and tracking id. Handlers here check what may be chosen
 * and shape the answers, while sending codes and executing are left to `transfers`.
 */
import type * as api from "@/screens/smart-transfer/api";
import type * as walletApi from "@/screens/wallet/api";
import type { Bank } from "../bank";
import { bankInfoOf, findDestination, findWallet, type DestinationKind } from "../directory";
import { Refusal, type Router } from "../http";
import { OUTSIDE } from "../ledger";
import { rials } from "../receipts";
import { amountOf, type Transfer } from "../transfers";

const TRANSFER = "/gw/v1/banking/transfer";
const WALLET = "/gw/v1/banking/wallet";

/**
 * A way of sending; `most` is the largest amount it takes, that amount included, and `fee` is a
 * fixed sum whatever the amount.
 */
interface Method {
  type: api.TransferTypeEnum;
  title: string;
  description: string;
  fee: number;
  most: number;
}

/**
 * The order within a kind is the order in which the customer sees the ways. An empty list means
 * that a destination of that kind can be reached only when its holding is in this bank, through
 * `inside`.
 */
const methods: Record<DestinationKind, Method[]> = {
  card: [
    {
      type: "CARD_TO_CARD",
      title: "کارت به کارت",
      description: "بی‌درنگ به حساب واریز می‌شود",
      fee: 9_000,
      most: 100_000_000,
    },
    {
      type: "TIKSA_CARD_TO_CARD",
      title: "تیکسا کارت",
      description: "بی‌درنگ و بدون رمز کارت",
      fee: 0,
      most: 50_000_000,
    },
  ],
  iban: [
    { type: "PAYA", title: "پایا", description: "تا چند ساعت دیگر در روزهای کاری", fee: 3_000, most: 2_000_000_000 },
    { type: "SATNA", title: "ساتنا", description: "در روزهای کاری تا ساعت ۱۴", fee: 25_000, most: 10_000_000_000 },
    { type: "POL", title: "پل", description: "بی‌درنگ، همه روزه", fee: 12_000, most: 500_000_000 },
  ],
  account: [],
  phone: [],
};
/**
 * Put before the other ways when the destination's holding is in this bank, except when it was
 * named by a card, which keeps to the card ways.
 */
const inside: Method = {
  type: "ACCOUNT_TO_ACCOUNT",
  title: "حساب به حساب",
  description: "بی‌درنگ و بدون کارمزد",
  fee: 0,
  most: 10_000_000_000,
};

/** The ways in which the bank can send a transfer, the usual one first. */
export const offered = ({ to }: Transfer) =>
  to.holding === OUTSIDE || to.kind === "card" ? methods[to.kind] : [inside, ...methods[to.kind]];

/**
 * What the customer reads before asking for the code. Without a description its section would be
 * empty, so the filter drops it.
 */
function summaryOf({ to, amount, fee, description }: Transfer, from: string): api.TransferConfirmRecord {
  return {
    title: to.ownerName,
    description: to.bankName,
    iconUrl: bankInfoOf(to.bankName).bankIconUrl,
    sections: [
      [
        { persianName: "از", value: from },
        { persianName: "به", value: to.identifier },
      ],
      description ? [{ persianName: "توضیحات", value: description }] : [],
    ].filter((section) => section.length > 0),
    hint: { text: "پس از تایید، این انتقال برگشت ندارد.", icon: "Information", color: "warning" },
    items: [
      { persianName: "مبلغ", ...rials(amount) },
      { persianName: "کارمزد", ...rials(fee) },
    ],
  };
}

/** Money on its way out: from the bank account, and from a wallet. */
export function transfer(router: Router, bank: Bank) {
  const { transfers } = bank;

  router.on<typeof api.transferInitiate>("POST", `${TRANSFER}/initiate`, ({ body, customer }) => {
    const to = findDestination(bank, body.recipientIdentifier);
    const started = transfers.start(customer.userId, customer.depositNumber, to, amountOf(body.amount));
    // Ways that are too small for the amount are still listed, but disabled. For 600,000,000 rials
    // to an outside IBAN, PAYA and SATNA are enabled and POL, which ends at 500,000,000, is not.
    const types: api.TransferTypeOption[] = offered(started).map(({ type, title, description, fee, most }) => ({
      type,
      typeInPersian: title,
      description,
      fee,
      enable: started.amount <= most,
    }));
    return { trackingId: started.trackingId, types };
  });

  router.on<typeof api.transferType>("POST", `${TRANSFER}/type`, ({ body, customer }) => {
    const started = transfers.find(customer.userId, body.trackingId);
    // Works the list out again instead of relying on the one sent earlier, so a way that was
    // disabled or not offered is refused even if the request names it. The fee likewise comes from
    // the method found here.
    const method = offered(started).find(({ type, most }) => type === body.type && started.amount <= most);
    if (!method) throw new Refusal("این روش برای این انتقال در دسترس نیست.", 400, "INVALID_TYPE");
    transfers.choose(started, method.type, method.fee);
    return { recipientInfo: { saveAsFavorite: false } };
  });

  router.on<typeof api.transferConfirm>("POST", `${TRANSFER}/confirm`, ({ body, customer }) => {
    const started = transfers.find(customer.userId, body.trackingId);
    // Confirming needs the type step first, as that is where the type and its fee are set on the
    // transfer.
    if (!started.type) throw new Refusal("روش انتقال را انتخاب کنید.", 400, "NO_TYPE");
    // Only this type asks for card details, and just their form is checked: six digits for the
    // expiry and three or four for the CVV2. A missing field becomes an empty text and fails.
    if (
      started.type === "CARD_TO_CARD" &&
      !(/^\d{6}$/.test(body.expirationDate ?? "") && /^\d{3,4}$/.test(body.cvv2 ?? ""))
    ) {
      throw new Refusal("تاریخ انقضا یا CVV2 کارت نادرست است.", 400, "INVALID_CARD");
    }
    // Changes the transfer object that `transfers.find` gave, so that the later steps see the
    // description and the new state.
    Object.assign(started, { description: body.description, state: "CONFIRMED" });
    if (body.saveAsFavorite) bank.favorites.save(customer.userId, started.to);
    return summaryOf(started, customer.depositNumber);
  });

  router.on<typeof walletApi.walletTransferInitiate>("POST", `${WALLET}/transfer/initiate`, ({ body, customer }) => {
    const wallet = bank.walletOf(customer, body.walletId);
    const to = findWallet(bank, body.recipientIdentifier);
    // The wallet's id doubles as the id of its ledger holding, so it can stand as the source just
    // as the deposit number does for an account.
    const started = transfers.start(customer.userId, wallet.id, to, amountOf(body.amount));
    return { trackingId: started.trackingId, recipientInfo: { saveAsFavorite: false } };
  });

  router.on<typeof walletApi.walletTransferConfirm>("POST", `${WALLET}/transfer/confirm`, ({ body, customer }) => {
    const started = transfers.find(customer.userId, body.trackingId);
    Object.assign(started, { description: body.description, state: "CONFIRMED" });
    if (body.saveAsFavorite) bank.favorites.save(customer.userId, started.to);
    return summaryOf(started, bank.ledger.holding(started.from).title);
  });

  // Account and wallet transfers end alike, so the same two handlers are registered under both
  // paths.
  for (const family of [TRANSFER, WALLET]) {
    router.on<typeof api.getTransferCode>("POST", `${family}/code`, ({ body, customer }) => ({
      otpByPass: !transfers.sendCode(customer.userId, body.trackingId, customer.phone),
    }));
    router.on<typeof api.transferVerify>("POST", `${family}/verify`, ({ body, customer }) => ({
      receiptId: transfers.execute(customer.userId, body.trackingId, body.otp),
    }));
  }

  // The way by which the wallet's screen asks for another code.
  router.on("GET", "/gw/v1/banking/iam/code", ({ query, customer }) => {
    // Whether a code went out is not told here, unlike in the `code` routes: the answer is null
    // either way.
    transfers.sendCode(customer.userId, query.get("trackingId") ?? "", customer.phone);
    return null;
  });

  router.on<typeof api.getTransferReasons>("GET", `${TRANSFER}/reasons`, () => [
    { code: "SALARY", description: "واریز حقوق" },
    { code: "PURCHASE", description: "خرید کالا و خدمات" },
    { code: "RENT", description: "اجاره‌بها" },
    { code: "FAMILY", description: "کمک به خانواده" },
    { code: "DEBT", description: "پرداخت بدهی" },
  ]);
}
