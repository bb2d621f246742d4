import { apiClient } from "@/core/api/client";
import { withBiometricConfirmation } from "@/core/biometric-confirmation";
import { asFigure, asOptionalString, asString, listOf, oneOf, type Read, recordOf } from "@/core/format/records";
import { policyRules } from "@/core/remote-config";
import { summaryParts } from "@/core/summary";
import { receiptAnswer } from "@/screens/archive/api";

/** Rials; absent while the bank doesn't know it. */
const balance = asFigure;

const bankAccount = recordOf({
  /** Names the account everywhere: shown, copied, and sent when it pays. */
  depositNumber: asString,
  ibanNumber: asString,
  balance,
  creationDate: asString,
  title: asOptionalString,
});
export type BankAccountRecord = Read<typeof bankAccount>;

/** State of the subscription to transaction SMS alerts. */
const smsStatus = oneOf("ACTIVE", "INACTIVE");
export type AccountSMSStatusEnum = Read<typeof smsStatus>;

const smsSummary = recordOf({ title: asString, iconUrl: asString, ...summaryParts });
export type SmsSubscriptionSummary = Read<typeof smsSummary>;

interface BalanceParams {
  params?: { availablePrice?: boolean };
}

const ACCOUNT = "/gw/v1/banking/account";

export const getAccounts = ({ params }: { params?: { includeTiksaBank?: boolean } } = {}) =>
  apiClient.get(ACCOUNT, { params, read: recordOf({ accounts: listOf(bankAccount) }) });
export const getTiksaBankAccount = () => apiClient.get(`${ACCOUNT}/tiksa-bank`, { read: bankAccount });
export const getAccountBalance = ({ params }: BalanceParams = {}) =>
  apiClient.get(`${ACCOUNT}/balance`, { params, read: recordOf({ balance }) });
export const chargeAccount = withBiometricConfirmation(
  ({ payload }: { payload: { accountNumber: string; amount: string } }) =>
    apiClient.once("post", `${ACCOUNT}/charge`, payload, { read: receiptAnswer }),
);

export const getAccountSmsSubscription = () =>
  apiClient.get(`${ACCOUNT}/sms/subscription`, { read: recordOf({ status: smsStatus }) });
export const activateSmsSubscription = () =>
  apiClient.once("post", `${ACCOUNT}/sms/subscription`, undefined, { read: receiptAnswer });
export const deactivateSmsSubscription = () =>
  apiClient.delete(`${ACCOUNT}/sms/subscription`, { expectsNothing: true });
export const getAccountSmsSubscriptionIntro = () =>
  apiClient.get(`${ACCOUNT}/sms/subscription/intro`, { read: recordOf({ intro: policyRules }) });
export const getAccountSmsSubscriptionSummary = () =>
  apiClient.get(`${ACCOUNT}/sms/subscription/summary`, { read: smsSummary });
