import { useMutation } from "@tanstack/react-query";
import { useFocusQuery } from "@/core/focus-query";
import { HOLDS_BALANCE, KEPT_FOR_RETURN } from "@/core/query-client";
import * as api from "./api";
import { getFundsPortfolio, getGoldPortfolio, getSilverPortfolio } from "./portfolios";

export const useVerifyOtpMutation = () => useMutation({ mutationFn: api.verifyOtpService });
export const useResendCodeMutation = () => useMutation({ mutationFn: api.resendCode });

export const useGetFundsPortfolioQuery = () =>
  useFocusQuery({
    queryKey: ["GET_FUNDS_PORTFOLIO"],
    queryFn: getFundsPortfolio,
    notifyOnChangeProps: "all",
    meta: HOLDS_BALANCE,
    ...KEPT_FOR_RETURN,
  });
export const useGetFundsInstrument = () =>
  useFocusQuery({ queryKey: ["GET_FUNDS_INSTRUMENT"], queryFn: api.getFundsInstrument, ...KEPT_FOR_RETURN });
export const useGetInvestEstimateMutation = () => useMutation({ mutationFn: api.getInvestEstimate });
export const useFundsIssueMutation = () => useMutation({ mutationFn: api.fundsIssue });
export const useFundsWithdrawalDatePriceMutation = () => useMutation({ mutationFn: api.fundsWithdrawalDatePrice });
export const useFundsRedemptionsMutation = () => useMutation({ mutationFn: api.fundsRedemptions });

export const useGetGoldPriceQuery = () => useFocusQuery({ queryKey: ["GET_GOLD_PRICE"], queryFn: api.getGoldPrice });
export const useGetSilverPriceQuery = () =>
  useFocusQuery({ queryKey: ["GET_SILVER_PRICE"], queryFn: api.getSilverPrice });
export const useGetGoldPortfolioQuery = () =>
  useFocusQuery({ queryKey: ["GET_GOLD_PORTFOLIO"], queryFn: getGoldPortfolio, meta: HOLDS_BALANCE });
export const useGetSilverPortfolioQuery = () =>
  useFocusQuery({ queryKey: ["GET_SILVER_PORTFOLIO"], queryFn: getSilverPortfolio, meta: HOLDS_BALANCE });
export const useInitiateGoldPurchaseMutation = () => useMutation({ mutationFn: api.initiateGoldPurchase });
export const useInitiateSilverPurchaseMutation = () => useMutation({ mutationFn: api.initiateSilverPurchase });
export const useInitiateGoldRedemptionMutation = () => useMutation({ mutationFn: api.initiateGoldRedemption });
export const useInitiateSilverRedemptionMutation = () => useMutation({ mutationFn: api.initiateSilverRedemption });
export const useGoldRedemptionsMutation = () => useMutation({ mutationFn: api.goldRedemptions });
export const useSilverRedemptionsMutation = () => useMutation({ mutationFn: api.silverRedemptions });
export const usePurchaseByGiftCardMutation = () => useMutation({ mutationFn: api.purchaseByGiftCard });
