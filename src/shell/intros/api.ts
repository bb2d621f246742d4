import { apiClient } from "@/core/api/client";
import { asOptionalString, asString, recordOf } from "@/core/format/records";

/** How far the user's registration for the fund has come. */
const registration = recordOf({ state: asString, redirectUrl: asOptionalString }, "state");

export const registerInvest = () => apiClient.post("/gw/v1/invest/funds/register", undefined, { read: registration });
