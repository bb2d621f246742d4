import type * as api from "@/screens/cards/api";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import type { Router } from "../http";

const CARD = "/gw/v1/banking/card";

const operation = (name: string, label: string, items?: api.CardOperation[]): api.CardOperation => ({
  name,
  label,
  items,
});

const operations = [
  operation("CARD_INFO", "اطلاعات کارت"),
  operation("CARD_TRANSACTIONS", "گردش کارت"),
  operation("GET_CVV2", "دریافت CVV2 با پیامک"),
  operation("CARD_PIN_SETTINGS", "تنظیمات رمز کارت", [
    operation("CARD_PIN_SETTINGS_CHANGE_FIRST_PASSWORD", "تغییر رمز اول"),
    operation("CARD_PIN_SETTINGS_CHANGE_SECOND_PASSWORD", "تغییر رمز دوم"),
  ]),
  operation("REISSUE_CARD", "صدور مجدد کارت", [
    operation("REISSUE_CARD_KEEP_OLD_PAN", "با شماره کارت فعلی"),
    operation("REISSUE_CARD_NEW_PAN", "با شماره کارت جدید"),
  ]),
  operation("DEACTIVATION", "غیرفعال‌سازی کارت", [
    operation("TEMPORARY_CARD_DEACTIVATION", "غیرفعال‌سازی موقت"),
    operation("PERMANENT_CARD_DEACTIVATION", "غیرفعال‌سازی دائم"),
  ]),
];

/** A card draws on its owner's account; the second customer has yet to ask for its delivery. */
export function cards(router: Router, bank: Bank) {
  const cardOf = ({ pan, depositNumber, userId }: Customer, origin: string): api.CardRecord | undefined =>
    pan
      ? {
          id: userId.replace("user", "card"),
          balance: bank.ledger.holding(depositNumber).balance,
          cardNumber: pan,
          expirationDate: "09/05",
          cvv2: "482",
          frontImage: `${origin}/icons/cards/front.svg`,
          backImage: `${origin}/icons/cards/back.svg`,
          depositNumber,
          nextClientPage: userId === "user-100002" ? "REQUEST_DELIVERY" : "DONE",
        }
      : undefined;

  router.on<typeof api.getCardList>("GET", CARD, ({ origin, customer }) => {
    const card = cardOf(customer, origin);
    return card ? [card] : [];
  });
  router.on<typeof api.getCardDetails>("GET", `${CARD}/details`, ({ origin, customer }) => {
    const card = cardOf(customer, origin);
    return { card, operations: card ? operations : [] };
  });
  router.on("POST", `${CARD}/otp`, ({ customer }) => {
    bank.sendCode(`card:${customer.userId}`, customer.phone);
    return null;
  });
}
