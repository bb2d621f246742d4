/*
 * Looks up gift cards and turns them into metal savings. The cards sit in one map in memory,
 * filled when the routes are registered, so a restart brings back the states listed here. An
 * inquiry only reads a card, while a purchase marks that same object used, adds its weight to the
 * customer's savings and writes a receipt. Both routes share one lookup that ties a code to its
 * metal, and both value the weight at the price of the moment.
 */
import type * as giftCards from "@/screens/gift-cards/api";
import type * as api from "@/screens/investment/api";
import type { Metal } from "@/screens/investment/portfolios";
import type { Bank } from "../bank";
import { Refusal, type Router } from "../http";
import { rials } from "../receipts";
import { grams, metalNames, metalServices } from "./metals";

/** Scratch cards that are worth a weight of gold or of silver, once. */
export function metalGiftCards(router: Router, { savings, receipts }: Bank) {
  const cards = new Map([
    ["GOLD-GIFT-1405", { metal: "gold", milligrams: 250, isUsed: false }],
    ["GOLD-GIFT-1406", { metal: "gold", milligrams: 250, isUsed: false }],
    ["SILVER-GIFT-1405", { metal: "silver", milligrams: 5_000, isUsed: false }],
    ["SILVER-GIFT-1404", { metal: "silver", milligrams: 2_000, isUsed: true }],
  ]);
  // A code of the other metal is refused just like an unknown one: GOLD-GIFT-1405 asked for as
  // silver throws.
  const cardOf = (code = "", metal: Metal) => {
    const card = cards.get(code);
    if (card?.metal === metal) return card;
    throw new Refusal(`این کد کارت هدیه ${metalNames[metal]} نیست.`, 400, "INVALID_GIFT_CARD");
  };
  // The price is per gram, hence the division by 1000. Part of a rial is rounded up: 250 mg at
  // 70,001 a gram is 17,500.25, so 17,501.
  const worthOf = (milligrams: number, metal: Metal) => Math.ceil((milligrams * savings.price(metal)) / 1000);

  router.on<typeof giftCards.inquireGiftCard>("GET", "/gw/v1/gift-cards/inquire/[code]", ({ params, query }) => {
    // A missing or unknown gift type counts as gold.
    const metal = query.get("giftType") === "SILVER" ? "silver" : "gold";
    const { milligrams, isUsed } = cardOf(params.code, metal);
    return {
      status: isUsed ? "USED" : "ACTIVE",
      items: [
        { persianName: `وزن ${metalNames[metal]}`, ...grams(milligrams) },
        { persianName: "ارزش امروز", ...rials(worthOf(milligrams, metal)) },
        { persianName: "وضعیت", value: isUsed ? "استفاده‌شده" : "فعال" },
      ],
    };
  });

  for (const metal of ["gold", "silver"] as const) {
    router.on<typeof api.purchaseByGiftCard>(
      "POST",
      `/gw/v1/invest/${metal}/purchase-by-gift-card`,
      ({ body, customer }) => {
        const card = cardOf(body.code, metal);
        if (card.isUsed) throw new Refusal("این کارت هدیه پیش از این استفاده شده است.", 409, "USED_GIFT_CARD");
        // Set on the object that the map holds, before the savings change, so the next purchase
        // with this code gets the 409.
        card.isUsed = true;
        savings.add(customer, metal, card.milligrams);
        const receiptId = receipts.write({
          owner: customer.userId,
          service: metalServices[metal],
          type: "DEPOSIT",
          title: `خرید ${metalNames[metal]} با کارت هدیه`,
          amount: worthOf(card.milligrams, metal),
          rows: [{ persianName: `وزن ${metalNames[metal]}`, ...grams(card.milligrams) }],
        });
        return { receiptId };
      },
    );
  }
}
