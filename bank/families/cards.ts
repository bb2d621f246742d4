/*
 * Serves the card screens: shows a customer's card, takes orders for one, tracks its delivery,
 * sets PINs, and blocks, reopens or closes it. Handlers look the card up in `bank.cards` on each
 * request; only the closures of a pending payment hold on to one. Steps that cost money answer
 * with a `paymentId` and change the card later, in `onPaid`. Because time passes in between, those
 * payments also carry an `isDue` check against the card seen at the request. An ordinary card is
 * issued first, then its delivery is ordered, and arrival can be confirmed once it is `SENT`.
 */
import type * as api from "@/screens/cards/api";
import { randomInt } from "node:crypto";
import type { Bank } from "../bank";
import { cardIdOf, designOf, designs, fanDesigns, nextPageOf, stepOf, type BankCard } from "../cards";
import type { Customer } from "../customers";
import { Refusal, Reply, type Router } from "../http";
import type { Payment } from "../payments";
import { iconUrl } from "../pictures";
import { rials } from "../receipts";

const CARD = "/gw/v1/banking/card";
const DELIVERY_FEE = 650_000;
/** There the bank's own messengers bring the cards, for nothing. */
const FREE_CITY = "ری";
/**
 * Exported, like the next one, because the config document shows the same fees; one constant keeps
 * the price shown and the price asked equal.
 */
export const BLOCKING_FEE = 50_000;
export const REACTIVATION_FEE = 80_000;

const operation = (name: string, label: string, items?: api.CardOperation[]): api.CardOperation => ({
  name,
  label,
  items,
});

const closing = operation("PERMANENT_CARD_DEACTIVATION", "حذف کارت");
const information = operation("CARD_INFO", "اطلاعات کارت");

/**
 * The order of the tests matters: no card leaves only the request for one, and a blocked card gets
 * three entries whatever its other fields say. A working card with `isActivated` true gets six,
 * since `ACTIVATE_CARD` drops out.
 */
function operationsOf(card: BankCard | undefined): api.CardOperation[] {
  if (!card) return [operation("ISSUE_CARD", "درخواست کارت")];
  if (card.isBlocked) return [information, operation("REACTIVATE", "فعال‌سازی کارت"), closing];
  return [
    information,
    operation("CARD_TRANSACTIONS", "گردش کارت"),
    ...(card.isActivated ? [] : [operation("ACTIVATE_CARD", "فعال‌سازی رمز پویا")]),
    operation("GET_CVV2", "دریافت CVV2 با پیامک"),
    operation("CARD_PIN_SETTINGS", "تنظیمات رمز کارت", [
      operation("CARD_PIN_SETTINGS_CHANGE_FIRST_PASSWORD", "تغییر رمز اول"),
      operation("CARD_PIN_SETTINGS_CHANGE_SECOND_PASSWORD", "تغییر رمز دوم"),
    ]),
    operation("REISSUE_CARD", "صدور مجدد کارت", [
      operation("REISSUE_CARD_KEEP_OLD_PAN", "با شماره کارت فعلی"),
      operation("REISSUE_CARD_NEW_PAN", "با شماره کارت جدید"),
    ]),
    operation("DEACTIVATION", "مسدودسازی و حذف کارت", [
      operation("TEMPORARY_CARD_DEACTIVATION", "مسدودسازی موقت"),
      closing,
    ]),
  ];
}

