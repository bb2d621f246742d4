import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { normalizeConfigAction, normalizeHint, normalizeRow, normalizeRowParts } from "@/core/config-rows";
import {
  asBoolean,
  asOptionalString,
  asString,
  extrasOf,
  isRecord,
  listOf,
  named,
  type Read,
  recordOf,
} from "@/core/format/records";
import { orderedRules } from "@/core/remote-config";
import { anyOf, filled, orNone, someOf, textOr } from "./readers";

const shortcut = recordOf(
  { title: asOptionalString, icon: asString, action: normalizeConfigAction },
  "title",
  "action",
);
export type CreditHomeShortcut = Read<typeof shortcut>;

const homeInstallment = recordOf({
  title: asString,
  amount: normalizeRowParts,
  description: asString,
  actionTitle: asString,
  action: normalizeConfigAction,
});
export type CreditHomeInstallment = Read<typeof homeInstallment>;

const creditHome = recordOf({
  title: textOr("تسهیلات"),
  /** Without a loan there is nothing to see at home but what can be borrowed. */
  hasCredit: asBoolean,
  shortcuts: orNone(extrasOf(shortcut)),
  debt: normalizeRow,
  installmentsTitle: asOptionalString,
  installments: anyOf(homeInstallment),
});
export type CreditHome = Read<typeof creditHome>;

export const CreditTypeEnum = {
  TIKSA_BANK_CREDIT: "TIKSA_BANK_CREDIT",
  FAN_CREDIT: "FAN_CREDIT",
  COLLATERAL_CREDIT: "COLLATERAL_CREDIT",
  SENIOR_CREDIT: "SENIOR_CREDIT",
} as const;

const typeCard = recordOf(
  {
    id: asOptionalString,
    title: asOptionalString,
    features: orNone(extrasOf(asOptionalString)),
    enabled: (value) => value !== false,
    actionTitle: asOptionalString,
    action: normalizeConfigAction,
    hint: normalizeHint,
  },
  "id",
  "title",
);
export type CreditTypeCardModel = Read<typeof typeCard>;

const typesSection = recordOf({ title: asString, types: anyOf(typeCard) });

const sectionedTypes = recordOf({ sections: filled(listOf(typesSection), ({ types }) => types.length > 0) });
export type CreditTypes = Read<typeof sectionedTypes>;

/** Types that come without sections are one section without a title. */
const creditTypes = (value: unknown): CreditTypes | undefined =>
  sectionedTypes(isRecord(value) && !Array.isArray(value.sections) ? { sections: [{ types: value.types }] } : value);

const creditType = recordOf(
  {
    id: asOptionalString,
    title: asString,
    maxAmount: normalizeRow,
    /** Leads to the conversion rates. */
    conversionRates: normalizeRow,
    submitTitle: textOr("درخواست وام"),
    enabled: asBoolean,
    hint: normalizeHint,
    faq: orderedRules,
  },
  "id",
);
export type CreditType = Read<typeof creditType>;

const ratesCategory = recordOf({ title: asString, header: normalizeRow, rows: someOf(normalizeRow) }, "rows");
export type CreditConversionRateCategory = Read<typeof ratesCategory>;

const conversionRates = recordOf({ title: asString, hint: normalizeHint, categories: anyOf(ratesCategory) });

export const CREDIT = "/gw/v1/banking/credit";

export const getCreditHome = () => apiClient.get(`${CREDIT}/home`, { read: creditHome });
export const getCreditTypes = () => apiClient.get(`${CREDIT}/types`, { read: creditTypes });
export const getCreditType = ({ typeId }: { typeId: string }) =>
  apiClient.get(`${CREDIT}/types/${pathSegment(typeId)}`, { read: named(typeId, creditType) });
export const getCreditConversionRates = () => apiClient.get(`${CREDIT}/conversion-rates`, { read: conversionRates });
