import type { Customer } from "./customers";
import { Refusal } from "./http";

export type Asset = "funds" | "gold" | "silver";

/** Rials for one unit of the fund, or for one gram. */
const BASE_PRICE: Record<Asset, number> = { funds: 21_375, gold: 98_400_000, silver: 1_350_000 };
/** A fund is valued once a day, metal all the time. */
const PRICE_HOLDS_MS: Record<Asset, number> = { funds: 86_400_000, gold: 60_000, silver: 60_000 };

/**
 * What customers own besides money, kept exactly: whole units of the fund, and metal in whole milligrams. Pledged things
 * stay their owner's, but can't be sold.
 */
export class Savings {
  private held = new Map<string, { owned: number; pledged: number }>();

  private steadyPrice = { ...BASE_PRICE };

  /** Without `steadyPrices` they move a little, as real ones do. */
  constructor(private steadyPrices = false) {}

  price(asset: Asset, at = Date.now()): number {
    if (this.steadyPrices) return this.steadyPrice[asset];
    const step = Math.floor(at / PRICE_HOLDS_MS[asset]);
    const drift = Math.sin(step / 7) * 0.004 + Math.sin(step / 61) * 0.008;
    return Math.round(BASE_PRICE[asset] * (1 + drift));
  }

  /** For tests: steady prices move only by this. */
  movePrice(asset: Asset, price: number) {
    this.steadyPrice[asset] = price;
  }

  owned(customer: Customer, asset: Asset): number {
    return this.holding(customer, asset).owned;
  }

  /** What can be sold, delivered or pledged. */
  free(customer: Customer, asset: Asset): number {
    const { owned, pledged } = this.holding(customer, asset);
    return owned - pledged;
  }

  /** In whole rials at the price of this moment; rounded like every price of a weight, so that all of it can be sold. */
  worth(customer: Customer, asset: Asset): number {
    const rials = this.owned(customer, asset) * this.price(asset);
    return asset === "funds" ? rials : Math.ceil(rials / 1000);
  }

  add(customer: Customer, asset: Asset, quantity: number) {
    this.holding(customer, asset).owned += checked(quantity);
  }

  take(customer: Customer, asset: Asset, quantity: number) {
    if (this.free(customer, asset) < checked(quantity)) throw new Refusal("موجودی کافی نیست.", 400, "NOT_ENOUGH");
    this.holding(customer, asset).owned -= quantity;
  }

  pledge(customer: Customer, asset: Asset, quantity: number) {
    if (this.free(customer, asset) < checked(quantity)) throw new Refusal("موجودی کافی نیست.", 400, "NOT_ENOUGH");
    this.holding(customer, asset).pledged += quantity;
  }

  release(customer: Customer, asset: Asset, quantity: number) {
    const holding = this.holding(customer, asset);
    holding.pledged = Math.max(0, holding.pledged - checked(quantity));
  }

  private holding({ userId }: Customer, asset: Asset) {
    const key = `${userId} ${asset}`;
    const holding = this.held.get(key) ?? { owned: 0, pledged: 0 };
    this.held.set(key, holding);
    return holding;
  }
}

function checked(quantity: number): number {
  if (!Number.isSafeInteger(quantity) || quantity <= 0) throw new Refusal("مقدار معتبر نیست.", 400, "INVALID_AMOUNT");
  return quantity;
}
