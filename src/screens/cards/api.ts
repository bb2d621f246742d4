import { apiClient } from "@/core/api/client";

/** What the customer does next with the card. */
export type ClientCardPageEnum = "ACTIVATE_CARD" | "REACTIVATE_CARD" | "REQUEST_DELIVERY" | "TRACK_DELIVERY" | "DONE";

/** Whether a reissued card keeps its number. */
export type PanModeEnum = "KEEP_OLD_PAN" | "NEW_PAN";

export interface CardRecord {
  id: string;
  /** Rials; absent or empty while the bank doesn't know it. */
  balance?: number | string | null;
  cardNumber?: string;
  /** The year before the month: "08/05". */
  expirationDate?: string;
  cvv2?: string;
  frontImage?: string;
  backImage?: string;
  depositNumber?: string;
  nextClientPage?: ClientCardPageEnum | null;
}

export const isCardNeedActivation = (card?: CardRecord | null) => card?.nextClientPage === "ACTIVATE_CARD";
export const isCardDisabled = (card?: CardRecord | null) => card?.nextClientPage === "REACTIVATE_CARD";

/** An entry of the card's menu; the server chooses which there are and how they nest. */
export interface CardOperation {
  name: string;
  label: string;
  items?: CardOperation[];
}

export interface CardDetails {
  /** Absent when the customer has no card. */
  card?: CardRecord | null;
  operations?: CardOperation[];
}

const CARD = "/gw/v1/banking/card";

export const getCardList = () => apiClient.get<CardRecord[]>(CARD);
export const getCardDetails = () => apiClient.get<CardDetails>(`${CARD}/details`);
export const sendOtpForCardOperation = () => apiClient.post(`${CARD}/otp`);
