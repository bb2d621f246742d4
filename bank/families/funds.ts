/*
 * Runs the customer's dealings with an investment fund: registration by a code, the portfolio and
 * price chart, buying and selling. Buying is open to registered customers and hands over to a
 * payment, which credits the units once paid. Selling takes two requests: the first fixes units
 * and price in a quote, the second redeems it, takes the units and pays at once or after some
 * days. Registrations and quotes are held in memory by this function; units and prices come from
 * bank.savings.
 */
import { formattedFullDate } from "@/core/format/dates";
import type * as api from "@/screens/investment/api";
import type * as portfolios from "@/screens/investment/portfolios";
import type { registerInvest } from "@/shell/intros/api";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { DAY_MS } from "../days";
import { Refusal, type Router } from "../http";
import { OUTSIDE } from "../ledger";
import { inRials, rials } from "../receipts";
import { figure, row } from "../rows";

const FUNDS = "/gw/v1/invest/funds";
const REGISTRY = "https://www.sejam.ir/";
/** Nobody of this name is in the registry. */
const UNKNOWN_TO_REGISTRY = "09120000003";
const YEAR_PROFIT = 0.264;
const MONTHS = 12;
/**
 * Fifteen minutes in milliseconds, 900,000, to be added to Date.now().
 */
const QUOTE_HOLDS_MS = 15 * 60_000;

/**
 * What a sale was offered: units and today's price are frozen here, so redeeming doesn't depend on
 * where the price has moved since. The owner ties the quote to one customer.
 */
interface Quote {
  owner: string;
  units: number;
  price: number;
  expiresAt: number;
}

const dayAfter = (days: number) => formattedFullDate(Date.now() + days * DAY_MS);

