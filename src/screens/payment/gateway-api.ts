import { apiClient } from "@/core/api/client";

/** What the payment gateway is asked for: a charge names the amount, a checkout the payment that knows it. */
export interface GatewayPaymentRequest {
  envId: string;
  provider: "ASANPARDAKHT";
  amount?: string;
  walletId?: string;
  /** The checkout's payment id. */
  extraRefId?: string;
}

/** Resolves to a response whose body is the gateway page's address itself, not an envelope. */
export const payment = ({ payload }: { payload: GatewayPaymentRequest }) =>
  apiClient.request<string>({ method: "POST", url: "/gw/v1/payment", data: payload });
