import { useMutation } from "@tanstack/react-query";
import { usePayloadQuery } from "@/core/focus-query";
import * as api from "./api";

type AirtimeChargeParams = Parameters<typeof api.getAirtimeCharge>[0]["params"];

export const useGetOperatorListQuery = () =>
  usePayloadQuery({
    queryKey: ["GET_OPERATOR_LIST"],
    queryFn: api.getOperatorList,
  });
export const useGetAirtimeChargeQuery = ({ params }: { params: AirtimeChargeParams }) =>
  usePayloadQuery({
    queryKey: ["GET_AIRTIME_CHARGE", params],
    queryFn: () => api.getAirtimeCharge({ params }),
    enabled: Boolean(params.phone && params.operatorId),
  });
export const useGetInternetChargeQuery = () =>
  usePayloadQuery({
    queryKey: ["GET_INTERNET_CHARGE"],
    queryFn: api.getInternetCharge,
  });

export const useOrderCustomAirtimeChargeMutation = () => useMutation({ mutationFn: api.orderCustomAirtimeCharge });
export const usePaymentInternetChargeMutation = () => useMutation({ mutationFn: api.paymentInternetCharge });
