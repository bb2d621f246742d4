import { apiClient } from "@/core/api/client";
import type { ConfigHint } from "@/core/config-rows";
import type { PostalAddress } from "@/core/iam/types";
import type { SummaryItem } from "@/design/frames/SummaryBottomSheet";

/** What the customer does next with the card. */
export type ClientCardPageEnum = "ACTIVATE_CARD" | "REACTIVATE_CARD" | "REQUEST_DELIVERY" | "TRACK_DELIVERY" | "DONE";

/** How far the post is with the card. */
export type ClientDeliveryStepEnum = "REGISTERED" | "PREPARING" | "SENT" | "DELIVERED";

/** Whether a reissued card keeps its number. */
export type PanModeEnum = "KEEP_OLD_PAN" | "NEW_PAN";

export const isPanMode = (param: unknown): param is PanModeEnum => param === "KEEP_OLD_PAN" || param === "NEW_PAN";

/** Reads the mode from a route; whatever is no mode keeps the number. */
export const toPanMode = (param: unknown): PanModeEnum => (isPanMode(param) ? param : "KEEP_OLD_PAN");

export interface CardRecord {
  id: string;
  /** Rials; absent or empty while the bank doesn't know it. */
  balance?: number | string;
  cardNumber?: string;
  /** The year before the month: "08/05". */
  expirationDate?: string;
  cvv2?: string;
  frontImage?: string;
  backImage?: string;
  depositNumber?: string;
  nextClientPage?: ClientCardPageEnum;
}

export const isCardNeedActivation = (card?: CardRecord) => card?.nextClientPage === "ACTIVATE_CARD";
export const isCardDisabled = (card?: CardRecord) => card?.nextClientPage === "REACTIVATE_CARD";

/** An entry of the card's menu; the server chooses which there are and how they nest. */
export interface CardOperation {
  name: string;
  label: string;
  items?: CardOperation[];
}

export interface CardDetails {
  /** Absent when the customer has no card. */
  card?: CardRecord;
  operations?: CardOperation[];
}

/** A design that a card can be ordered in. */
export interface CardTemplate {
  code: string;
  title?: string;
  frontImage?: string;
  backImage?: string;
  /** Rials; only fan cards have a price. */
  amount?: number;
  /** False takes the design off the offer. */
  selectable?: boolean;
}

interface CardTemplates {
  templates?: CardTemplate[];
}

export interface CardDeliverySummary {
  cardTemplateUrl?: string;
  cardTitle?: string;
  address?: string;
  postalCode?: string;
  sections?: SummaryItem[][];
  items?: SummaryItem[];
  hint?: string | ConfigHint;
}

export interface VipCardSummary {
  title?: string;
  iconUrl?: string;
  sections?: SummaryItem[][];
  items?: SummaryItem[];
  hint?: string | ConfigHint;
}

export interface CardDeliveryTracking {
  deliveryStep?: ClientDeliveryStepEnum;
  cardTemplate?: Pick<CardTemplate, "title" | "frontImage" | "backImage">;
  deliveryAddress?: Partial<PostalAddress>;
  postalTrackingCode?: string;
  statusDescription?: string;
}

interface Sends<Payload> {
  payload: Payload;
}

interface PinChange {
  currentPassword: string;
  newPassword: string;
}

interface OneTimeCode {
  otp: string;
}

/** What a paid operation starts; without an id nothing is to be paid. */
interface PaymentAnswer {
  paymentId?: string;
}

const CARD = "/gw/v1/banking/card";

export const getCardList = () => apiClient.get<CardRecord[]>(CARD);
export const getCardDetails = () => apiClient.get<CardDetails>(`${CARD}/details`);

// The order: design, dynamic password, address, payment
export const getCardTemplates = () => apiClient.get<CardTemplates>(`${CARD}/templates`);
/** Whether the customer has a card that a new one would replace. */
export const getEligibilityReissue = () => apiClient.get<boolean>(`${CARD}/reissue/eligibility`);
export const issueCard = ({ payload }: Sends<{ cardTemplateCode: string }>) =>
  apiClient.post(CARD, payload, { expectsNothing: true });
export const reIssueCard = ({ payload }: Sends<{ cardTemplateCode: string; panMode: PanModeEnum }>) =>
  apiClient.post(`${CARD}/reissue`, payload, { expectsNothing: true });
export const activateCard = () => apiClient.post(`${CARD}/activate`, undefined, { expectsNothing: true });
export const getCardDeliverySummary = ({ addressId }: { addressId: string }) =>
  apiClient.get<CardDeliverySummary>(`${CARD}/summary`, { params: { addressId } });
export const initiateCardOrder = ({ payload }: Sends<{ addressId: string }>) =>
  apiClient.post<PaymentAnswer | undefined>(`${CARD}/order`, payload);

// Delivery
export const cardDeliveryTracking = () => apiClient.get<CardDeliveryTracking>(`${CARD}/delivery/tracking`);
export const confirmCardDeliveryTracking = () =>
  apiClient.post(`${CARD}/delivery/confirm`, undefined, { expectsNothing: true });

// PINs and codes
export const changeFirstPassword = ({ payload }: Sends<PinChange>) =>
  apiClient.patch(`${CARD}/passwords/first`, payload, { expectsNothing: true });
export const changeSecondPassword = ({ payload }: Sends<PinChange>) =>
  apiClient.patch(`${CARD}/passwords/second`, payload, { expectsNothing: true });
export const sendOtpForCardOperation = () => apiClient.post(`${CARD}/otp`, undefined, { expectsNothing: true });
export const resetFirstPassword = ({ payload }: Sends<OneTimeCode>) =>
  apiClient.post(`${CARD}/passwords/first/reset`, payload, { expectsNothing: true });
export const resetSecondPassword = ({ payload }: Sends<OneTimeCode>) =>
  apiClient.post(`${CARD}/passwords/second/reset`, payload, { expectsNothing: true });
export const sendCvv2BySms = ({ payload }: Sends<OneTimeCode>) =>
  apiClient.post(`${CARD}/cvv2/send`, payload, { expectsNothing: true });

// Blocking, taking back into use, closing
export const initiateTemporaryDeactivation = () => apiClient.post<PaymentAnswer>(`${CARD}/temporary-deactivation`);
export const initiateReactivation = () => apiClient.post<PaymentAnswer>(`${CARD}/reactivation`);
export const closeCard = () => apiClient.post(`${CARD}/close`, undefined, { expectsNothing: true });

// The fan card
export const getVipCardTemplates = () => apiClient.get<CardTemplates>(`${CARD}/vip/templates`);
export const getVipCardSummary = ({ templateCode }: { templateCode: string }) =>
  apiClient.get<VipCardSummary>(`${CARD}/vip/summary`, { params: { templateCode } });
export const initiateVipCardOrder = ({
  payload,
}: Sends<{ cardTemplateCode: string; addressId: string; panMode: PanModeEnum; dynamicPasswordActivated: boolean }>) =>
  apiClient.post<PaymentAnswer>(`${CARD}/vip/order`, payload);
