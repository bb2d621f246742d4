/*
 * Holds at most one card per customer in memory and works out what can be done with it. `Cards`
 * issues cards for the customers who start with a number. The number lies both on the card and on
 * the customer, so `issue` and `close` change the two together. Delivery steps and the next page
 * are not stored but derived from the card on each call.
 */
import type { CardTemplate, ClientCardPageEnum, ClientDeliveryStepEnum, PanModeEnum } from "@/screens/cards/api";
import { randomInt } from "node:crypto";
import { panOf, type Customer } from "./customers";
import { Refusal } from "./http";

/** The PINs of every new card. */
export const FIRST_PIN = "1234";
const SECOND_PIN = "12345";

const DELIVERY_STEPS: ClientDeliveryStepEnum[] = ["REGISTERED", "PREPARING", "SENT"];
const STEP_TAKES_MS = 20_000;

interface Delivery {
  address: { address: string; postalCode: string };
  orderedAt: number;
  postalTrackingCode: string;
  hasArrived: boolean;
}

export interface BankCard {
  pan: string;
  cvv2: string;
  design: CardTemplate;
  pins: { first: string; second: string };
  /** With its dynamic password. */
  isActivated: boolean;
  isBlocked: boolean;
  delivery?: Delivery;
}

const design = (code: string, title: string, amount?: number, selectable?: boolean): CardTemplate => ({
  code,
  title,
  frontImage: `/icons/cards/front-${code}.svg`,
  backImage: `/icons/cards/back-${code}.svg`,
  amount,
  selectable,
});

export const designs = [
  design("crimson", "زرشکی"),
  design("night", "شب کویر"),
  design("forest", "جنگل هیرکانی"),
  design("sunset", "غروب خلیج فارس"),
];
export const fanDesigns = [
  design("black", "فلزی مشکی", 18_500_000),
  design("golden", "فلزی طلایی", 24_000_000),
  design("steel", "فلزی نقره‌ای", 18_500_000, false),
];

export function designOf(offered: CardTemplate[], code: string): CardTemplate {
  // Only an explicit `false` withdraws a design; leaving `selectable` out keeps it on offer.
  const found = offered.find((one) => one.code === code && one.selectable !== false);
  if (!found) throw new Refusal("این طرح کارت موجود نیست.", 400, "INVALID_DESIGN");
  return found;
}

export function stepOf({ orderedAt, hasArrived }: Delivery): ClientDeliveryStepEnum {
  if (hasArrived) return "DELIVERED";
  // After 45 seconds 45 / 20 rounds down to 2, which is "SENT"; past the end of the list it stays
  // "SENT". Time alone doesn't deliver a card: that takes `hasArrived`.
  const passed = Math.floor((Date.now() - orderedAt) / STEP_TAKES_MS);
  return DELIVERY_STEPS[passed] ?? "SENT";
}

export const cardIdOf = ({ userId }: Customer) => userId.replace("user", "card");

/** What the customer does next with a card. */
export function nextPageOf({ isActivated, isBlocked, delivery }: BankCard): ClientCardPageEnum {
  // The order decides: a block outranks a pending delivery, and that outranks activation.
  if (isBlocked) return "REACTIVATE_CARD";
  if (delivery && !delivery.hasArrived) return "TRACK_DELIVERY";
  if (!isActivated) return "ACTIVATE_CARD";
  return delivery ? "DONE" : "REQUEST_DELIVERY";
}

/** The one card that each customer may have. */
export class Cards {
  private kept = new Map<string, BankCard>();
  /**
   * Lies above the numbers of the seeded customers, from which their first PANs are made, so new
   * PANs don't repeat those.
   */
  private serial = 200_000;

  constructor(customers: Customer[]) {
    for (const [at, customer] of customers.entries()) {
      if (!customer.pan) continue;
      const card = this.issue(customer, designs[0] as CardTemplate, "KEEP_OLD_PAN");
      card.isActivated = true;
      // The second customer has yet to ask for the delivery.
      if (at !== 1)
        this.deliver(card, customer.profile.address.list[0] ?? { address: "", postalCode: "" }).hasArrived = true;
    }
  }

  find({ userId }: Customer): BankCard | undefined {
    return this.kept.get(userId);
  }

  of(customer: Customer): BankCard {
    const card = this.find(customer);
    if (!card) throw new Refusal("شما کارت فعالی ندارید.", 404, "CARD_NOT_FOUND");
    return card;
  }

  /** A new card takes the place of the old one. */
  issue(customer: Customer, template: CardTemplate, panMode: PanModeEnum): BankCard {
    // Someone without a number gets a new one even when asking to keep the old.
    const keepsPan = panMode === "KEEP_OLD_PAN" && customer.pan;
    if (!keepsPan) customer.pan = panOf(++this.serial);
    const card: BankCard = {
      pan: customer.pan ?? "",
      cvv2: String(randomInt(100, 1000)),
      design: template,
      pins: { first: FIRST_PIN, second: SECOND_PIN },
      isActivated: false,
      isBlocked: false,
    };
    this.kept.set(customer.userId, card);
    return card;
  }

  deliver(card: BankCard, address: Delivery["address"]): Delivery {
    // Two draws of 12 digits make 24, more than `randomInt` can give at once.
    const postalTrackingCode = `${randomInt(1e11, 1e12)}${randomInt(1e11, 1e12)}`;
    card.delivery = { address, orderedAt: Date.now(), postalTrackingCode, hasArrived: false };
    return card.delivery;
  }

  close(customer: Customer) {
    // Called for its refusal: without a card nothing below runs.
    this.of(customer);
    this.kept.delete(customer.userId);
    customer.pan = undefined;
  }
}
