import { apiClient } from "@/core/api/client";
import type { ConfigHint, PolicyRule } from "@/core/remote-config";
import type { SummaryItem } from "@/core/summary";
import type { ReceiptAnswer } from "@/screens/archive/api";

export interface BankAccountRecord {
  /** Names the account everywhere: shown, copied, and sent when it pays. */
  depositNumber: string;
  ibanNumber: string;
  /** Rials; absent or empty while the bank doesn't know it. */
  balance?: number | string;
  creationDate: string;
  title?: string;
}

/** State of the subscription to transaction SMS alerts. */
export type AccountSMSStatusEnum = "ACTIVE" | "INACTIVE";

export interface SmsSubscriptionSummary {
  title: string;
  iconUrl: string;
  sections: SummaryItem[][];
  hint?: string | ConfigHint;
  items: SummaryItem[];
}

interface BalanceParams {
  params?: { availablePrice?: boolean };
}

const ACCOUNT = "/gw/v1/banking/account";

export const getAccounts = ({ params }: { params?: { includeTiksaBank?: boolean } } = {}) =>
  apiClient.get<{ accounts: BankAccountRecord[] }>(ACCOUNT, { params });
export const getTiksaBankAccount = () => apiClient.get<BankAccountRecord>(`${ACCOUNT}/tiksa-bank`);
export const getAccountBalance = ({ params }: BalanceParams = {}) =>
  apiClient.get<Pick<BankAccountRecord, "balance">>(`${ACCOUNT}/balance`, { params });
export const chargeAccount = ({ payload }: { payload: { accountNumber: string; amount: string } }) =>
  apiClient.post<ReceiptAnswer>(`${ACCOUNT}/charge`, payload);

export const getAccountSmsSubscription = () =>
  apiClient.get<{ status: AccountSMSStatusEnum }>(`${ACCOUNT}/sms/subscription`);
export const activateSmsSubscription = () => apiClient.post<ReceiptAnswer>(`${ACCOUNT}/sms/subscription`);
export const deactivateSmsSubscription = () =>
  apiClient.delete(`${ACCOUNT}/sms/subscription`, { expectsNothing: true });
export const getAccountSmsSubscriptionIntro = () =>
  apiClient.get<{ intro: PolicyRule[] }>(`${ACCOUNT}/sms/subscription/intro`);
export const getAccountSmsSubscriptionSummary = () =>
  apiClient.get<SmsSubscriptionSummary>(`${ACCOUNT}/sms/subscription/summary`);
