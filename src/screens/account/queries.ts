import { useMutation, useQuery } from "@tanstack/react-query";
import { toPayload } from "@/core/api/error-state";
import { usePayloadQuery } from "@/core/focus-query";
import { HOLDS_BALANCE } from "@/core/query-client";
import * as api from "./api";

export const GET_TIKSA_BANK_ACCOUNT = "GET_TIKSA_BANK_ACCOUNT";

/** The customer's accounts other than the one that this app holds. */
export const useGetOtherAccountsQuery = () =>
  usePayloadQuery({
    queryKey: ["GET_ACCOUNTS"],
    queryFn: () => api.getAccounts({ params: { includeTiksaBank: false } }),
    notifyOnChangeProps: "all",
    meta: HOLDS_BALANCE,
  });
export const useGetTiksaBankAccountQuery = () =>
  usePayloadQuery({
    queryKey: [GET_TIKSA_BANK_ACCOUNT],
    queryFn: api.getTiksaBankAccount,
    notifyOnChangeProps: "all",
    meta: HOLDS_BALANCE,
  });
export const useGetAccountBalanceQuery = (request: Parameters<typeof api.getAccountBalance>[0]) =>
  usePayloadQuery({
    queryKey: ["GET_ACCOUNT_BALANCE", request],
    queryFn: () => api.getAccountBalance(request),
    notifyOnChangeProps: "all",
    meta: HOLDS_BALANCE,
  });

export const useGetAccountBalanceMutation = () => useMutation({ mutationFn: () => api.getAccountBalance() });

/** Asked only when the customer presses for it, so its answer is not kept. */
export const useGetAccountSmsSubscriptionMutation = () => useMutation({ mutationFn: api.getAccountSmsSubscription });
export const useDeactivateSmsSubscriptionMutation = () => useMutation({ mutationFn: api.deactivateSmsSubscription });
export const useGetAccountSmsSubscriptionIntroQuery = () =>
  useQuery({
    queryKey: ["GET_ACCOUNT_SUBSCRIPTION_INTRO"],
    queryFn: api.getAccountSmsSubscriptionIntro,
    select: toPayload,
    staleTime: Infinity,
    gcTime: Infinity,
  });
export const useGetAccountSmsSubscriptionSummaryQuery = ({ enabled }: { enabled: boolean }) =>
  useQuery({
    queryKey: ["GET_ACCOUNT_SUBSCRIPTION_SUMMARY"],
    queryFn: api.getAccountSmsSubscriptionSummary,
    select: toPayload,
    enabled,
  });
