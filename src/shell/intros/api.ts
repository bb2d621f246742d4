import { apiClient } from "@/core/api/client";

/** How far the user's registration for the fund has come. */
type InvestStateEnum = "INIT" | "REGISTERING" | "NO_SEJAM" | "SEND_LOGIN_OTP" | "REGISTER_COMPLETED" | "UN_REGISTERED";

export function registerInvest() {
  return apiClient.post<{ state: InvestStateEnum; redirectUrl?: string }>("/gw/v1/invest/funds/register");
}
