/*
 * Serves the same favourite paths from bank.favourites, with the bank details looked up once, on
 * adding, and stored with the item. Listing filters and searches the stored items, cuts a page
 * after the last id the app has seen, and then gives items with a subType an icon under the
 * request's origin. Editing and removing work within the list of the customer who asks.
 */
import type * as api from "@/screens/favorites/api";
import type { Bank } from "../bank";
import { inquire } from "../directory";
import { Refusal, Reply, type Router } from "../http";

const FAVORITE = "/gw/v1/favorite";

const filters: api.FavoriteFilter[] = [
  { type: "all", persianName: "همه", icon: "Star" },
  { type: "card", persianName: "کارت", icon: "Card" },
  { type: "iban", persianName: "شبا", icon: "Bank" },
  { type: "account", persianName: "حساب", icon: "Wallet" },
  { type: "phone", persianName: "موبایل", icon: "Phone" },
  { type: "bill", persianName: "قبض", icon: "Bill" },
];

export function favourites(router: Router, bank: Bank) {
  router.on<typeof api.getFavoriteFilters>("GET", `${FAVORITE}/filters`, () => filters);

  router.on<typeof api.getFavoriteList>("GET", FAVORITE, ({ query, origin, customer }) => {
    const types = query.getAll("types");
    const subtypes = query.getAll("subtypes");
    const search = query.get("search") ?? "";
    // The search is a plain, case-sensitive substring test on description, value and bank name.
    // The name can be searched without a lookup because adding saved it.
    const found = bank.favourites
      .of(customer.userId)
      .filter((item) => types.length === 0 || types.includes("all") || types.includes(item.type))
      // Only bills have a kind of their own; it leaves the other favourites alone.
      .filter((item) => subtypes.length === 0 || item.type !== "bill" || subtypes.includes(item.subType ?? ""))
      .filter((item) =>
        [item.description, item.value, item.bankInfo?.persianName].some((text) => text?.includes(search)),
      );
    // findIndex gives -1 for a missing or unknown lastId, and adding 1 turns that into the start
    // of the list. If the last item seen is at index 9, the next page starts at 10.
    const start = found.findIndex((item) => item.id === query.get("lastId")) + 1;
    // Icons are added to copies of this page's items, after slicing, so the stored ones stay as
    // they are. The name follows the subType in lower case: GAS gives gas_bill.svg.
    return found
      .slice(start, start + Number(query.get("limit") ?? 10))
      .map((item) =>
        item.subType ? { ...item, icon: `${origin}/icons/services/${item.subType.toLowerCase()}_bill.svg` } : item,
      );
  });

  router.on<typeof api.addFavoriteItem>("POST", FAVORITE, ({ body, origin, customer }) => {
    // Phones and bills belong to no bank, so inquire is skipped for them.
    const isDestination = ["card", "iban", "account"].includes(body.type);
    const bankInfo = isDestination ? inquire(bank, body.value, origin).bankInfo : undefined;
    // bankInfo comes last in the spread and replaces whatever the request carried under that name,
    // even when it is undefined.
    bank.favourites.add(customer.userId, { ...body, bankInfo });
    return new Reply(null, "به علاقه‌مندی‌ها افزوده شد.");
  });

  router.on<typeof api.editFavoriteItem>("PUT", `${FAVORITE}/edit`, ({ body, customer }) => {
    const item = bank.favourites.of(customer.userId).find((one) => one.id === body.id);
    if (!item) throw new Refusal("این مورد پیدا نشد.", 404, "NOT_FOUND");
    return Object.assign(item, { description: body.description });
  });

  router.on("DELETE", `${FAVORITE}/[id]`, ({ params, customer }) => {
    bank.favourites.remove(customer.userId, params.id ?? "");
    return new Reply(null, "حذف شد.");
  });
}
