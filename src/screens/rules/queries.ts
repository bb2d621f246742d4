import { useFocusQuery } from "@/core/focus-query";
import * as api from "./api";

export const useGetAppRulesQuery = () => useFocusQuery({ queryKey: ["GET_APP_RULES"], queryFn: api.getAppRules });
export const useGetOpenAccountRulesQuery = () =>
  useFocusQuery({ queryKey: ["GET_OPEN_ACCOUNT_RULES"], queryFn: api.getOpenAccountRules });
