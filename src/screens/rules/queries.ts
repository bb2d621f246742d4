/*
 * Wraps each rules request in a query with its own key, which keeps the two answers apart.
 */
import { usePayloadQuery } from "@/core/focus-query";
import * as api from "./api";

export const useGetAppRulesQuery = () => usePayloadQuery({ queryKey: ["GET_APP_RULES"], queryFn: api.getAppRules });
export const useGetOpenAccountRulesQuery = () =>
  usePayloadQuery({ queryKey: ["GET_OPEN_ACCOUNT_RULES"], queryFn: api.getOpenAccountRules });
