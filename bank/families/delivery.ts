/*
 * Serves the life of an order of metal cards, from the list and its details to placing and
 * cancelling. Placing runs over several requests tied together by the trackingId: initiate begins
 * an order, evaluate prices a choice without storing it, select-items and select-branch write the
 * lines and the branch, and confirm returns the id of a payment. The orders live in one Deliveries
 * object shared by the handlers, and each handler looks its order up for the customer who asks.
 * Weights are kept in milligrams and leave as grams.
 */
import type * as api from "@/screens/physical-delivery/api";
import { formattedFullDate, formattedTime } from "@/core/format/dates";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { DAY_MS, isAskedFor } from "../days";
import { branches, canWithdraw, Deliveries, feesOf, metals, milligramsOf, type Order, refundOf } from "../deliveries";
import { pageOf, Refusal, Reply, type Router } from "../http";
import { iconUrl, illustrationUrl, type Drawing } from "../pictures";
import { inRials, rials } from "../receipts";
import { grams } from "./metals";

const DELIVERY = "/gw/v1/invest/physical-delivery";
/**
 * In seconds, not milliseconds, because it is added to a Unix time in seconds in the withdraw
 * summary.
 */
const WITHDRAWN_WITHIN_S = 120;

/** Each state in words, and the picture that stands for it. */
const states: Record<api.PhysicalDeliveryStatusEnum, [statusPersian: string, picture: Drawing]> = {
  PENDING_PAYMENT: ["در انتظار پرداخت", "wallet"],
  PREPARING: ["در حال آماده‌سازی", "gold"],
  READY_TO_DELIVER: ["آماده تحویل", "delivery"],
  DELIVERED: ["تحویل شده", "success"],
  WITHDRAWN: ["لغو شده", "error"],
  NOT_PICKED_UP: ["مراجعه نشده", "history"],
  PAYMENT_EXPIRED: ["پرداخت‌نشده", "history"],
};

/** By which the app's list can be filtered. */
export const deliveryStatuses = Object.entries(states).map(([status, [statusPersian]]) => ({ status, statusPersian }));

/**
 * DRAFT is no status of the app's enum and has no entry in the table, so a draft is shown as
 * awaiting payment. Without this mapping the lookup would give undefined and destructuring it in
 * describe would throw.
 */
const stateOf = ({ status }: Order) => states[status === "DRAFT" ? "PENDING_PAYMENT" : status];
const linesOf = ({ lines }: Order) =>
  lines.map(({ card, count }) => ({ persianName: card.name, value: count.toLocaleString("fa-IR"), unit: "عدد" }));

/**
 * Builds the detail view for both the single-order route and the reply to a cancellation, so the
 * two have the same shape. The rows in info are numbered from 1 in the order they are written
 * here; moving a row changes its order value.
 */
const describe = (order: Order): api.PhysicalDeliveryRequest => {
  const [statusPersian, picture] = stateOf(order);
  const info = [
    ["کد رهگیری", order.serialNumber],
    ["شعبه تحویل", `${order.branch?.name}\n${order.branch?.address}`],
    ["زمان ثبت", `${formattedFullDate(order.createdAt)}، ${formattedTime(order.createdAt)}`],
    ["هزینه ساخت و ارسال", inRials(feesOf(order).total)],
  ] as const;
  return {
    iconUrl: illustrationUrl(picture),
    statusPersian,
    items: info.map(([title, description], at) => ({ order: at + 1, title, description })),
    products: order.lines.map(({ card, count }) => ({
      productTypeId: card.id,
      name: card.name,
      count,
      iconUrl: iconUrl(metals[order.commodity].asset),
    })),
    archiveId: order.receiptId ?? "",
    canWithdraw: canWithdraw(order),
  };
};

/** One order in each state, and enough old ones for a second page. */
function orderInThePast(deliveries: Deliveries, customer: Customer) {
  // Begins an order with its state, date, lines and branch already filled in, instead of leading
  // it through the steps. The age also picks the contents: an odd daysAgo takes the second card
  // and an even one the first, so 75 gives cards[1] and 20 gives cards[0]. The remainder by
  // branches.length keeps the branch index in range.
  const past = (commodity: Order["commodity"], daysAgo: number, status: Order["status"], count = 1) =>
    deliveries.begin(customer, commodity, {
      status,
      createdAt: new Date(Date.now() - daysAgo * DAY_MS),
      lines: [{ card: metals[commodity].cards[daysAgo % 2 ? 1 : 0], count }],
      branch: branches[daysAgo % branches.length],
    });
  // Runs from month 18 down to 4, which makes 15 orders, the oldest 541 days old and the newest
  // 121. month * 30 + 1 is odd each time, so they all hold the second card. The count cycles with
  // the month: 18 gives 1, 17 gives 3 and 16 gives 2.
  for (let month = 18; month > 3; month--) past("GOLD", month * 30 + 1, "DELIVERED", 1 + (month % 3));
  past("GOLD", 75, "NOT_PICKED_UP");
  past("GOLD", 41, "WITHDRAWN", 2);
  past("SILVER", 33, "DELIVERED", 4);
  past("GOLD", 20, "PAYMENT_EXPIRED");
  past("GOLD", 9, "READY_TO_DELIVER");
  past("SILVER", 3, "READY_TO_DELIVER", 2);
  past("GOLD", 1, "PREPARING");
}

