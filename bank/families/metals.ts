/*
 * Registers price, portfolio, purchase and sale routes for gold and for silver, each metal with
 * its own told prices and open sales. Asking for the price remembers it for the customer, and
 * later requests are weighed at it while it holds. A purchase request only makes a payment; the
 * metal is added when that payment runs its callback. A sale takes two calls: the first stores a
 * quote under a tracking id, the second takes the metal, moves the money and writes the receipt.
 */
import type * as api from "@/screens/investment/api";
import type * as portfolios from "@/screens/investment/portfolios";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { Refusal, type Router } from "../http";
import { OUTSIDE } from "../ledger";
import { iconUrl } from "../pictures";
import { rials } from "../receipts";

export const metalNames = { gold: "طلا", silver: "نقره" };
export const metalServices = { gold: "TIKSA_GOLD", silver: "TIKSA_SILVER" } as const;

/** Long enough to fill in the form. */
const TOLD_PRICE_HOLDS_MS = 5 * 60_000;
/**
 * The hint in the answer to a sale request tells the customer one minute in words, so the two must
 * change together.
 */
const QUOTE_HOLDS_MS = 60_000;

/**
 * A quote for a sale. Confirming it uses these figures and asks for no new price.
 */
interface Sale {
  owner: string;
  amount: number;
  milligrams: number;
  gramPrice: number;
  /**
   * Milliseconds, compared with Date.now(); the app is given whole seconds instead.
   */
  expiresAt: number;
}

/**
 * Weights are counted in milligrams and become grams only for show: 250 turns into 0.25, in
 * Persian digits.
 */
export const grams = (milligrams: number) => ({ value: (milligrams / 1000).toLocaleString("fa-IR"), unit: "گرم" });

/** Gold and silver: bought at the checkout, sold to the bank. */
export function metals(router: Router, bank: Bank) {
  const { savings, receipts, ledger, payments } = bank;

  for (const metal of ["gold", "silver"] as const) {
    const told = new Map<string, { price: number; at: number }>();
    const sales = new Map<string, Sale>();
    const name = metalNames[metal];
    const service = metalServices[metal];

    /** The customer trades at the price that stands on their screen. */
    const priceFor = ({ userId }: Customer) => {
      const last = told.get(userId);
      // With no price told in the last five minutes, the current one applies. Trading does not
      // renew the told price; only the price route does.
      return last && Date.now() - last.at < TOLD_PRICE_HOLDS_MS ? last.price : savings.price(metal);
    };
    const weigh = (customer: Customer, amount: number) => {
      const gramPrice = priceFor(customer);
      // Rounded down, so the amount is not exceeded: 1,000 rials at 70,000 a gram buy 14 mg. Those
      // cost 980, and 980 is the amount returned.
      const milligrams = Math.floor((amount * 1000) / gramPrice);
      // Testing the weight covers zero, negative and too small amounts at once; the integer test
      // also stops fractions, NaN and numbers too large to be exact.
      if (!Number.isSafeInteger(amount) || milligrams <= 0) {
        throw new Refusal(`این مبلغ به یک میلی‌گرم ${name} نمی‌رسد.`, 400, "INVALID_AMOUNT");
      }
      // What is left of it buys no whole milligram. Rounded like the app's price of a weight.
      return { amount: Math.ceil((milligrams * gramPrice) / 1000), gramPrice, milligrams };
    };
    const rowsOf = ({ milligrams, gramPrice }: Pick<Sale, "milligrams" | "gramPrice">) => [
      { persianName: `وزن ${name}`, ...grams(milligrams) },
      { persianName: "قیمت هر گرم", ...rials(gramPrice) },
    ];

    const path = `/gw/v1/invest/${metal}`;
    router.on<typeof api.getMetalPrice>("GET", `${path}/price`, ({ customer }) => {
      const price = savings.price(metal);
      told.set(customer.userId, { price, at: Date.now() });
      return { price };
    });
    router.on<typeof portfolios.getMetalPortfolio>("GET", `${path}/portfolio`, ({ customer }) => ({
      balance: savings.worth(customer, metal),
      reminder: savings.owned(customer, metal) / 1000,
    }));

    router.on<typeof api.initiateMetalPurchase>("POST", `${path}/initiate-purchase`, ({ body, customer }) => {
      // This amount is the recomputed one, not the one in the body. Weight and gram price stay
      // together for the rows and the callback.
      const { amount, ...bought } = weigh(customer, body.amount);
      const payment = payments.request({
        owner: customer.userId,
        service,
        title: `خرید ${name}`,
        amount,
        rows: rowsOf(bought).map(({ persianName, value, unit }) => ({ persianName, value: `${value} ${unit}` })),
        // The weight was fixed with the request, so a price that moves before the payment does not
        // change what is added.
        onPaid: () => savings.add(customer, metal, bought.milligrams),
      });
      return { paymentId: payment.id };
    });

    router.on<typeof api.initiateMetalRedemption>("POST", `${path}/initiate-redemption`, ({ body, customer }) => {
      const sold = weigh(customer, body.amount);
      // Measured against what is free, not against what is owned, which is the figure the
      // portfolio shows.
      if (sold.milligrams > savings.free(customer, metal)) {
        throw new Refusal(`موجودی ${name} شما کافی نیست.`, 400, "NOT_ENOUGH");
      }
      const trackingId = randomUUID();
      const expiresAt = Date.now() + QUOTE_HOLDS_MS;
      sales.set(trackingId, { ...sold, owner: customer.userId, expiresAt });
      return {
        trackingId,
        expireDateTime: Math.floor(expiresAt / 1000),
        iconUrl: iconUrl(metal),
        title: `فروش ${name}`,
        sections: [rowsOf(sold), [{ persianName: "واریز به حساب", value: customer.depositNumber }]],
        items: [{ persianName: "مبلغ دریافتی", ...rials(sold.amount) }],
        hint: "این قیمت تا یک دقیقه معتبر است.",
      };
    });
    router.on<typeof api.metalRedemptions>("POST", `${path}/redemptions`, ({ body, customer }) => {
      const sale = sales.get(body.trackingId);
      // An unknown id leaves the owner undefined, so it gets the same 404 as a sale of another
      // customer.
      if (sale?.owner !== customer.userId) throw new Refusal("این درخواست فروش پیدا نشد.", 404, "QUOTE_NOT_FOUND");
      if (sale.expiresAt < Date.now()) {
        throw new Refusal("مهلت این قیمت به پایان رسیده است. دوباره قیمت بگیرید.", 400, "EXPIRED");
      }
      // The metal goes before the money comes: if taking it throws, nothing is paid out and the
      // quote stays. Deleting the quote next makes a repeated call end in the 404 above.
      savings.take(customer, metal, sale.milligrams);
      sales.delete(body.trackingId);
      const title = `فروش ${name}`;
      ledger.move(OUTSIDE, customer.depositNumber, sale.amount, title);
      return {
        receiptId: receipts.write({
          owner: customer.userId,
          service,
          type: "DEPOSIT",
          title,
          amount: sale.amount,
          rows: rowsOf(sale),
        }),
      };
    });
  }
}
