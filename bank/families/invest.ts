import type * as api from "@/screens/investment/api";
import type { registerInvest } from "@/shell/intros/api";
import type { Customer } from "../customers";
import type { Router } from "../http";

/** Rials for a gram. */
const PRICE = { gold: 98_400_000, silver: 1_350_000 };

/** What the first customer has put aside; everybody else has yet to begin. */
const savings = { funds: 42_750_000, gold: 1.25, silver: 36.4 };
const nothing = { funds: 0, gold: 0, silver: 0 };
const savedBy = (customer: Customer) => (customer.userId === "user-100001" ? savings : nothing);

export function invest(router: Router) {
  router.on<typeof registerInvest>("POST", "/gw/v1/invest/funds/register", ({ customer }) => ({
    // Whoever holds shares has been through the registration.
    state: savedBy(customer).funds > 0 ? "REGISTER_COMPLETED" : "INIT",
  }));
  router.on<typeof api.getFundsPortfolio>("GET", "/gw/v1/invest/funds/portfolio", ({ customer }) => ({
    marketValue: savedBy(customer).funds,
  }));
  for (const metal of ["gold", "silver"] as const) {
    router.on<typeof api.getGoldPortfolio>("GET", `/gw/v1/invest/${metal}/portfolio`, ({ customer }) => {
      const grams = savedBy(customer)[metal];
      return { balance: Math.round(grams * PRICE[metal]), reminder: grams };
    });
  }
}
