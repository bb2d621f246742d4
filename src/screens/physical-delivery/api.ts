import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import {
  asBoolean,
  asFigure,
  asId,
  asMoment,
  asOptionalNumber,
  asOptionalString,
  asString,
  type Id,
  listOf,
  type Read,
  recordOf,
} from "@/core/format/records";
import { summaryItem, summaryItems, summaryParts } from "@/core/summary";
import type { PhysicalDeliveryCommodityEnum } from "./commodity";

/** The bank words each of them, and decides what the customer may do in it. */
export type PhysicalDeliveryStatusEnum =
  | "PENDING_PAYMENT"
  | "PREPARING"
  | "READY_TO_DELIVER"
  | "DELIVERED"
  | "WITHDRAWN"
  | "NOT_PICKED_UP"
  | "PAYMENT_EXPIRED";

/** Amounts are rials. */
const listedRequest = recordOf(
  {
    id: asString,
    serialNumber: asOptionalString,
    statusPersian: asOptionalString,
    statusIconUrl: asOptionalString,
    branch: recordOf({ name: asOptionalString }),
    totalGrams: asFigure,
    totalPaymentAmount: asFigure,
    createdAt: asMoment,
  },
  "id",
);
export type ListedPhysicalDeliveryRequest = Read<typeof listedRequest>;

const infoRow = recordOf({ order: asOptionalNumber, title: asString, description: asString });
const orderedProduct = recordOf({
  productTypeId: asString,
  iconUrl: asOptionalString,
  name: asString,
  count: asFigure,
});

const request = recordOf({
  iconUrl: asOptionalString,
  statusPersian: asString,
  items: listOf(infoRow),
  products: listOf(orderedProduct),
  /** The receipt of the order. */
  archiveId: asString,
  /** Whether the customer may still cancel it. */
  canWithdraw: asBoolean,
});
export type PhysicalDeliveryRequest = Read<typeof request>;

const withdrawSummary = recordOf({
  title: asString,
  description: asString,
  ...summaryParts,
  /** Seconds since 1970; then the cancellation has to be asked for anew. */
  expireDateTime: asOptionalNumber,
});
export type PhysicalDeliveryWithdrawSummary = Read<typeof withdrawSummary>;

/** One kind of metal card; `weight` is that of one card in grams. */
const product = recordOf({ id: asId, name: asString, weight: asOptionalNumber, iconUrl: asOptionalString }, "id");
export type PhysicalDeliveryProduct = Read<typeof product>;

const initiation = recordOf(
  {
    /** Names the new request in every later call about it. */
    trackingId: asId,
    products: listOf(product),
    pricePerGram: summaryItem,
    description: asOptionalString,
  },
  "trackingId",
);
export type PhysicalDeliveryInitiation = Read<typeof initiation>;

const evaluation = recordOf({ pricePerGram: asFigure, totalGrams: asFigure, totalValue: asFigure });

const branch = recordOf({ id: asId, name: asString, address: asOptionalString }, "id");
export type PhysicalDeliveryBranch = Read<typeof branch>;

/** An order whose weights are chosen, and where it can be fetched. */
export const physicalDeliveryOrder = recordOf({ trackingId: asId, branches: listOf(branch) }, "trackingId");

const orderSummary = recordOf({
  iconUrl: asOptionalString,
  summaryItems: listOf(summaryItems),
  hint: summaryParts.hint,
  totalPaymentAmount: summaryItem,
});
export type PhysicalDeliveryOrderSummary = Read<typeof orderSummary>;

export interface PhysicalDeliveryListParams {
  commodity?: PhysicalDeliveryCommodityEnum;
  /** Jalali dates of eight digits. */
  fromDate?: string;
  toDate?: string;
  statuses?: string[];
}

interface Sends<Payload> {
  payload: Payload;
}

type SendsItems = Sends<{ trackingId: Id; items: { productTypeId: Id; count: number }[] }>;

const DELIVERY = "/gw/v1/invest/physical-delivery";

/** What isn't chosen isn't named; a list is one pair for each element. */
function queryOf(params: object): string {
  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params)) {
    for (const one of [value].flat()) if (one) query.append(key, String(one));
  }
  return query.toString();
}

export const getPhysicalDeliveryRequests = ({
  params,
}: {
  params: PhysicalDeliveryListParams & { lastId: string; limit: number };
}) => apiClient.get(`${DELIVERY}?${queryOf(params)}`, { read: recordOf({ requests: listOf(listedRequest) }) });
export const getPhysicalDeliveryRequest = ({ id }: { id: string }) =>
  apiClient.get(`${DELIVERY}/${pathSegment(id)}`, { read: request });

export const initiatePhysicalDelivery = ({ payload }: Sends<{ commodity: PhysicalDeliveryCommodityEnum }>) =>
  apiClient.post(`${DELIVERY}/initiate`, payload, { read: initiation });
export const evaluatePhysicalDelivery = ({ payload }: SendsItems) =>
  apiClient.post(`${DELIVERY}/evaluate`, payload, { read: evaluation });
export const selectPhysicalDeliveryItems = ({ payload }: SendsItems) =>
  apiClient.post(`${DELIVERY}/select-items`, payload, { read: recordOf({ branches: listOf(branch) }) });
export const selectPhysicalDeliveryBranch = ({ payload }: Sends<{ trackingId: Id; branchId: Id }>) =>
  apiClient.post(`${DELIVERY}/select-branch`, payload, { read: orderSummary });
/** The ordered metal leaves the holding before the order is paid. */
export const confirmPhysicalDelivery = ({ payload }: Sends<{ trackingId: Id }>) =>
  apiClient.once("post", `${DELIVERY}/confirm`, payload, { read: recordOf({ paymentId: asString }, "paymentId") });

export const getPhysicalDeliveryWithdrawSummary = ({ id }: { id: string }) =>
  apiClient.get(`${DELIVERY}/${pathSegment(id)}/withdraw`, { read: withdrawSummary });
/** Gives the metal back, and what was paid. */
export const confirmPhysicalDeliveryWithdraw = ({ id }: { id: string }) =>
  apiClient.once("post", `${DELIVERY}/${pathSegment(id)}/withdraw`, undefined, { read: request });
