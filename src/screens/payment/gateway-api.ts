import { apiClient } from "@/core/api/client";
import { isWebAddress } from "@/core/links";

/** What the payment gateway is asked for: a charge names the amount, a checkout the payment that knows it. */
export interface GatewayPaymentRequest {
  envId: string;
  provider: "ASANPARDAKHT";
  amount?: string;
  walletId?: string;
  /** The checkout's payment id. */
  extraRefId?: string;
}

/** Nothing, or an address; the network may put a page of its own in their place. */
const readAddress = (body: unknown) =>
  typeof body === "string" && (body === "" || isWebAddress(body)) ? body : undefined;

/** Resolves to a response whose body is the gateway page's address itself, not an envelope. */
export const payment = ({ payload }: { payload: GatewayPaymentRequest }) =>
  apiClient.request<string>({ method: "POST", url: "/gw/v1/payment", data: payload, read: readAddress });
