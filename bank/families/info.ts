import type { Bank } from "../bank";
import { inquire } from "../directory";
import { Refusal } from "../http";
import type { BankRouter } from "../server";

const INFO = "/gw/v1/banking/info";

const cities = ["تهران", "اصفهان", "شیراز", "مشهد", "تبریز", "اهواز", "کرج", "قم", "رشت", "کرمان"];

/** Whose a number is, and the lists that forms offer. */
export function info(router: BankRouter, bank: Bank) {
  for (const kind of ["identifier", "card", "iban", "account"]) {
    router.on(
      "GET",
      `${INFO}/${kind}/[value]`,
      ({ params, origin, session }) => session.customer && inquire(bank, params.value ?? "", origin),
    );
  }

  router.on("GET", `${INFO}/inquire-postal-code/[code]`, ({ params }) => {
    if (!/^\d{10}$/.test(params.code ?? "")) throw new Refusal("کد پستی معتبر نیست.", 400, "INVALID_POSTAL_CODE");
    return "تهران، خیابان آزادی، کوچه لاله، پلاک ۷";
  });
  router.on("GET", `${INFO}/cities`, () => ({ cities: cities.map((name, at) => ({ id: at + 1, name })) }));
  router.on("GET", `${INFO}/maritalStatuses`, () => ({
    statuses: [
      { name: "SINGLE", persianName: "مجرد" },
      { name: "MARRIED", persianName: "متاهل" },
    ],
  }));
}
