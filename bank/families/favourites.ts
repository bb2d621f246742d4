import type * as api from "@/screens/favorites/api";
import type { Bank } from "../bank";
import type { Answered, Sent } from "../contract";
import { inquire } from "../directory";
import { Refusal, Reply } from "../http";
import type { BankRouter } from "../server";

const FAVORITE = "/gw/v1/favorite";

const filters: api.FavoriteFilter[] = [
  { type: "all", persianName: "همه", icon: "Star" },
  { type: "card", persianName: "کارت", icon: "Card" },
  { type: "iban", persianName: "شبا", icon: "Bank" },
  { type: "account", persianName: "حساب", icon: "Wallet" },
  { type: "phone", persianName: "موبایل", icon: "Phone" },
  { type: "bill", persianName: "قبض", icon: "Bill" },
];

export function favourites(router: BankRouter, bank: Bank) {
  router.on("GET", `${FAVORITE}/filters`, () => filters);

  router.on("GET", FAVORITE, ({ query, session }) => {
    const types = query.getAll("types");
    const subtypes = query.getAll("subtypes");
    const search = query.get("search") ?? "";
    const found = bank.favourites
      .of(session.customer.userId)
      .filter((item) => types.length === 0 || types.includes("all") || types.includes(item.type))
      .filter((item) => subtypes.length === 0 || subtypes.includes(item.subType ?? ""))
      .filter((item) =>
        [item.description, item.value, item.bankInfo?.persianName].some((text) => text?.includes(search)),
      );
    const start = found.findIndex((item) => item.id === query.get("lastId")) + 1;
    return found.slice(start, start + Number(query.get("limit") ?? 10));
  });

  router.on<Sent<typeof api.addFavoriteItem>>("POST", FAVORITE, ({ body, origin, session }) => {
    const isDestination = ["card", "iban", "account"].includes(body.type);
    const bankInfo = isDestination ? inquire(bank, body.value, origin).bankInfo : undefined;
    bank.favourites.add(session.customer.userId, { ...body, bankInfo });
    return new Reply(null, "به علاقه‌مندی‌ها افزوده شد.");
  });

  router.on<Sent<typeof api.editFavoriteItem>, Answered<typeof api.editFavoriteItem>>(
    "PUT",
    `${FAVORITE}/edit`,
    ({ body, session }) => {
      const item = bank.favourites.of(session.customer.userId).find((one) => one.id === body.id);
      if (!item) throw new Refusal("این مورد پیدا نشد.", 404, "NOT_FOUND");
      return Object.assign(item, { description: body.description });
    },
  );

  router.on("DELETE", `${FAVORITE}/[id]`, ({ params, session }) => {
    bank.favourites.remove(session.customer.userId, params.id ?? "");
    return new Reply(null, "حذف شد.");
  });
}
