import { apiClient } from "@/core/api/client";
import type { PolicyRule } from "@/core/remote-config";

export interface Rules {
  rules?: PolicyRule[];
}

const RULES = "/gw/v1/banking/rules";

export const getAppRules = () => apiClient.get<Rules>(`${RULES}/app`);
export const getOpenAccountRules = () => apiClient.get<Rules>(`${RULES}/open-account`);
