/*
 * Keeps orders for metal cards and takes each from draft through payment to its end. Confirming
 * takes the metal out of the customer's savings and asks for the fees; the payment's callback then
 * moves the order on to PREPARING. Going back to a draft, withdrawing and running out of time all
 * pass through one private step that closes the payment and returns the metal. The status decides
 * which of these may happen, so what one confirmation took is returned at most once.
 */
import type { PhysicalDeliveryStatusEnum } from "@/screens/physical-delivery/api";
import type { PhysicalDeliveryCommodityEnum } from "@/screens/physical-delivery/commodity";
import { randomInt, randomUUID } from "node:crypto";
import type { Bank } from "./bank";
import type { Customer } from "./customers";
import { Refusal } from "./http";
import { OUTSIDE } from "./ledger";
import type { Payment } from "./payments";

interface MetalCard {
  id: string;
  name: string;
  milligrams: number;
}

/**
 * Weights are kept in whole milligrams so that sums stay exact: 0.5 grams becomes 500, under the
 * id gold-0.5.
 */
const card = (metal: string, grams: number, words: string): MetalCard => ({
  id: `${metal}-${grams}`,
  name: `کارت ${words}`,
  milligrams: grams * 1000,
});

/**
 * The making fee is for one card, whatever it weighs. "as const" keeps the asset and service names
 * as literal types and the cards as tuples of known length.
 */
export const metals = {
  GOLD: {
    asset: "gold",
    service: "TIKSA_GOLD",
    title: "طلا",
    makingFee: 850_000,
    cards: [
      card("gold", 0.5, "طلای نیم‌گرمی"),
      card("gold", 1, "طلای یک‌گرمی"),
      card("gold", 5, "طلای پنج‌گرمی"),
      card("gold", 10, "طلای ده‌گرمی"),
    ],
  },
  SILVER: {
    asset: "silver",
    service: "TIKSA_SILVER",
    title: "نقره",
    makingFee: 240_000,
    cards: [
      card("silver", 5, "نقرهٔ پنج‌گرمی"),
      card("silver", 10, "نقرهٔ ده‌گرمی"),
      card("silver", 50, "نقرهٔ پنجاه‌گرمی"),
      card("silver", 100, "نقرهٔ صدگرمی"),
    ],
  },
} as const;

export const branches = [
  { id: "11", name: "شعبه مرکزی ولیعصر", address: "تهران، خیابان ولیعصر، بالاتر از میدان ونک، پلاک ۲۵۸۰" },
  { id: "12", name: "شعبه بازار بزرگ", address: "تهران، خیابان پانزده خرداد، روبه‌روی سبزه‌میدان، پلاک ۴۱" },
  {
    id: "21",
    name: "شعبه چهارباغ عباسی",
    address: "اصفهان، خیابان چهارباغ عباسی، نرسیده به سی‌وسه‌پل، ساختمان زاینده‌رود، طبقه همکف",
  },
  { id: "31", name: "شعبه احمدآباد", address: "مشهد، بلوار احمدآباد، نبش خیابان قائم، پلاک ۱۱۲" },
];

export type Branch = (typeof branches)[number];

export interface Order {
  /** Also its tracking id, from the first step on. */
  id: string;
  owner: Customer;
  commodity: PhysicalDeliveryCommodityEnum;
  serialNumber: string;
  createdAt: Date;
  /** A draft is an order that isn't confirmed yet. */
  status: "DRAFT" | PhysicalDeliveryStatusEnum;
  /** In rials, as the customer was told it at the first step. */
  pricePerGram: number;
  lines: { card: MetalCard; count: number }[];
  branch?: Branch;
  /**
   * The latest request for payment. It stays here after the order ends, because refundOf still
   * reads its discount; the next confirm replaces it.
   */
  payment?: Payment;
  receiptId?: string;
}

const TRANSPORT_FEE = 500_000;
const PAID_WITHIN_MS = 15 * 60_000;

/**
 * Two cards of 500 mg and one of 5000 mg make 2 * 500 + 5000 = 6000. No lines make 0.
 */
export const milligramsOf = ({ lines }: Pick<Order, "lines">) =>
  lines.reduce((sum, { card: { milligrams }, count }) => sum + milligrams * count, 0);

/**
 * Making is charged for each card, transport once for the order: two gold cards cost 2 * 850,000 +
 * 500,000 = 2,200,000.
 */
export function feesOf({ commodity, lines }: Order) {
  const making = lines.reduce((sum, { count }) => sum + metals[commodity].makingFee * count, 0);
  return { making, transport: TRANSPORT_FEE, total: making + TRANSPORT_FEE };
}

/** What comes back when it is cancelled: without what a coupon has paid. */
export const refundOf = (order: Order) => feesOf(order).total - (order.payment?.discount ?? 0);

/**
 * In these two states the order holds metal that confirm took. A draft has taken none yet.
 */
export const canWithdraw = ({ status }: Order) => status === "PENDING_PAYMENT" || status === "PREPARING";

/** Metal that customers fetch at a branch. It leaves their holding when they confirm the order, before they pay. */
export class Deliveries {
  /** The newest first. */
  private orders: Order[] = [];

  constructor(private bank: Bank) {}

