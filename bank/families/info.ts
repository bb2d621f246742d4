/*
 * Answers the lookups that forms make: whose a number is, the address of a postal code, and the
 * choices for city and marital status. Only the number lookup consults the bank; the other replies
 * are constants.
 */
import type * as api from "@/screens/info/api";
import type { Bank } from "../bank";
import { inquire } from "../directory";
import { Refusal, type Router } from "../http";

const INFO = "/gw/v1/banking/info";

const cities = ["تهران", "اصفهان", "شیراز", "مشهد", "تبریز", "اهواز", "کرج", "قم", "رشت", "کرمان"];

/** Whose a number is, and the lists that forms offer. */
export function info(router: Router, bank: Bank) {
  // All four paths share one handler, and inquire receives just the value, not the kind.
  for (const kind of ["identifier", "card", "iban", "account"]) {
    router.on<typeof api.inquireIdentifier>(
      "GET",
      `${INFO}/${kind}/[value]`,
      ({ params, customer }) => customer && inquire(bank, params.value ?? ""),
    );
  }

  router.on<typeof api.inquirePostalCode>("GET", `${INFO}/inquire-postal-code/[code]`, ({ params }) => {
    // Without the u and v flags or with them, \d matches ASCII digits only, so ten Persian digits
    // are refused.
    if (!/^\d{10}$/.test(params.code ?? "")) throw new Refusal("کد پستی معتبر نیست.", 400, "INVALID_POSTAL_CODE");
    return "خیابان آزادی، کوچه لاله، پلاک ۷";
  });
  // Ids follow the order of the array, so a new city belongs at the end to keep the others' ids.
  router.on<typeof api.getCities>("GET", `${INFO}/cities`, () => ({
    cities: cities.map((name, at) => ({ id: at + 1, name })),
  }));
  router.on<typeof api.getMartialStatuses>("GET", `${INFO}/maritalStatuses`, () => ({
    statuses: [
      { name: "SINGLE", persianName: "مجرد" },
      { name: "MARRIED", persianName: "متاهل" },
    ],
  }));
}
