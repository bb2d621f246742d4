import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";

export const IOperatorsEnum = { MCI: "MCI", MTN: "MTN", RIGHTEL: "RIGHTEL" } as const;
export type IOperatorsEnum = keyof typeof IOperatorsEnum;

/** What a SIM is for: prepaid calls, a subscription, or data alone. */
export const ISimTypeEnum = { Credit: "Credit", Permanent: "Permanent", TDLTE: "TDLTE" } as const;
export type ISimTypeEnum = keyof typeof ISimTypeEnum;

export interface TopUpOperator {
  id: string;
  name: IOperatorsEnum;
  persianName: string;
}

/** An amount that the operator suggests; amounts are in rials. */
export interface AirtimeChargeOption {
  id: string | number;
  /** Digits with separators, like the next one. */
  chargeAmount: string;
  payableAmount: string;
  payableAmountNumber?: number;
  isWonderful?: boolean;
}

export interface AirtimeChargeInfo {
  /** The operator also sells "wonderful" charges for this number. */
  hasWonderfulType?: boolean;
  options?: AirtimeChargeOption[];
}

export interface InternetChargePackage {
  id: string | number;
  name: string;
  /** An operator's `name`, in any case. */
  operator: string;
  /** "credit", "permanent", "permanentcredit" for both, or "tdlte", in any case. */
  simType: string;
  /** Days. */
  duration: number;
  /** Rials, tax included. */
  priceNumber: number;
}

interface PaymentAnswer {
  paymentId: string;
}

const TOP_UP = "/gw/v1/banking/top-up";

export const getOperatorList = () => apiClient.get<TopUpOperator[]>(`${TOP_UP}/airtime-charge/operator`);
export const getAirtimeCharge = ({ params }: { params: { phone: string; operatorId: string } }) =>
  apiClient.get<AirtimeChargeInfo>(`${TOP_UP}/airtime-charge`, { params });
export const orderCustomAirtimeCharge = ({
  payload,
}: {
  payload: { phone: string; operatorId: string; amount: number };
}) => apiClient.post<PaymentAnswer>(`${TOP_UP}/airtime-charge/custom`, payload);

export const getInternetCharge = () => apiClient.get<InternetChargePackage[]>(`${TOP_UP}/internet-charge`);
export const paymentInternetCharge = ({ id, payload }: { id: string | number; payload: { phone: string } }) =>
  apiClient.post<PaymentAnswer>(`${TOP_UP}/internet-charge/${pathSegment(id)}`, payload);
