import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import {
  asBoolean,
  asNumber,
  asOptionalNumber,
  asString,
  extrasOf,
  listOf,
  type Read,
  recordOf,
} from "@/core/format/records";

export const IOperatorsEnum = { MCI: "MCI", MTN: "MTN", RIGHTEL: "RIGHTEL" } as const;
export type IOperatorsEnum = keyof typeof IOperatorsEnum;

/** What a SIM is for: prepaid calls, a subscription, or data alone. */
export const ISimTypeEnum = { Credit: "Credit", Permanent: "Permanent", TDLTE: "TDLTE" } as const;
export type ISimTypeEnum = keyof typeof ISimTypeEnum;

const operator = recordOf({ id: asString, name: asString, persianName: asString }, "id");
export type TopUpOperator = Read<typeof operator>;

/** An amount that the operator suggests; amounts are in rials. */
const airtimeOption = recordOf({
  /** Digits with separators, like the next one. */
  chargeAmount: asString,
  payableAmount: asString,
  payableAmountNumber: asOptionalNumber,
  isWonderful: asBoolean,
});
export type AirtimeChargeOption = Read<typeof airtimeOption>;

const airtimeCharge = recordOf({
  /** The operator also sells "wonderful" charges for this number. */
  hasWonderfulType: asBoolean,
  options: extrasOf(airtimeOption),
});

const internetPackage = recordOf(
  {
    id: asString,
    name: asString,
    /** An operator's `name`, in any case. */
    operator: asString,
    /** "credit", "permanent", "permanentcredit" for both, or "tdlte", in any case. */
    simType: asString,
    /** Days. */
    duration: asNumber,
    /** Rials, tax included; without it the package can't be sold. */
    priceNumber: asOptionalNumber,
  },
  "id",
  "priceNumber",
);
export type InternetChargePackage = Read<typeof internetPackage>;

const orderedPayment = recordOf({ paymentId: asString });

const TOP_UP = "/gw/v1/banking/top-up";

export const getOperatorList = () => apiClient.get(`${TOP_UP}/airtime-charge/operator`, { read: listOf(operator) });
export const getAirtimeCharge = ({ params }: { params: { phone: string; operatorId: string } }) =>
  apiClient.get(`${TOP_UP}/airtime-charge`, { params, read: airtimeCharge });
export const orderCustomAirtimeCharge = ({
  payload,
}: {
  payload: { phone: string; operatorId: string; amount: number };
}) => apiClient.post(`${TOP_UP}/airtime-charge/custom`, payload, { read: orderedPayment });

export const getInternetCharge = () => apiClient.get(`${TOP_UP}/internet-charge`, { read: listOf(internetPackage) });
export const paymentInternetCharge = ({ id, payload }: { id: string; payload: { phone: string } }) =>
  apiClient.post(`${TOP_UP}/internet-charge/${pathSegment(id)}`, payload, { read: orderedPayment });
