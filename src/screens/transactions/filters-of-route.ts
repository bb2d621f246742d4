import { firstParam } from "@/core/navigation";
import type { ITransactionDirectionEnum } from "./api";

export function parseTransactionDirection(param: string | string[] | undefined): ITransactionDirectionEnum | undefined {
  const value = firstParam(param);
  return value === "CREDIT" || value === "DEBIT" ? value : undefined;
}

/** What the address of the statement, or of its filters, asks for; dates are as in fields. */
export const filtersOfRoute = (params: Record<string, string | undefined>) => ({
  sourceType: params.sourceType || undefined,
  sourceId: params.sourceId || undefined,
  direction: parseTransactionDirection(params.direction),
  fromDate: params.fromDate || undefined,
  toDate: params.toDate || undefined,
});
