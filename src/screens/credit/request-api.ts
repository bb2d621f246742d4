import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import {
  normalizeConfigAction,
  normalizeHint,
  normalizeRow,
  normalizeRowParts,
  normalizeRows,
} from "@/core/config-rows";
import {
  asBoolean,
  asNumber,
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  type Id,
  listOf,
  orNull,
  type Read,
  recordOf,
} from "@/core/format/records";
import { orderedRules } from "@/core/remote-config";
import { CREDIT } from "./api";
import { anyOf, filled, only, orNone, someOf, textOr } from "./readers";

/* The steps of a loan request: what is pledged, how much and for how long, the contract and its signature. */

const collateralSummary = recordOf({
  totalValue: normalizeRow,
  maxAmount: normalizeRow,
  selected: normalizeRows,
  canContinue: asBoolean,
  hint: normalizeHint,
});
export type CreditCollateralSummary = Read<typeof collateralSummary>;

const summary = (value: unknown): CreditCollateralSummary =>
  collateralSummary(value) ?? { selected: [], canContinue: false };

const asset = recordOf(
  {
    id: asOptionalString,
    title: asString,
    conversionRate: asString,
    available: normalizeRow,
    /** In the asset's own unit, as are `step` and `selectedAmount`. */
    availableAmount: asNumber,
    step: asNumber,
    unitPrice: normalizeRow,
    inputLabel: asString,
    selectedAmount: asOptionalNumber,
    value: normalizeRowParts,
  },
  "id",
);
export type CreditCollateralAsset = Read<typeof asset>;

const category = recordOf(
  {
    key: asOptionalString,
    title: asString,
    subtitle: asString,
    selection: asOptionalString,
    assets: anyOf(only(asset, ({ availableAmount, step }) => availableAmount >= 0 && step > 0)),
  },
  "key",
);
export type CreditCollateralCategory = Read<typeof category>;

const collateralForm = recordOf({
  title: asString,
  description: asString,
  summary,
  categories: filled(listOf(category), ({ assets }) => assets.length > 0),
  submitTitle: textOr("ادامه"),
});
export type CreditCollateralForm = Read<typeof collateralForm>;

const collateralEstimate = recordOf({
  summary,
  selections: orNone(extrasOf(recordOf({ key: asOptionalString, selection: asOptionalString }, "key", "selection"))),
  values: anyOf(recordOf({ assetId: asOptionalString, value: normalizeRowParts }, "assetId")),
});
export type CreditCollateralEstimate = Read<typeof collateralEstimate>;

const sentAmount = recordOf(
  {
    title: asString,
    min: asOptionalNumber,
    max: asOptionalNumber,
    step: asOptionalNumber,
    value: asOptionalNumber,
    minLabel: normalizeRowParts,
    maxLabel: normalizeRowParts,
  },
  "min",
  "max",
  "step",
);

function amount(value: unknown) {
  const sent = sentAmount(value);
  if (!sent || sent.step <= 0 || sent.max < sent.min) return undefined;
  return { ...sent, value: Math.min(Math.max(sent.value ?? sent.max, sent.min), sent.max) };
}

const sentOption = recordOf(
  { key: asOptionalString, months: asNumber, title: (value) => asString(value) || undefined, enabled: asBoolean },
  "key",
);

function durationOption(value: unknown) {
  const sent = sentOption(value);
  return sent && { ...sent, title: sent.title ?? sent.key };
}

const durations = recordOf(
  { title: asString, selected: asOptionalString, options: someOf(durationOption) },
  "selected",
  "options",
);

const amountForm = recordOf(
  {
    title: asString,
    amount,
    durations,
    summary: normalizeRows,
    hint: normalizeHint,
    submitTitle: textOr("ادامه"),
  },
  "amount",
  "durations",
);
export type CreditAmountForm = Read<typeof amountForm>;

const requestSummary = recordOf({
  title: asString,
  rows: normalizeRows,
  summary: normalizeRows,
  hint: normalizeHint,
  submitTitle: textOr("تأیید و ادامه"),
});

const signature = recordOf(
  { title: asOptionalString, description: asOptionalString, imageUrl: asOptionalString },
  "title",
);

const contract = recordOf(
  {
    title: asString,
    logoUrl: asOptionalString,
    header: normalizeRows,
    sections: only(orderedRules, ({ length }) => length > 0),
    signatures: anyOf(signature),
    submitTitle: textOr("امضای قرارداد"),
    cancelTitle: textOr("لغو درخواست"),
  },
  "sections",
);
export type CreditContract = Read<typeof contract>;

const requestResult = recordOf({ requestId: asOptionalString, action: normalizeConfigAction }, "requestId", "action");
/** Says where the request goes on. */
export type CreditRequestResult = Read<typeof requestResult>;

/** Without such a word the app knows the way itself; the step has been taken all the same. */
const READS_RESULT = { read: orNull(requestResult) };

export interface CreditCollateralItem {
  assetId: string;
  amount: number;
}

/** None at first: the server then proposes an amount and a duration. */
export interface CreditAmountParams {
  amount?: number;
  /** The key of a duration. */
  option?: string;
}

interface OfRequest {
  requestId: string;
}
/** A read that ends when nobody waits for it any longer. */
interface StepRead extends OfRequest {
  signal?: AbortSignal;
}
interface Pledge extends OfRequest {
  payload: { collaterals: CreditCollateralItem[] };
}

const pathOf = (requestId: string) => `${CREDIT}/requests/${pathSegment(requestId)}`;

export const createCreditRequest = ({ payload }: { payload: { typeId: string } }) =>
  apiClient.post(`${CREDIT}/requests`, payload, { read: recordOf({ requestId: asOptionalString }, "requestId") });

export const getCreditCollateralForm = ({ requestId, signal }: StepRead) =>
  apiClient.get(`${pathOf(requestId)}/collateral`, { signal, read: collateralForm });
export const estimateCreditCollateral = ({ requestId, payload }: Pledge) =>
  apiClient.post(`${pathOf(requestId)}/collateral/estimate`, payload, { read: collateralEstimate });
export const saveCreditCollateral = ({ requestId, payload }: Pledge) =>
  apiClient.post(`${pathOf(requestId)}/collateral`, payload, { expectsNothing: true });

export const estimateCreditAmount = ({ requestId, params, signal }: StepRead & { params: CreditAmountParams }) =>
  apiClient.get(`${pathOf(requestId)}/amount/estimate`, { params, signal, read: amountForm });
export const saveCreditAmount = ({ requestId, payload }: OfRequest & { payload: Required<CreditAmountParams> }) =>
  apiClient.post(`${pathOf(requestId)}/amount`, payload, { expectsNothing: true });

export const getCreditRequestSummary = ({ requestId, signal }: StepRead) =>
  apiClient.get(pathOf(requestId), { signal, read: requestSummary });
export const getCreditContract = ({ requestId, signal }: StepRead) =>
  apiClient.get(`${pathOf(requestId)}/contract`, { signal, read: contract });

export const submitCreditRequest = ({ requestId, payload }: OfRequest & { payload: { contractAccepted: true } }) =>
  apiClient.post(`${pathOf(requestId)}/submit`, payload, READS_RESULT);
/** `fileId` is the uploaded picture of the signature. The money may arrive with it. */
export const signCreditRequest = ({ requestId, payload }: OfRequest & { payload: { fileId: Id } }) =>
  apiClient.once("post", `${pathOf(requestId)}/signature`, payload, READS_RESULT);
export const cancelCreditRequest = ({ requestId }: OfRequest) =>
  apiClient.post(`${pathOf(requestId)}/cancel`, undefined, READS_RESULT);
