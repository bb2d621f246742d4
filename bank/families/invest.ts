import type * as api from "@/screens/investment/api";
import type { registerInvest } from "@/shell/intros/api";
import type { Answered } from "../contract";
import type { Customer } from "../customers";
import type { BankRouter } from "../server";

/** Rials for a gram. */
const PRICE = { gold: 98_400_000, silver: 1_350_000 };

/** What the first customer has put aside; everybody else has yet to begin. */
const savings = { funds: 42_750_000, gold: 1.25, silver: 36.4 };
const nothing = { funds: 0, gold: 0, silver: 0 };
const savedBy = (customer: Customer) => (customer.userId === "user-100001" ? savings : nothing);

export function invest(router: BankRouter) {
  router.on<object, Answered<typeof registerInvest>>("POST", "/gw/v1/invest/funds/register", ({ session }) => ({
    // Whoever holds shares has been through the registration.
    state: savedBy(session.customer).funds > 0 ? "REGISTER_COMPLETED" : "INIT",
  }));
  router.on<object, Answered<typeof api.getFundsPortfolio>>("GET", "/gw/v1/invest/funds/portfolio", ({ session }) => ({
    marketValue: savedBy(session.customer).funds,
  }));
  for (const metal of ["gold", "silver"] as const) {
    router.on<object, Answered<typeof api.getGoldPortfolio>>(
      "GET",
      `/gw/v1/invest/${metal}/portfolio`,
      ({ session }) => {
        const grams = savedBy(session.customer)[metal];
        return { balance: Math.round(grams * PRICE[metal]), reminder: grams };
      },
    );
  }
}
