import { apiClient } from "@/core/api/client";
import type { ConfigHint } from "@/core/remote-config";
import type { SummaryItem } from "@/core/summary";
import type { ReceiptAnswer } from "@/screens/archive/api";

export type TransferTypeEnum = "PAYA" | "SATNA" | "POL" | "ACCOUNT_TO_ACCOUNT" | "CARD_TO_CARD" | "TIKSA_CARD_TO_CARD";

/** One method that the bank offers for a started transfer. */
export interface TransferTypeOption {
  type: TransferTypeEnum;
  typeInPersian: string;
  description: string;
  fee: number;
  enable: boolean;
}

export interface TransferInitiateResult {
  /** Names the transfer in every later call. */
  trackingId: string;
  types?: TransferTypeOption[];
}

export interface TransferReason {
  code: string;
  description: string;
}

/** What the customer reads before the money moves. */
export interface TransferConfirmRecord {
  title: string;
  description: string;
  iconUrl: string;
  sections: (SummaryItem & { icon?: string })[][];
  hint?: string | ConfigHint;
  items: SummaryItem[];
}

export interface TransferCodeResult {
  /** The transfer is verified at once, without a code. */
  otpByPass?: boolean;
  /** Fills the code boxes by itself. */
  otp?: string;
}

/** Which fields are there depends on the form of the chosen method. */
export interface TransferConfirmPayload {
  trackingId: string;
  description: string;
  saveAsFavorite: boolean;
  reasonCode?: string;
  depositId?: string;
  /** Six digits: Jalali year and month. */
  expirationDate?: string;
  cvv2?: string;
}

interface Sends<Payload> {
  payload: Payload;
}

const TRANSFER = "/gw/v1/banking/transfer";

export const transferInitiate = ({ payload }: Sends<{ recipientIdentifier: string; amount: string }>) =>
  apiClient.post<TransferInitiateResult>(`${TRANSFER}/initiate`, payload);
export const transferType = ({ payload }: Sends<{ trackingId: string; type: TransferTypeEnum }>) =>
  apiClient.post<{ recipientInfo?: { saveAsFavorite?: boolean } }>(`${TRANSFER}/type`, payload);
export const transferConfirm = ({ payload }: Sends<TransferConfirmPayload>) =>
  apiClient.post<TransferConfirmRecord>(`${TRANSFER}/confirm`, payload);
export const getTransferCode = ({ payload }: Sends<{ trackingId: string }>) =>
  apiClient.post<TransferCodeResult>(`${TRANSFER}/code`, payload);
export const transferVerify = ({ payload }: Sends<{ trackingId: string; otp?: string }>) =>
  apiClient.post<ReceiptAnswer>(`${TRANSFER}/verify`, payload);
export const transfer = ({ payload }: Sends<unknown>) => apiClient.post(TRANSFER, payload);
export const getTransferReasons = () => apiClient.get<TransferReason[]>(`${TRANSFER}/reasons`);
