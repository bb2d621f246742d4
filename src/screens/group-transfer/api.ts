import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import {
  asBoolean,
  asFigure,
  asId,
  asString,
  type Id,
  listOf,
  oneOf,
  type Read,
  recordOf,
} from "@/core/format/records";
import { receiptAnswer } from "@/screens/archive/api";

export const groupTransferState = oneOf("CREATED", "INITIATED", "SUCCESSFUL", "SUCCEEDED", "FAILED", "PROCESSING");
export type GroupTransferState = Read<typeof groupTransferState>;

const groupTransferType = recordOf({ type: asString, typeInPersian: asString, enable: asBoolean }, "type");
export type GroupTransferType = Read<typeof groupTransferType>;

/** The id names the group until it is performed. */
const startedGroup = recordOf({ trackingId: asId }, "trackingId");

/** Amounts and fees are rials. */
const recipientParts = { recipientName: asString, recipientIdentifier: asString, amount: asFigure, fee: asFigure };
const groupTransferRecipient = recordOf(recipientParts);
export type GroupTransferRecipient = Read<typeof groupTransferRecipient>;

/** The total includes the fees. */
const groupTransferRecipients = recordOf({ recipients: listOf(groupTransferRecipient), totalAmount: asFigure });
export type GroupTransferRecipients = Read<typeof groupTransferRecipients>;

/** The bank may come up with states that the app doesn't know yet. */
const groupTransferRecipientState = recordOf({ ...recipientParts, state: asString });
export type GroupTransferRecipientState = Read<typeof groupTransferRecipientState>;

interface Sends<Payload> {
  payload: { trackingId: Id } & Payload;
}

interface NewRecipient {
  /** The IBAN's digits, without its letters. */
  recipientIdentifier: string;
  /** Rials, in digits. */
  amount: string;
  reasonCode: string;
  reasonCodeLabel: string;
  depositId?: string | null;
}

const GROUP = "/gw/v1/banking/transfer/group";

export const getTransferGroupTypes = () => apiClient.get(`${GROUP}/types`, { read: listOf(groupTransferType) });
export const initiateGroupTransfer = ({ payload }: { payload: { type: string } }) =>
  apiClient.post(`${GROUP}/initiate`, payload, { read: startedGroup });
export const addGroupTransferRecipient = ({ payload }: Sends<NewRecipient>) =>
  apiClient.post(`${GROUP}/add-recipient`, payload, { expectsNothing: true });
export const removeGroupTransferRecipient = ({ payload }: Sends<{ recipientIdentifier: string }>) =>
  apiClient.delete(`${GROUP}/remove-recipient`, { data: payload, expectsNothing: true });
export const getGroupTransferCode = ({ payload }: Sends<unknown>) =>
  apiClient.post(`${GROUP}/code`, payload, { expectsNothing: true });
export const performGroupTransfer = ({ payload }: Sends<{ otp: string }>) =>
  apiClient.once("post", `${GROUP}/perform`, payload, { read: receiptAnswer });
export const getGroupTransferRecipients = ({ trackingId }: { trackingId: Id }) =>
  apiClient.get(`${GROUP}/${pathSegment(trackingId)}/recipients`, { read: groupTransferRecipients });
export const getGroupTransferStatus = ({ groupId }: { groupId: string }) =>
  apiClient.get(`${GROUP}/${pathSegment(groupId)}/status`, { read: listOf(groupTransferRecipientState) });
