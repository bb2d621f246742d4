/*
 * Fetches two sets of rules, for the app and for opening an account, through one shared reader.
 */
import { apiClient } from "@/core/api/client";
import { listOf, recordOf } from "@/core/format/records";
import { policyRule } from "@/core/remote-config";

const RULES = "/gw/v1/banking/rules";

const read = recordOf({ rules: listOf(policyRule) });

export const getAppRules = () => apiClient.get(`${RULES}/app`, { read });
export const getOpenAccountRules = () => apiClient.get(`${RULES}/open-account`, { read });
