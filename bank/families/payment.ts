/*
 * Shows checkouts, takes payments from the customer's own holdings and plays the gateway for
 * outside cards. Payments from the account or a wallet are settled at once. For the gateway, one
 * call stores a page under a random id with its amount, the way back and a function that settles;
 * nothing moves until the pay link of that page runs the function. The same pages serve both
 * payments of a service and charges of an account or wallet, which differ only in the function
 * stored.
 */
import type * as api from "@/screens/payment/api";
import type { payment as askGateway } from "@/screens/payment/gateway-api";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { Raw, Refusal, Reply, type Router } from "../http";
import { OUTSIDE } from "../ledger";
import type { Payment } from "../payments";

const PAYMENT = "/gw/v1/banking/payment";
const COUPON = "TIKSA10";

/** A card payment that waits at the gateway. */
interface GatewayPage {
  /**
   * What the page shows, in rials; for a payment of a service the discount is already taken off.
   */
  amount: number;
  /**
   * Where the links and the redirect lead after the gateway, without a path.
   */
  origin: string;
  /**
   * Moves the money and returns the receipt id. It is called when the customer pays, not when the
   * page is made.
   */
  settle: () => string;
}

/** The checkout of every paid service, and the gateway's page for cards of any bank. */
export function payment(router: Router, bank: Bank) {
  const pages = new Map<string, GatewayPage>();

  /** The checkout shows a total as it is worded, without its unit. */
  const total = (persianName: string, amount: number) => ({
    persianName,
    value: `${amount.toLocaleString("fa-IR")} ریال`,
  });

  // Lists the account first, then the wallets, then the gateway. With a discount of 100 on 1,000,
  // the items are 100 off and 900 to pay; without one, the discount row is left out. An endless
  // expiry is sent as undefined, since it has no number of seconds.
  const checkout = (customer: Customer, { title, amount, discount, rows, expiresAt }: Payment) => ({
    receipt: [{ persianName: "بابت", value: title }, ...rows],
    items: [...(discount ? [total("تخفیف", discount)] : []), total("مبلغ قابل پرداخت", amount - discount)],
    methods: [
      {
        id: customer.depositNumber,
        type: "ACCOUNT" as const,
        title: "حساب تیکسابانک",
        balance: String(bank.ledger.holding(customer.depositNumber).balance),
      },
      ...customer.wallets.map(({ id, title: name }) => ({
        id,
        type: "WALLET" as const,
        title: name,
        balance: String(bank.ledger.holding(id).balance),
      })),
      { id: "gateway", type: "IPG" as const, title: "درگاه بانکی" },
    ],
    expireDateTime: Number.isFinite(expiresAt) ? Math.floor(expiresAt / 1000) : undefined,
  });

  router.on<typeof api.getBankingPayment>("GET", `${PAYMENT}/[id]`, ({ params, customer }) =>
    checkout(customer, bank.payments.find(customer, params.id)),
  );

  router.on<typeof api.bankingPaymentApplyCoupon>("POST", `${PAYMENT}/apply-coupon`, ({ body, customer }) => {
    const found = bank.payments.find(customer, body.paymentId);
    if (body.couponCode !== COUPON) throw new Refusal("کد تخفیف معتبر نیست.", 400, "INVALID_COUPON");
    // A tenth of the full amount, rounded: 1,005 gives 101. It is set and not added up, so
    // applying the coupon again leaves the same discount.
    found.discount = Math.round(found.amount / 10);
    return new Reply(checkout(customer, found), "کد تخفیف اعمال شد.");
  });

  router.on<typeof api.bankingPayment>("POST", PAYMENT, ({ body, customer }) => {
    // The gateway is offered at the checkout but is not among these sources: paying by it starts
    // at the route that makes a page.
    const sources = [customer.depositNumber, ...customer.wallets.map(({ id }) => id)];
    if (!sources.includes(body.paymentMethodId)) throw new Refusal("روش پرداخت معتبر نیست.", 400, "INVALID_METHOD");
    return { receiptId: bank.payments.settle(customer, body.paymentId, body.paymentMethodId) };
  });

  /** Money from a card of any bank into the account or a wallet. */
  const charge = (customer: Customer, holding: string, amount: number) => () => {
    bank.ledger.move(OUTSIDE, holding, amount, "شارژ از درگاه");
    // The holding is either the account or a wallet, so a number other than the customer's deposit
    // number means a wallet.
    const service = holding === customer.depositNumber ? "TIKSA_BANK_ACCOUNT" : "WALLET";
    const rows = [{ persianName: "واریز به", value: bank.ledger.holding(holding).title }];
    return bank.receipts.write({
      owner: customer.userId,
      service,
      type: "DEPOSIT",
      title: "شارژ از درگاه بانکی",
      amount,
      rows,
    });
  };

  router.on<typeof askGateway>("POST", "/gw/v1/payment", ({ body, origin, headers, customer }) => {
    const page = randomUUID();
    // The app may run at another origin than this server. The customer goes back to the app's,
    // while the gateway page itself is on this one.
    const back = headers.origin ?? origin;
    // With a reference the page pays for a waiting payment; without one it charges a wallet, or
    // the account when no wallet is named.
    if (body.extraRefId) {
      const found = bank.payments.find(customer, body.extraRefId);
      const settle = () => bank.payments.settle(customer, found.id, OUTSIDE);
      pages.set(page, { amount: found.amount - found.discount, origin: back, settle });
    } else {
      const holding = body.walletId ? bank.walletOf(customer, body.walletId).id : customer.depositNumber;
      const amount = Number(body.amount);
      // Written as a negation so that NaN, from an amount that is no number, is refused along with
      // zero and less.
      if (!(amount > 0)) throw new Refusal("مبلغ معتبر نیست.", 400, "INVALID_AMOUNT");
      pages.set(page, { amount, origin: back, settle: charge(customer, holding, amount) });
    }
    return new Raw(`${origin}/gateway/${page}`);
  });

  const html = (content: string) =>
    new Raw(
      `<!doctype html><html lang="fa" dir="rtl"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>درگاه پرداخت</title><style>body{font:16px/1.8 Tahoma,sans-serif;max-width:22rem;margin:15vh auto;padding:0 1rem;text-align:center}
a{display:block;margin:1rem 0;padding:.7rem;border-radius:.6rem;background:#0A66C2;color:#fff;text-decoration:none}a+a{background:#eee;color:#333}</style>
${content}</html>`,
      "text/html; charset=utf-8",
    );

  // Used by both the page and its pay link, so an id that is unknown or already paid gives a 404
  // at either.
  const pageOf = (id: string | undefined): GatewayPage => {
    const page = pages.get(id ?? "");
    if (!page) throw new Refusal("این صفحه پرداخت معتبر نیست.", 404, "NOT_FOUND");
    return page;
  };

  router.on("GET", "/gateway/[page]", ({ params }) => {
    const { amount, origin } = pageOf(params.page);
    return html(`<h1>درگاه پرداخت</h1><p>${amount.toLocaleString("fa-IR")} ریال</p>
<a href="/gateway/${params.page}/pay">پرداخت</a><a href="${origin}/home">انصراف</a>`);
  });

  router.on("GET", "/gateway/[page]/pay", ({ params, response }) => {
    const { origin, settle } = pageOf(params.page);
    try {
      // Settling comes before deleting: if it throws, the page remains and can be tried again.
      // Once it succeeds, the page is gone and reloading the link does not settle twice.
      const receiptId = settle();
      pages.delete(params.page ?? "");
      // Lets the browser show the message and move on to the receipt at once.
      response.setHeader("refresh", `0; url=${origin}/archive/${receiptId}`);
      return html("<p>پرداخت انجام شد؛ به تیکسابانک برمی‌گردید.</p>");
    } catch (error) {
      // A refusal is worded for the customer and becomes a page with a way home. Other errors are
      // passed on.
      if (!(error instanceof Refusal)) throw error;
      return html(`<p>${error.detail}</p><a href="${origin}/home">بازگشت به تیکسابانک</a>`);
    }
  });
}
