/*
 * Keeps each customer's list of saved numbers and bills in bank.favorites, under the userId. Items
 * are checked when added and stored as sent; icons and bank details are worked out anew each time
 * the list is read. Reading therefore goes through filtering, completing, searching and paging, in
 * that order. Registering the routes also fills the lists of the first two customers.
 */
import { searchPattern } from "@/core/format/search";
import type * as api from "@/screens/favorites/api";
import { getBillLabel } from "@/screens/bills/kinds";
import type { Bank } from "../bank";
import { inquire } from "../directory";
import { pageOf, Refusal, Reply, type Router } from "../http";
import { iconUrl, type Drawing } from "../pictures";

const FAVORITE = "/gw/v1/favorite";

const filters: api.FavoriteFilter[] = [
  { type: "all", persianName: "همه", icon: "Star" },
  { type: "card", persianName: "کارت", icon: "Card" },
  { type: "iban", persianName: "شبا", icon: "Bank" },
  { type: "account", persianName: "حساب", icon: "BankInfo" },
  { type: "phone", persianName: "موبایل", icon: "Phone" },
  { type: "bill", persianName: "قبض", icon: "Receipt" },
];

/**
 * The key type admits undefined so that an item's optional subType can be looked up directly.
 * Kinds without an entry fall back to the phone picture in complete.
 */
const billIcons = new Map<string | undefined, Drawing>([
  ["ELECTRICITY", "power"],
  ["WATER", "water"],
  ["GAS", "gas"],
  ["PHONE_LANDLINE", "landline"],
]);

/**
 * What a value must look like to be added. The patterns are anchored at both ends, so spaces or
 * dashes are refused: an account of 12345 passes and 12-345 doesn't. A phone has 10 or 11 digits
 * with the leading zero, and an IBAN may come with or without IR.
 */
const KEPT_VALUE: Record<api.FavoriteItem["type"], RegExp> = {
  phone: /^0\d{9,10}$/,
  card: /^\d{16}$/,
  iban: /^(IR)?\d{24}$/,
  account: /^\d{2,14}$/,
  bill: /^\d{5,}$/,
};

export function favorites(router: Router, bank: Bank) {
  keepSome(bank);

  /** With the pictures and the bank that a row shows. */
  const complete = (item: api.FavoriteItem): api.FavoriteItem => {
    if (item.type === "phone") return item;
    if (item.type === "bill") return { ...item, icon: iconUrl(billIcons.get(item.subType) ?? "phone") };
    // An IBAN may be stored in either form, so IR is taken off if present and put back once. Both
    // forms thus reach inquire as the same number.
    const number = item.type === "iban" ? `IR${item.value.replace("IR", "")}` : item.value;
    return { ...item, bankInfo: inquire(bank, number).bankInfo };
  };

  router.on<typeof api.getFavoriteFilters>("GET", `${FAVORITE}/filters`, () => filters);

  router.on<typeof api.getFavoriteList>("GET", FAVORITE, ({ query, customer }) => {
    const types = query.getAll("types");
    const subtypes = query.getAll("subtypes");
    const wanted = searchPattern(query.get("search") ?? "");
    // Completing must precede the search, because the bank's name, one of the three searched
    // texts, isn't there until complete adds it. The type and subtype filters come first and spare
    // the bank lookup for items they drop.
    const found = bank.favorites
      .of(customer.userId)
      .filter((item) => types.length === 0 || types.includes("all") || types.includes(item.type))
      // Only bills have a kind of their own: whoever asks for some gets nothing else.
      .filter((item) => subtypes.length === 0 || subtypes.includes(item.subType ?? ""))
      .map(complete)
      .filter((item) =>
        [item.description, item.value, item.bankInfo?.persianName].some((text) => text && wanted.test(text)),
      );
    return pageOf(found, query);
  });

  router.on<typeof api.addFavoriteItem>("POST", FAVORITE, ({ body, customer }) => {
    if (!body.description?.trim()) throw new Refusal("عنوان را وارد کنید.", 400, "NO_TITLE");
    // A type without a pattern gives undefined here and is refused like a malformed value, so
    // unknown types never reach the list.
    if (!KEPT_VALUE[body.type]?.test(body.value)) throw new Refusal("شماره معتبر نیست.", 400, "INVALID_VALUE");
    if (body.type === "bill" && !getBillLabel(body.subType)) throw new Refusal("نوع قبض معتبر نیست.", 400, "NO_KIND");
    bank.favorites.add(customer.userId, body);
    return new Reply(null, "به علاقه‌مندی‌ها افزوده شد.");
  });

  router.on<typeof api.editFavoriteItem>("PUT", `${FAVORITE}/edit`, ({ body, customer }) => {
    const item = bank.favorites.of(customer.userId).find((one) => one.id === body.id);
    if (!item) throw new Refusal("این مورد پیدا نشد.", 404, "NOT_FOUND");
    // Changes the description in the item found and returns that item. Type and value stay as they
    // were, and fields other than the description in the request are ignored.
    return Object.assign(item, { description: body.description });
  });

  router.on("DELETE", `${FAVORITE}/[id]`, ({ params, customer }) => {
    bank.favorites.remove(customer.userId, params.id ?? "");
    return new Reply(null, "حذف شد.");
  });
}

/** The first customer keeps a long list with a few odd entries, the second one number, the others none. */
function keepSome(bank: Bank) {
  // Two customers are needed because each list holds the other one's phone.
  const [first, second] = bank.customers;
  if (!first || !second) return;
  const kept: [type: "phone" | "card" | "iban" | "account", description: string, value: string][] = [
    ["phone", "خودم", first.phone],
    ["phone", "امیر کریمی", second.phone],
    ["phone", "بابا", "989121234567"],
    ["phone", "", "09211112233"],
    ["phone", "دفتر", "02188776655"],
    ["phone", "همکارم در شرکت بازرگانی آفتاب مهر ایرانیان", "09015556677"],
    ["phone", "مغازه", "09320001122"],
    ["phone", "علی", "09361239876"],
    ["phone", "زهرا", "09197654321"],
    ["phone", "مودم خانه", "09413332211"],
    ["phone", "مادربزرگ", "09138887766"],
    ["phone", "نگهبان ساختمان", "09924445566"],
    ["card", "صاحب‌خانه", "6037991122334455"],
    ["card", "امیر کریمی", second.pan ?? ""],
    ["iban", "بیمه", "930560000000001234567890"],
    ["account", "پس‌انداز", first.depositNumber.replaceAll("-", "")],
  ];
  // Goes through addOld and not through the route, so KEPT_VALUE isn't applied. The phone starting
  // with 98 and the entry with an empty description would both be refused there.
  bank.favorites.addOld(
    first.userId,
    kept.map(([type, description, value]) => ({ type, description, value })),
  );
  // The mirror of the second entry above: each of the two has the other saved as a phone contact.
  bank.favorites.addOld(second.userId, [{ type: "phone", description: "سارا رضایی", value: first.phone }]);
}
