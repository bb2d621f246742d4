import { apiClient } from "@/core/api/client";
import { recordOf } from "@/core/format/records";
import { policyRules } from "@/core/remote-config";

const RULES = "/gw/v1/banking/rules";

const read = recordOf({ rules: policyRules });

export const getAppRules = () => apiClient.get(`${RULES}/app`, { read });
export const getOpenAccountRules = () => apiClient.get(`${RULES}/open-account`, { read });