export function funds(router: Router, bank: Bank) {
  const { savings } = bank;
  const registered = new Set<string>();
  const quotes = new Map<string, Quote>();

  // Whoever holds units has been through the registration.
  const isRegistered = (customer: Customer) => savings.owned(customer, "funds") > 0 || registered.has(customer.userId);
  // The key made of sejam and the userId must be the same one that verify-otp passes to checkCode.
  const sendCode = ({ userId, phone }: Customer) => bank.sendCode(`sejam ${userId}`, phone);
  // Turns an amount into whole units, for buying and selling alike. At 1,000,000 a unit, 2,500,000
  // gives 2 and the remainder is left out. The negated test also refuses NaN, which units <= 0
  // would let through.
  const unitsFor = (amount: number) => {
    const units = Math.floor(amount / savings.price("funds"));
    if (!(units > 0)) throw new Refusal("این مبلغ از قیمت یک واحد کمتر است.", 400, "TOO_LITTLE");
    return units;
  };

  router.on<typeof registerInvest>("POST", `${FUNDS}/register`, ({ customer }) => {
    // Checked first, so a registered customer gets no further code.
    if (isRegistered(customer)) return { state: "REGISTER_COMPLETED" };
    if (customer.phone === UNKNOWN_TO_REGISTRY) return { state: "NO_SEJAM", redirectUrl: REGISTRY };
    sendCode(customer);
    return { state: "SEND_LOGIN_OTP" };
  });
  router.on<typeof api.resendCode>("POST", `${FUNDS}/resend-code`, ({ customer }) => sendCode(customer));
  router.on<typeof api.verifyOtpService>("POST", `${FUNDS}/verify-otp`, ({ customer, body }) => {
    bank.checkCode(`sejam ${customer.userId}`, body.otp);
    // Reached when checkCode returns without throwing; from then on isRegistered holds even for a
    // customer without units.
    registered.add(customer.userId);
  });

  router.on<typeof portfolios.getFundsPortfolio>("GET", `${FUNDS}/portfolio`, ({ customer }) => ({
    marketValue: savings.worth(customer, "funds"),
    quantity: savings.owned(customer, "funds"),
  }));
  router.on<typeof api.getFundsInstrument>("GET", `${FUNDS}/instrument`, () => {
    const lastPrice = savings.price("funds");
    // Twelve points, 30 days apart, oldest first. Each takes today's price back along a yearly
    // growth of 26.4 % and sways it by at most 1.2 %. The last point has monthsAgo 0, so both
    // factors are 1 and the chart ends at lastPrice; the first, 11 months back, lies at about
    // 0.805 of it.
    const candles = Array.from({ length: MONTHS }, (_, at) => {
      const monthsAgo = MONTHS - 1 - at;
      const wobble = 1 + Math.sin(monthsAgo * 1.7) * 0.012;
      return {
        time: new Date(Date.now() - monthsAgo * 30 * DAY_MS).toISOString(),
        close: Math.round((lastPrice * wobble) / (1 + YEAR_PROFIT) ** (monthsAgo / MONTHS)),
      };
    });
    return { lastPrice, yearProfit: figure(YEAR_PROFIT * 100), chart: { candles } };
  });
  // Rounds down like unitsFor but doesn't refuse: an amount below the price of one unit gives "0".
  router.on<typeof api.getInvestEstimate>("GET", `${FUNDS}/estimate`, ({ query }) => ({
    minQty: String(Math.floor(Number(query.get("amount")) / savings.price("funds"))),
  }));

  router.on<typeof api.fundsIssue>("POST", `${FUNDS}/issue`, ({ customer, body }) => {
    if (!isRegistered(customer)) {
      throw new Refusal("برای خرید، ابتدا از خدمت «ورساک» در صندوق ثبت‌نام کنید.", 403, "NOT_REGISTERED");
    }
    const units = unitsFor(body.amount);
    const price = savings.price("funds");
    // The charge is for whole units, not for the amount typed: 2,500,000 at 1,000,000 a unit asks
    // for 2,000,000.
    const { id } = bank.payments.request({
      owner: customer.userId,
      title: "خرید واحد صندوق ورساک",
      amount: units * price,
      rows: [
        { persianName: "تعداد واحد", value: figure(units) },
        { persianName: "قیمت هر واحد", value: inRials(price) },
      ],
      service: "INVESTMENT",
      // Units are credited here and not when the payment is requested, so an unpaid request adds
      // nothing. The number is the one worked out at the request, even if the price changes before
      // payment.
      onPaid: () => savings.add(customer, "funds", units),
    });
    return { paymentId: id };
  });

  router.on<typeof api.fundsWithdrawalDatePrice>("POST", `${FUNDS}/withdrawal-date-price`, ({ customer, body }) => {
    const units = unitsFor(body.amount);
    if (units > savings.free(customer, "funds")) throw new Refusal("موجودی کافی نیست.", 400, "NOT_ENOUGH");
    const price = savings.price("funds");
    const trackingId = randomUUID();
    // Asking for a price takes no units; that happens on redemption.
    quotes.set(trackingId, { owner: customer.userId, units, price, expiresAt: Date.now() + QUOTE_HOLDS_MS });
    // Each id is the position in SETTLEMENTS, and redemptions uses selectedIndex on the same
    // array, so reordering it would change what an open quote's choice means. The array stands
    // below this function, which works because it is read when a request comes in, after the
    // module has loaded.
    return {
      trackingId,
      bankName: "تیکسابانک",
      depositNumber: customer.depositNumber,
      dateAndPrices: SETTLEMENTS.map(({ days, profit }, id) => ({
        id: String(id),
        rows: [row("تاریخ", dayAfter(days)), row("مبلغ", inRials(units * priceAfter(price, profit)))],
      })),
      info: [row("تعداد واحد", figure(units)), row("قیمت امروز هر واحد", inRials(price))],
      hint: { text: "تنها واحدهای کامل فروخته می‌شوند.", icon: "Information", color: "info" },
    };
  });

  router.on<typeof api.fundsRedemptions>("POST", `${FUNDS}/redemptions`, ({ customer, body }) => {
    const quote = quotes.get(body.trackingId);
    // An unknown trackingId makes the owner undefined and fails the first test, so missing,
    // foreign and expired quotes get the same answer.
    if (quote?.owner !== customer.userId || quote.expiresAt < Date.now()) {
      throw new Refusal("مهلت این قیمت به پایان رسیده است.", 400, "EXPIRED");
    }
    const settlement = SETTLEMENTS[body.selectedIndex];
    // Has to precede take, so that an invalid choice costs the customer no units and leaves the
    // quote usable.
    if (!settlement) throw new Refusal("تاریخ واریز معتبر نیست.", 400, "INVALID_DATE");
    const { units } = quote;
    savings.take(customer, "funds", units);
    // Makes the quote good for one sale: a second request with this trackingId finds nothing.
    quotes.delete(body.trackingId);

    const price = priceAfter(quote.price, settlement.profit);
    const title = "فروش واحد صندوق ورساک";
    const pay = () => void bank.ledger.move(OUTSIDE, customer.depositNumber, units * price, title);
    // Later payouts wait in a timer, and unref lets the process end without waiting for it. Three
    // days are 259,200,000 ms; setTimeout takes at most 2,147,483,647, about 24.8 days, and a
    // longer settlement would fire almost at once.
    if (settlement.days === 0) pay();
    else setTimeout(pay, settlement.days * DAY_MS).unref();
    return {
      receiptId: bank.receipts.write({
        owner: customer.userId,
        service: "INVESTMENT",
        type: settlement.days === 0 ? "DEPOSIT" : "DEPOSIT_REGISTERED",
        title,
        amount: units * price,
        rows: [
          { persianName: "تعداد واحد", value: figure(units) },
          { persianName: "قیمت هر واحد", ...rials(price) },
          { persianName: "تاریخ واریز", value: dayAfter(settlement.days) },
        ],
      }),
    };
  });
}

/** Whoever waits for the money earns on. */
const SETTLEMENTS = [
  { days: 0, profit: 0 },
  { days: 3, profit: 0.002 },
];
/**
 * Rounds the price of one unit before it is multiplied by the units. The quote and the redemption
 * both use it, so the sum paid equals the sum shown: 1,000,000 with 0.002 gives 1,002,000 a unit.
 */
const priceAfter = (price: number, profit: number) => Math.round(price * (1 + profit));
