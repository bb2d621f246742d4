import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import { HOLDS_BALANCE } from "@/core/query-client";
import * as api from "./api";
import { getFundsPortfolio, getMetalPortfolio, type Metal } from "./portfolios";

export const useVerifyOtpMutation = () => useMutation({ mutationFn: api.verifyOtpService });
export const useResendCodeMutation = () => useMutation({ mutationFn: api.resendCode });

export const useGetFundsPortfolioQuery = () =>
  usePayloadQuery({
    queryKey: ["GET_FUNDS_PORTFOLIO"],
    queryFn: getFundsPortfolio,
    notifyOnChangeProps: "all",
    meta: HOLDS_BALANCE,
  });
export const useGetFundsInstrument = () =>
  usePayloadQuery({ queryKey: ["GET_FUNDS_INSTRUMENT"], queryFn: api.getFundsInstrument, meta: HOLDS_BALANCE });
export const useGetInvestEstimateMutation = () => useMutation({ mutationFn: api.getInvestEstimate });
export const useFundsIssueMutation = () => useMutation({ mutationFn: api.fundsIssue });
export const useFundsWithdrawalDatePriceMutation = () => useMutation({ mutationFn: api.fundsWithdrawalDatePrice });

export const useGetMetalPriceQuery = (metal: Metal) =>
  usePayloadQuery({
    queryKey: ["GET_METAL_PRICE", metal],
    queryFn: () => api.getMetalPrice(metal),
    meta: HOLDS_BALANCE,
  });
export const useGetMetalPortfolioQuery = (metal: Metal) =>
  usePayloadQuery({
    queryKey: ["GET_METAL_PORTFOLIO", metal],
    queryFn: () => getMetalPortfolio(metal),
    meta: HOLDS_BALANCE,
  });
export const useInitiateMetalPurchaseMutation = () => useMutation({ mutationFn: api.initiateMetalPurchase });
export const useInitiateMetalRedemptionMutation = () => useMutation({ mutationFn: api.initiateMetalRedemption });