export function delivery(router: Router, bank: Bank) {
  const deliveries = new Deliveries(bank);
  // The past orders belong to the first customer; a bank without customers starts with none.
  if (bank.customers[0]) orderInThePast(deliveries, bank.customers[0]);

  router.on<typeof api.getPhysicalDeliveryRequests>("GET", DELIVERY, ({ query, customer }) => {
    const statuses = query.getAll("statuses");
    const commodity = query.get("commodity");
    // A filter that isn't sent lets everything through: no commodity means both metals, no
    // statuses means every status. The conditions are joined, so an order has to meet all those
    // that were sent.
    const found = deliveries
      .of(customer)
      .filter(
        (order) =>
          (!commodity || commodity === order.commodity) &&
          (statuses.length === 0 || statuses.includes(order.status)) &&
          isAskedFor(query, order.createdAt),
      );
    // The page is cut after filtering, so orders that don't match take up no room on it. The
    // branch is read with ?. because an order has none until select-branch sets it.
    return {
      requests: pageOf(found, query).map((order) => ({
        id: order.id,
        serialNumber: order.serialNumber,
        statusPersian: stateOf(order)[0],
        statusIconUrl: iconUrl(stateOf(order)[1]),
        branch: { name: order.branch?.name },
        totalGrams: milligramsOf(order) / 1000,
        totalPaymentAmount: feesOf(order).total,
        createdAt: order.createdAt.toISOString(),
      })),
    };
  });
  router.on<typeof api.getPhysicalDeliveryRequest>("GET", `${DELIVERY}/[id]`, ({ params, customer }) =>
    describe(deliveries.find(customer, params.id)),
  );

  // The order
  const linesFrom = ({ commodity }: Order, items: { productTypeId: string; count: number }[]): Order["lines"] =>
    items.map(({ productTypeId, count }) => {
      // Cards are looked up under the order's own metal, so the id of a silver card is refused in
      // a gold order.
      const card = metals[commodity].cards.find(({ id }) => id === productTypeId);
      // isSafeInteger turns away fractions, NaN and numbers too large to be exact, and the last
      // test turns away zero and negatives. One bad item refuses the whole list, so callers get
      // either complete lines or an exception.
      if (!card || !Number.isSafeInteger(count) || count < 1) {
        throw new Refusal("این کارت قابل سفارش نیست.", 400, "INVALID_PRODUCT");
      }
      return { card, count };
    });
  router.on<typeof api.initiatePhysicalDelivery>("POST", `${DELIVERY}/initiate`, ({ body, customer }) => {
    const { title, cards } = metals[body.commodity];
    // The price per gram is read from the order just begun. Evaluate reads it from the same order,
    // so both steps quote from one stored figure.
    const { id: trackingId, pricePerGram } = deliveries.begin(customer, body.commodity);
    return {
      trackingId,
      products: cards.map(({ id, name, milligrams }) => ({ id, name, weight: milligrams / 1000 })),
      pricePerGram: { persianName: `قیمت هر گرم ${title}`, ...rials(pricePerGram) },
      description: `وزن و تعداد کارت‌های ${title} را انتخاب کنید. وزن سفارش از دارایی شما کم می‌شود.`,
    };
  });
  router.on<typeof api.evaluatePhysicalDelivery>("POST", `${DELIVERY}/evaluate`, ({ body, customer }) => {
    const order = deliveries.find(customer, body.trackingId);
    // milligramsOf needs nothing but lines, so the choice can be weighed without touching the
    // order. The customer may therefore try several combinations before select-items.
    const weight = milligramsOf({ lines: linesFrom(order, body.items) });
    const { pricePerGram } = order;
    // The price is per gram and the weight in milligrams, hence the division by 1000, made after
    // multiplying and then rounded down. At 80,001 rials a gram, 2,500 mg come to 200,002.5 and
    // are shown as 200,002.
    return { pricePerGram, totalGrams: weight / 1000, totalValue: Math.floor((weight * pricePerGram) / 1000) };
  });
  router.on<typeof api.selectPhysicalDeliveryItems>("POST", `${DELIVERY}/select-items`, ({ body, customer }) => {
    // The two steps that write to the order, this one and select-branch, fetch it through
    // deliveries.draft; evaluate, which just reads, uses find.
    const order = deliveries.draft(customer, body.trackingId);
    const lines = linesFrom(order, body.items);
    const { asset, title } = metals[order.commodity];
    const free = bank.savings.free(customer, asset);
    // Both sides are in milligrams. An order for exactly the free amount passes.
    if (milligramsOf({ lines }) > free) {
      throw new Refusal(
        `موجودی شما از ${title} ${grams(free).value} گرم است و به این سفارش نمی‌رسد.`,
        400,
        "NOT_ENOUGH",
      );
    }
    // Assigned after the checks, so a refused choice leaves the earlier lines in place. A later
    // choice replaces the lines as a whole and doesn't add to them.
    order.lines = lines;
    return { branches };
  });
  router.on<typeof api.selectPhysicalDeliveryBranch>("POST", `${DELIVERY}/select-branch`, ({ body, customer }) => {
    const order = deliveries.draft(customer, body.trackingId);
    const branch = branches.find(({ id }) => id === body.branchId);
    if (!branch) throw new Refusal("این شعبه پیدا نشد.", 404, "BRANCH_NOT_FOUND");
    // Stored before the summary is built. The weight, the rows and the fees below come from the
    // order itself, which is why the lines must have been selected first.
    order.branch = branch;
    const { making, transport, total } = feesOf(order);
    return {
      iconUrl: iconUrl(metals[order.commodity].asset),
      summaryItems: [
        [{ persianName: "شعبه تحویل", value: branch.name }],
        [...linesOf(order), { persianName: "مجموع وزن", ...grams(milligramsOf(order)) }],
        [
          { persianName: "اجرت ساخت", ...rials(making) },
          { persianName: "هزینه ارسال به شعبه", ...rials(transport) },
        ],
      ],
      hint: "کارت‌ها تا ۷ روز کاری دیگر آماده می‌شوند و فقط به خود شما تحویل داده می‌شوند.",
      totalPaymentAmount: { persianName: "مبلغ قابل پرداخت", ...rials(total) },
    };
  });
  router.on<typeof api.confirmPhysicalDelivery>("POST", `${DELIVERY}/confirm`, ({ body, customer }) => ({
    paymentId: deliveries.confirm(deliveries.find(customer, body.trackingId)).id,
  }));

  // Its cancellation
  router.on<typeof api.getPhysicalDeliveryWithdrawSummary>(
    "GET",
    `${DELIVERY}/[id]/withdraw`,
    ({ params, customer }) => {
      // This GET changes nothing; it shows what the cancellation would give back. The POST on the
      // same path carries it out.
      const order = deliveries.find(customer, params.id);
      if (!canWithdraw(order)) throw new Refusal("این سفارش دیگر قابل لغو نیست.", 409, "NOT_WITHDRAWABLE");
      const { title } = metals[order.commodity];
      // Among the orders that can be withdrawn, PREPARING is the one treated as paid. Just then do
      // the refund row and the hint about the refund appear; otherwise the summary lists the code
      // and the returned weight alone.
      const isPaid = order.status === "PREPARING";
      return {
        title: "لغو سفارش",
        description: `با لغو این سفارش، ${title} به دارایی شما برمی‌گردد.`,
        sections: [
          [
            { persianName: "کد رهگیری", value: order.serialNumber },
            { persianName: "وزن برگشتی", ...grams(milligramsOf(order)) },
            ...(isPaid ? [{ persianName: "مبلغ برگشتی", ...rials(refundOf(order)) }] : []),
          ],
        ],
        hint: isPaid ? { text: "مبلغ برگشتی به حساب تیکسابانک شما واریز می‌شود.", color: "info" } : undefined,
        expireDateTime: Math.floor(Date.now() / 1000) + WITHDRAWN_WITHIN_S,
      };
    },
  );
  router.on<typeof api.confirmPhysicalDeliveryWithdraw>("POST", `${DELIVERY}/[id]/withdraw`, ({ params, customer }) => {
    const order = deliveries.find(customer, params.id);
    // Has to come before describe, which reads the same order object, so that the reply shows the
    // state after the cancellation.
    deliveries.withdraw(order);
    return new Reply(describe(order), "سفارش شما لغو شد.");
  });
}
