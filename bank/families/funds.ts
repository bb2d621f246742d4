import type * as portfolios from "@/screens/investment/portfolios";
import type { registerInvest } from "@/shell/intros/api";
import type { Bank } from "../bank";
import type { Router } from "../http";

const FUNDS = "/gw/v1/invest/funds";

export function funds(router: Router, { savings }: Bank) {
  router.on<typeof registerInvest>("POST", `${FUNDS}/register`, ({ customer }) => ({
    // Whoever holds units has been through the registration.
    state: savings.owned(customer, "funds") > 0 ? "REGISTER_COMPLETED" : "INIT",
  }));
  router.on<typeof portfolios.getFundsPortfolio>("GET", `${FUNDS}/portfolio`, ({ customer }) => ({
    marketValue: savings.worth(customer, "funds"),
  }));
}
