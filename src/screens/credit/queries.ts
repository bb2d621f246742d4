import type { ApiResponse } from "@/core/api/client";
import { payloadOf } from "@/core/api/error-state";
import { useFocusQuery } from "@/core/focus-query";
import { HOLDS_BALANCE } from "@/core/query-client";
import * as api from "./api";

/** A query about one thing: without its id nothing is asked for, also when somebody tries again. */
export const queryOf = <Payload>(
  id: string | undefined,
  ask: (id: string, signal: AbortSignal) => Promise<ApiResponse<Payload>>,
) => ({
  enabled: Boolean(id),
  queryFn: async ({ signal }: { signal: AbortSignal }) => (id ? payloadOf(await ask(id, signal)) : null),
});

export const useGetCreditHomeQuery = () =>
  useFocusQuery({
    queryKey: ["GET_CREDIT_HOME"],
    queryFn: async () => payloadOf(await api.getCreditHome()),
    meta: HOLDS_BALANCE,
  });

const SENIOR_HINT = { text: "این وام فقط برای کاربران بالای ۶۰ سال فعال است", color: "warning" } as const;

const withoutSeniors = ({ sections }: api.CreditTypes): api.CreditTypes => ({
  sections: sections.map(({ title, types }) => ({
    title,
    types: types.map((type) =>
      type.id === api.CreditTypeEnum.SENIOR_CREDIT
        ? { ...type, enabled: false, action: undefined, actionTitle: undefined, hint: SENIOR_HINT }
        : type,
    ),
  })),
});

export const useGetCreditTypesQuery = () =>
  useFocusQuery({
    queryKey: ["GET_CREDIT_TYPES"],
    queryFn: async () => withoutSeniors(payloadOf(await api.getCreditTypes())),
  });

export const useGetCreditTypeQuery = ({ typeId }: { typeId: string | undefined }) =>
  useFocusQuery({
    queryKey: ["GET_CREDIT_TYPE", typeId],
    ...queryOf(typeId, (id) => api.getCreditType({ typeId: id })),
  });

export const useGetCreditConversionRatesQuery = () =>
  useFocusQuery({
    queryKey: ["GET_CREDIT_CONVERSION_RATES"],
    queryFn: async () => payloadOf(await api.getCreditConversionRates()),
  });
