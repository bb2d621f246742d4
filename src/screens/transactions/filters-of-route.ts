import { firstParam } from "@/core/navigation";
import type { ITransactionDirectionEnum } from "./api";

type RouteParam = string | string[] | undefined;

export function parseTransactionDirection(param: RouteParam): ITransactionDirectionEnum | undefined {
  const value = firstParam(param);
  return value === "CREDIT" || value === "DEBIT" ? value : undefined;
}

/** What the address of the statement, or of its filters, asks for; dates are as in fields. */
export const filtersOfRoute = (params: Record<string, RouteParam>) => ({
  sourceType: firstParam(params.sourceType) || undefined,
  sourceId: firstParam(params.sourceId) || undefined,
  direction: parseTransactionDirection(params.direction),
  fromDate: firstParam(params.fromDate) || undefined,
  toDate: firstParam(params.toDate) || undefined,
});