/** A card draws on its owner's account. */
export function cards(router: Router, bank: Bank) {
  const recordOf = (customer: Customer): api.CardRecord | undefined => {
    const card = bank.cards.find(customer);
    if (!card) return undefined;
    const { frontImage, backImage } = card.design;
    return {
      id: cardIdOf(customer),
      balance: bank.ledger.holding(customer.depositNumber).balance,
      cardNumber: card.pan,
      expirationDate: "09/05",
      cvv2: card.cvv2,
      frontImage,
      backImage,
      depositNumber: customer.depositNumber,
      nextClientPage: nextPageOf(card),
    };
  };
  // Ids count from one within this customer's own list: `address-2` becomes 2, then index 1. A
  // missing id gives `NaN` and an empty one gives -1; neither finds an entry, so both end in the
  // same 404 as an unknown address.
  const addressOf = ({ profile }: Customer, id: string | null) => {
    const address = profile.address.list[Number(id?.replace("address-", "")) - 1];
    if (!address) throw new Refusal("نشانی پیدا نشد.", 404, "ADDRESS_NOT_FOUND");
    return address;
  };
  // Compares whole parts of the address between Persian commas, so the city's letters inside a
  // longer word do not make delivery free.
  const deliveryFeeOf = ({ address }: { address: string }) =>
    address.split("، ").includes(FREE_CITY) ? 0 : DELIVERY_FEE;
  const askToPay = ({ userId: owner }: Customer, asked: Pick<Payment, "title" | "amount" | "isDue" | "onPaid">) => ({
    paymentId: bank.payments.request({ owner, rows: [], service: "TIKSA_BANK_ACCOUNT", ...asked }).id,
  });

  router.on<typeof api.getCardList>("GET", CARD, ({ customer }) => {
    const card = recordOf(customer);
    return card ? [card] : [];
  });
  router.on<typeof api.getCardDetails>("GET", `${CARD}/details`, ({ customer }) => ({
    card: recordOf(customer),
    operations: operationsOf(bank.cards.find(customer)),
  }));

  // The order
  router.on<typeof api.getCardTemplates>("GET", `${CARD}/templates`, () => ({ templates: designs }));
  router.on<typeof api.getEligibilityReissue>("GET", `${CARD}/reissue/eligibility`, ({ customer }) =>
    Boolean(bank.cards.find(customer)),
  );
  router.on<typeof api.issueCard>("POST", CARD, ({ body, customer }) => {
    if (bank.cards.find(customer)) throw new Refusal("شما یک کارت دارید.", 409, "ALREADY_ISSUED");
    bank.cards.issue(customer, designOf(designs, body.cardTemplateCode), "NEW_PAN");
    return null;
  });
  router.on<typeof api.reIssueCard>("POST", `${CARD}/reissue`, ({ body, customer }) => {
    bank.cards.of(customer);
    bank.cards.issue(customer, designOf(designs, body.cardTemplateCode), body.panMode);
    return null;
  });
  router.on<typeof api.activateCard>("POST", `${CARD}/activate`, ({ customer }) => {
    bank.cards.of(customer).isActivated = true;
    return new Reply(null, "رمز پویای کارت شما فعال شد.");
  });
  router.on<typeof api.getCardDeliverySummary>("GET", `${CARD}/summary`, ({ query, customer }) => {
    const { design } = bank.cards.of(customer);
    const address = addressOf(customer, query.get("addressId"));
    const fee = rials(deliveryFeeOf(address));
    return {
      cardTemplateUrl: design.frontImage,
      cardTitle: design.title,
      ...address,
      sections: [
        [{ persianName: "زمان تحویل", value: "۳ تا ۷", unit: "روز کاری" }],
        [{ persianName: "هزینه ارسال", ...fee }],
      ],
      items: [{ persianName: "مبلغ قابل پرداخت", ...fee }],
      hint: "کارت فقط به صاحب حساب و با کارت ملی تحویل داده می‌شود.",
    };
  });
  router.on<typeof api.initiateCardOrder>("POST", `${CARD}/order`, ({ body, customer }) => {
    const card = bank.cards.of(customer);
    const address = addressOf(customer, body.addressId);
    if (card.delivery) throw new Refusal("ارسال این کارت پیش از این ثبت شده است.", 409, "ALREADY_ORDERED");
    const deliver = () => void bank.cards.deliver(card, address);
    // Until the payment is made, another card may take this one's place, or a second order may get
    // its delivery registered; either makes this false.
    const isDue = () => bank.cards.find(customer) === card && !card.delivery;
    const amount = deliveryFeeOf(address);
    // Free delivery skips the payment: it is registered at once and the answer has no `paymentId`.
    // With a fee of 650,000 the same step waits for `onPaid`.
    if (amount > 0) return askToPay(customer, { title: "ارسال کارت", amount, isDue, onPaid: deliver });
    deliver();
    return {};
  });

  // Delivery
  const deliveryOf = (customer: Customer) => {
    const card = bank.cards.of(customer);
    if (!card.delivery) throw new Refusal("برای این کارت ارسالی ثبت نشده است.", 404, "DELIVERY_NOT_FOUND");
    // The spread gives callers a `delivery` they need not test again. The card is copied but the
    // delivery object is shared, so setting `hasArrived` on it reaches the card that `of`
    // returned, while a new value for one of the copy's own fields would not.
    return { ...card, delivery: card.delivery };
  };
  router.on<typeof api.cardDeliveryTracking>("GET", `${CARD}/delivery/tracking`, ({ customer }) => {
    const { delivery, design } = deliveryOf(customer);
    const deliveryStep = stepOf(delivery);
    const isSent = deliveryStep === "SENT";
    return {
      deliveryStep,
      cardTemplate: design,
      deliveryAddress: delivery.address,
      postalTrackingCode: isSent ? delivery.postalTrackingCode : undefined,
      statusDescription: isSent ? "مامور پست پیش از تحویل با شما تماس می‌گیرد." : undefined,
    };
  });
  router.on("POST", `${CARD}/delivery/confirm`, ({ customer }) => {
    const { delivery } = deliveryOf(customer);
    if (stepOf(delivery) !== "SENT") throw new Refusal("کارت هنوز ارسال نشده است.", 400, "NOT_SENT");
    delivery.hasArrived = true;
    return null;
  });

  // PINs and codes
  const codeKey = ({ userId }: Customer) => `card:${userId}`;
  router.on("POST", `${CARD}/otp`, ({ customer }) => {
    bank.cards.of(customer);
    // The key holds the user and not the purpose, so this one route serves both PIN resets and the
    // CVV2 message.
    bank.sendCode(codeKey(customer), customer.phone);
    return null;
  });
  for (const pin of ["first", "second"] as const) {
    // Anchored at both ends, so the whole text must be digits 0 to 9: four for the first PIN, 5 to
    // 16 for the second. `\d` in JavaScript does not match Persian digits.
    const length = pin === "first" ? /^\d{4}$/ : /^\d{5,16}$/;
    router.on<typeof api.changeFirstPassword>("PATCH", `${CARD}/passwords/${pin}`, ({ body, customer }) => {
      const { pins } = bank.cards.of(customer);
      if (body.currentPassword !== pins.first) throw new Refusal("رمز فعلی کارت نادرست است.", 400, "INVALID_PIN");
      if (!length.test(body.newPassword)) throw new Refusal("رمز جدید معتبر نیست.", 400, "INVALID_NEW_PIN");
      pins[pin] = body.newPassword;
      return null;
    });
    router.on<typeof api.resetFirstPassword>("POST", `${CARD}/passwords/${pin}/reset`, ({ body, customer }) => {
      const { pins } = bank.cards.of(customer);
      bank.checkCode(codeKey(customer), body.otp);
      // The upper bound of `randomInt` is excluded: 1,000 to 9,999 has four digits and 100,000 to
      // 999,999 has six, so both fit the length rules above without padding.
      pins[pin] = String(pin === "first" ? randomInt(1000, 10_000) : randomInt(100_000, 1_000_000));
      bank.sendMessage(customer.phone, `رمز تازه کارت شما: ${pins[pin]}`);
      return null;
    });
  }
  router.on<typeof api.sendCvv2BySms>("POST", `${CARD}/cvv2/send`, ({ body, customer }) => {
    const { cvv2 } = bank.cards.of(customer);
    bank.checkCode(codeKey(customer), body.otp);
    bank.sendMessage(customer.phone, `CVV2 کارت شما: ${cvv2}`);
    return null;
  });

  // Blocking, taking back into use, closing
  const setBlocked = (title: string, isBlocked: boolean, amount: number) => (call: { customer: Customer }) => {
    const card = bank.cards.of(call.customer);
    // `isBlocked` is the state wanted, so one handler serves both directions. With true and 50,000
    // on a working card, this test passes, a payment of 50,000 is asked for, and the flag turns
    // true in `onPaid`.
    if (card.isBlocked === isBlocked) throw new Refusal("این کار پیش از این انجام شده است.", 409, "ALREADY_DONE");
    // Two payments for the same change may be open at once; after the first is paid the flag has
    // its new value and the other stops being due.
    const isDue = () => bank.cards.find(call.customer) === card && card.isBlocked !== isBlocked;
    return askToPay(call.customer, { title, amount, isDue, onPaid: () => void (card.isBlocked = isBlocked) });
  };
  router.on<typeof api.initiateTemporaryDeactivation>(
    "POST",
    `${CARD}/temporary-deactivation`,
    setBlocked("مسدودسازی موقت کارت", true, BLOCKING_FEE),
  );
  router.on<typeof api.initiateReactivation>(
    "POST",
    `${CARD}/reactivation`,
    setBlocked("فعال‌سازی کارت", false, REACTIVATION_FEE),
  );
  router.on("POST", `${CARD}/close`, ({ customer }) => {
    bank.cards.close(customer);
    return null;
  });

  // The fan card
  router.on<typeof api.getVipCardTemplates>("GET", `${CARD}/vip/templates`, () => ({ templates: fanDesigns }));
  router.on<typeof api.getVipCardSummary>("GET", `${CARD}/vip/summary`, ({ query }) => {
    // A fan design without a price counts as 0, here and in the order, so the sum shown is the sum
    // charged: a design of 1,000,000 comes to 1,650,000 in both.
    const { title = "", amount = 0 } = designOf(fanDesigns, query.get("templateCode") ?? "");
    return {
      title: "سفارش کارت هواداری",
      iconUrl: iconUrl("card"),
      sections: [
        [
          { persianName: "طرح کارت", value: title },
          { persianName: "قیمت کارت", ...rials(amount) },
          { persianName: "هزینه ارسال", ...rials(DELIVERY_FEE) },
        ],
      ],
      items: [{ persianName: "مبلغ قابل پرداخت", ...rials(amount + DELIVERY_FEE) }],
    };
  });
  router.on<typeof api.initiateVipCardOrder>("POST", `${CARD}/vip/order`, ({ body, customer }) => {
    const design = designOf(fanDesigns, body.cardTemplateCode);
    const address = addressOf(customer, body.addressId);
    const before = bank.cards.find(customer);
    return askToPay(customer, {
      title: "کارت هواداری",
      amount: (design.amount ?? 0) + DELIVERY_FEE,
      // `before` is undefined for a customer who has no card yet; the comparison then holds as
      // long as none has been issued meanwhile.
      isDue: () => bank.cards.find(customer) === before,
      onPaid: () => {
        // Issuing waits for the payment, so an abandoned order leaves the present card as it is.
        // Delivery comes last because it needs the card that `issue` returns. The address was
        // resolved before the payment, where a bad id can still be refused.
        const card = bank.cards.issue(customer, design, body.panMode);
        card.isActivated = body.dynamicPasswordActivated;
        bank.cards.deliver(card, address);
      },
    });
  });
}
