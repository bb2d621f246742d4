/*
 * Holds the calls to the bank's wallet service and the shapes in which their answers are read.
 * Wallets are fetched as a list or one by one, and money moves by withdrawals, deposits and
 * transfers. Calls that end in a receipt go through `apiClient.once`; the steps that prepare a
 * transfer use a plain post. A transfer is held together by its `trackingId`, which the first
 * answer brings and the later steps send along.
 */
import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { withBiometricConfirmation } from "@/core/biometric-confirmation";
import { asFigure, asOptionalBoolean, asString, listOf, named, type Read, recordOf } from "@/core/format/records";
import { receiptAnswer } from "@/screens/archive/api";
import { transferCodeResult, transferConfirmRecord } from "@/screens/smart-transfer/api";

/** A money wallet, or the wallet that holds the points of the loyalty club. */
export type WalletType = "CLUB" | "ORDINARY";

const wallet = recordOf(
  {
    id: asString,
    title: asString,
    description: asString,
    /** Rials, or points for a club wallet; absent while the bank doesn't know it. */
    balance: asFigure,
  },
  "id",
);
export type WalletRecord = Read<typeof wallet>;

const startedTransfer = recordOf(
  { trackingId: asString, recipientInfo: recordOf({ saveAsFavorite: asOptionalBoolean }) },
  "trackingId",
);

interface Sends<Payload> {
  payload: Payload;
}

/**
 * The id goes into the path and only the payload into the body.
 */
interface WalletChange<Payload> extends Sends<Payload> {
  id: string;
}

const WALLET = "/gw/v1/banking/wallet";

/**
 * Types are joined into one parameter: CLUB and ORDINARY give `walletTypes=CLUB%2CORDINARY`.
 * Without types the parameter is left out.
 */
export const getWallets = ({ params = {} }: { params?: { walletTypes?: WalletType[] } } = {}) => {
  const query = new URLSearchParams();
  if (params.walletTypes) query.set("walletTypes", params.walletTypes.join(","));
  return apiClient.get(`${WALLET}?${query}`, { read: listOf(wallet), timeout: 10_000 });
};
export const getWalletById = ({ id }: { id: string }) =>
  apiClient.get(`${WALLET}/${pathSegment(id)}`, { read: named(id, wallet) });

/**
 * The confirmation wraps the whole call, here and in the deposit from the account below.
 */
export const withdrawWallet = withBiometricConfirmation(({ id, payload }: WalletChange<{ amount: number }>) =>
  apiClient.once("post", `${WALLET}/${pathSegment(id)}/withdraw`, payload, { read: receiptAnswer }),
);
export const depositWalletFromAccount = withBiometricConfirmation(({ id, payload }: WalletChange<{ amount: number }>) =>
  apiClient.once("post", `${WALLET}/${pathSegment(id)}/deposit/from-account`, payload, { read: receiptAnswer }),
);
/**
 * Names no amount, just the code of the card, and isn't wrapped in a biometric confirmation.
 */
export const depositWalletFromGiftCard = ({ id, payload }: WalletChange<{ code: string }>) =>
  apiClient.once("post", `${WALLET}/${pathSegment(id)}/deposit/from-gift-card`, payload, { read: receiptAnswer });

// The four steps of a transfer between wallets
export const walletTransferInitiate = ({
  payload,
}: Sends<{ recipientIdentifier: string; amount: string; walletId: string }>) =>
  apiClient.post(`${WALLET}/transfer/initiate`, payload, { read: startedTransfer });
export const walletTransferConfirm = ({
  payload,
}: Sends<{ trackingId: string; description: string; saveAsFavorite: boolean }>) =>
  apiClient.post(`${WALLET}/transfer/confirm`, payload, { read: transferConfirmRecord });
export const walletTransferCode = ({ payload }: Sends<{ trackingId: string }>) =>
  apiClient.post(`${WALLET}/code`, payload, { read: transferCodeResult });
/**
 * The last step and the only one of the four sent through `once`. The `otp` may be left out.
 */
export const walletTransferVerify = ({ payload }: Sends<{ trackingId: string; otp?: string }>) =>
  apiClient.once("post", `${WALLET}/verify`, payload, { read: receiptAnswer });