  /**
   * Whatever is in past replaces the defaults, id and status included, since it is spread last. No
   * metal moves here, even if past brings a status later than DRAFT.
   */
  begin(owner: Customer, commodity: PhysicalDeliveryCommodityEnum, past: Partial<Order> = {}): Order {
    const order: Order = {
      id: randomUUID(),
      owner,
      commodity,
      serialNumber: String(randomInt(1e7, 1e8)),
      createdAt: new Date(),
      status: "DRAFT",
      pricePerGram: this.bank.savings.price(metals[commodity].asset),
      lines: [],
      ...past,
    };
    // The place in the list comes from the order of calls and not from createdAt, so older orders
    // have to be added first.
    this.orders.unshift(order);
    return order;
  }

  of(customer: Customer): Order[] {
    return this.orders.filter(({ owner, status }) => owner === customer && status !== "DRAFT");
  }

  find(customer: Customer, id: string | undefined): Order {
    // Customers are compared as objects, so it takes the bank's own instance and not a copy.
    // Somebody else's order gets the same answer as an unknown id.
    const order = this.orders.find((one) => one.id === id && one.owner === customer);
    if (!order) throw new Refusal("این درخواست پیدا نشد.", 404, "DELIVERY_NOT_FOUND");
    return order;
  }

  /** For a change: whoever comes back from the checkout without having paid goes on with the same order. */
  draft(customer: Customer, trackingId: string): Order {
    const order = this.find(customer, trackingId);
    // The metal has to come back before the caller changes the lines, because end works out the
    // weight from the lines as they are then.
    if (order.status === "PENDING_PAYMENT") this.end(order, "DRAFT");
    if (order.status !== "DRAFT")
      throw new Refusal("این درخواست بسته شده است. درخواست تازه‌ای ثبت کنید.", 409, "CLOSED");
    return order;
  }

  confirm(order: Order): Payment {
    const { owner, commodity, lines, branch, status } = order;
    // Whoever asks again hasn't got the answer, without which nobody can pay.
    if (status === "PENDING_PAYMENT" && order.payment) return order.payment;
    if (status !== "DRAFT") throw new Refusal("این سفارش پیش از این ثبت شده است.", 409, "ALREADY_ORDERED");
    if (!branch || lines.length === 0) throw new Refusal("سفارش کامل نیست.", 400, "INCOMPLETE");
    const { asset, title, service } = metals[commodity];
    // Comes before the request for payment: if it throws, the order is still a draft and there is
    // nothing to pay.
    this.bank.savings.take(owner, asset, milligramsOf(order));
    const payment = this.bank.payments.request({
      owner: owner.userId,
      title: `تحویل فیزیکی ${title}`,
      amount: feesOf(order).total,
      rows: [{ persianName: "شعبه تحویل", value: branch.name }],
      service,
      expiresAt: Date.now() + PAID_WITHIN_MS,
      // The metal was taken at confirm, so only the status and the receipt change. Leaving
      // PENDING_PAYMENT also makes the timer below do nothing.
      onPaid: (receiptId) => Object.assign(order, { status: "PREPARING", receiptId }),
    });
    Object.assign(order, { status: "PENDING_PAYMENT", createdAt: new Date(), payment });
    // A moment later than the checkout closes, so that nobody pays for what was given back.
    setTimeout(() => {
      // The order may have gone back to a draft and been confirmed again, say after 10 minutes.
      // The first timer then finds another payment and leaves the order to the second one. The
      // call to unref lets the process exit while a timer is waiting.
      if (order.status === "PENDING_PAYMENT" && order.payment === payment) this.end(order, "PAYMENT_EXPIRED");
    }, PAID_WITHIN_MS + 1000).unref();
    return payment;
  }

  /** Gives back the metal, and what was paid for its cards. */
  withdraw(order: Order) {
    // The status is read before end overwrites it, since the refund below depends on what it was.
    const { owner, commodity, status } = order;
    if (!canWithdraw(order)) {
      const why = status === "WITHDRAWN" ? "این سفارش پیش از این لغو شده است." : "این سفارش دیگر قابل لغو نیست.";
      throw new Refusal(why, 409, "NOT_WITHDRAWABLE");
    }
    this.end(order, "WITHDRAWN");
    // Before payment only metal was taken, so there is no money to return and no receipt to write.
    if (status !== "PREPARING") return;
    const title = `بازگشت هزینهٔ تحویل فیزیکی ${metals[commodity].title}`;
    const amount = refundOf(order);
    this.bank.ledger.move(OUTSIDE, owner.depositNumber, amount, title);
    this.bank.receipts.write({
      owner: owner.userId,
      service: metals[commodity].service,
      type: "DEPOSIT",
      title,
      amount,
      rows: [{ persianName: "کد رهگیری سفارش", value: order.serialNumber }],
    });
  }

  /**
   * Adds the metal each time it is called and checks nothing, so callers must first make sure that
   * the order is in a state that holds metal, and that its lines are still those it was confirmed
   * with.
   */
  private end(order: Order, status: Order["status"]) {
    // Zero lies before any present time, so the old request can't be paid after the metal has gone
    // back.
    if (order.payment) order.payment.expiresAt = 0;
    this.bank.savings.add(order.owner, metals[order.commodity].asset, milligramsOf(order));
    order.status = status;
  }
}
