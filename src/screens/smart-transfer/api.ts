import { apiClient } from "@/core/api/client";
import {
  asBoolean,
  asId,
  asOptionalBoolean,
  asOptionalNumber,
  asOptionalString,
  asString,
  type Id,
  listOf,
  oneOf,
  orEmpty,
  type Read,
  recordOf,
} from "@/core/format/records";
import { summaryParts } from "@/core/summary";
import { receiptAnswer } from "@/screens/archive/api";

const transferTypeEnum = oneOf("PAYA", "SATNA", "POL", "ACCOUNT_TO_ACCOUNT", "CARD_TO_CARD", "TIKSA_CARD_TO_CARD");
export type TransferTypeEnum = Read<typeof transferTypeEnum>;

/** One method that the bank offers for a started transfer. */
const transferTypeOption = recordOf(
  {
    type: transferTypeEnum,
    typeInPersian: asString,
    description: asString,
    /** Rials. */
    fee: asOptionalNumber,
    enable: asBoolean,
  },
  "type",
);
export type TransferTypeOption = Read<typeof transferTypeOption>;

/** The id names the transfer in every later call. */
const startedTransfer = recordOf({ trackingId: asId, types: listOf(transferTypeOption) }, "trackingId");

const recipientAnswer = orEmpty(recordOf({ recipientInfo: recordOf({ saveAsFavorite: asOptionalBoolean }) }));

const transferReason = recordOf({ code: asString, description: asString }, "code");
export type TransferReason = Read<typeof transferReason>;

const transferSummary = recordOf({ title: asString, description: asString, iconUrl: asString, ...summaryParts });
/** What the customer reads before the money moves, whichever parts the bank says it in. */
export function transferConfirmRecord(value: unknown) {
  const summary = transferSummary(value);
  return summary?.sections || summary?.items || summary?.title || summary?.description ? summary : undefined;
}
export type TransferConfirmRecord = Read<typeof transferConfirmRecord>;

export const transferCodeResult = orEmpty(
  recordOf({
    /** The transfer is verified at once, without a code. */
    otpByPass: asOptionalBoolean,
    /** Fills the code boxes by itself. */
    otp: asOptionalString,
  }),
);
export type TransferCodeResult = Read<typeof transferCodeResult>;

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
  apiClient.post(`${TRANSFER}/initiate`, payload, { read: startedTransfer });
export const transferType = ({ payload }: Sends<{ trackingId: Id; type: TransferTypeEnum }>) =>
  apiClient.post(`${TRANSFER}/type`, payload, { read: recipientAnswer });
export const transferConfirm = ({ payload }: Sends<TransferConfirmPayload>) =>
  apiClient.post(`${TRANSFER}/confirm`, payload, { read: transferConfirmRecord });
export const getTransferCode = ({ payload }: Sends<{ trackingId: string }>) =>
  apiClient.post(`${TRANSFER}/code`, payload, { read: transferCodeResult });
export const transferVerify = ({ payload }: Sends<{ trackingId: string; otp?: string }>) =>
  apiClient.once("post", `${TRANSFER}/verify`, payload, { read: receiptAnswer });
export const getTransferReasons = () => apiClient.get(`${TRANSFER}/reasons`, { read: listOf(transferReason) });
