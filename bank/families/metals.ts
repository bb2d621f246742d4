import type * as portfolios from "@/screens/investment/portfolios";
import type { Bank } from "../bank";
import type { Router } from "../http";

export function metals(router: Router, { savings }: Bank) {
  for (const metal of ["gold", "silver"] as const) {
    router.on<typeof portfolios.getGoldPortfolio>("GET", `/gw/v1/invest/${metal}/portfolio`, ({ customer }) => ({
      balance: savings.worth(customer, metal),
      reminder: savings.owned(customer, metal) / 1000,
    }));
  }
}
