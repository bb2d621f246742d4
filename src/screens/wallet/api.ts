import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import type { ReceiptAnswer } from "@/screens/archive/api";
import type { TransferCodeResult, TransferConfirmRecord } from "@/screens/smart-transfer/api";

/** A money wallet, or the wallet that holds the points of the loyalty club. */
export type WalletType = "CLUB" | "ORDINARY";

export interface WalletRecord {
  id: string;
  title: string;
  description: string;
  /** Rials, or points for a club wallet; absent or empty while the bank doesn't know it. */
  balance?: number | string;
}

interface WalletTransferInitiateResult {
  trackingId: string;
  recipientInfo?: { saveAsFavorite?: boolean };
}

interface Sends<Payload> {
  payload: Payload;
}

interface WalletChange<Payload> extends Sends<Payload> {
  id: string;
}

const WALLET = "/gw/v1/banking/wallet";

export const getWallets = ({ params = {} }: { params?: { walletTypes?: WalletType[] } } = {}) => {
  const query = new URLSearchParams();
  if (params.walletTypes) query.set("walletTypes", params.walletTypes.join(","));
  return apiClient.get<WalletRecord[]>(`${WALLET}?${query}`, { timeout: 10_000 });
};
export const getWalletById = ({ id }: { id: string }) => apiClient.get<WalletRecord>(`${WALLET}/${pathSegment(id)}`);

export const withdrawWallet = ({ id, payload }: WalletChange<{ amount: number }>) =>
  apiClient.post<ReceiptAnswer>(`${WALLET}/${pathSegment(id)}/withdraw`, payload);
export const depositWalletFromAccount = ({ id, payload }: WalletChange<{ amount: number }>) =>
  apiClient.post<ReceiptAnswer>(`${WALLET}/${pathSegment(id)}/deposit/from-account`, payload);
export const depositWalletFromGiftCard = ({ id, payload }: WalletChange<{ code: string }>) =>
  apiClient.post<ReceiptAnswer>(`${WALLET}/${pathSegment(id)}/deposit/from-gift-card`, payload);

// The four steps of a transfer between wallets
export const walletTransferInitiate = ({
  payload,
}: Sends<{ recipientIdentifier: string; amount: string; walletId: string }>) =>
  apiClient.post<WalletTransferInitiateResult>(`${WALLET}/transfer/initiate`, payload);
export const walletTransferConfirm = ({
  payload,
}: Sends<{ trackingId: string; description: string; saveAsFavorite: boolean }>) =>
  apiClient.post<TransferConfirmRecord>(`${WALLET}/transfer/confirm`, payload);
export const walletTransferCode = ({ payload }: Sends<{ trackingId: string }>) =>
  apiClient.post<TransferCodeResult>(`${WALLET}/code`, payload);
export const walletTransferVerify = ({ payload }: Sends<{ trackingId: string; otp?: string }>) =>
  apiClient.post<ReceiptAnswer>(`${WALLET}/verify`, payload);
