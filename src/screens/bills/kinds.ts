import { getMobileProvider } from "@/core/format/numbers";

export const IBillUtilityType = { WATER: "WATER", ELECTRICITY: "ELECTRICITY", GAS: "GAS" } as const;
export type IBillUtilityType = keyof typeof IBillUtilityType;

export const IBillPhoneType = {
  MOBILE_MCI: "MOBILE_MCI",
  MOBILE_MTN: "MOBILE_MTN",
  MOBILE_RIGHTEL: "MOBILE_RIGHTEL",
  PHONE_LANDLINE: "PHONE_LANDLINE",
} as const;
export type IBillPhoneType = keyof typeof IBillPhoneType;

/** A map, since kinds also come from addresses. */
const labels = new Map<string, string>([
  [IBillUtilityType.WATER, "آب"],
  [IBillUtilityType.ELECTRICITY, "برق"],
  [IBillUtilityType.GAS, "گاز"],
  [IBillPhoneType.PHONE_LANDLINE, "تلفن ثابت"],
  [IBillPhoneType.MOBILE_MCI, "همراه اول"],
  [IBillPhoneType.MOBILE_MTN, "ایرانسل"],
  [IBillPhoneType.MOBILE_RIGHTEL, "رایتل"],
  ["OTHER", "سایر"],
]);

/** How screens call a kind of bill; an unknown one has no name. */
export const getBillLabel = (type = "") => labels.get(type) ?? "";

export const MOBILE_BILL_SUB_TYPES = [
  IBillPhoneType.MOBILE_MCI,
  IBillPhoneType.MOBILE_MTN,
  IBillPhoneType.MOBILE_RIGHTEL,
];
export type MobileBillType = (typeof MOBILE_BILL_SUB_TYPES)[number];

export const isUtilityType = (type = ""): type is IBillUtilityType => Object.hasOwn(IBillUtilityType, type);
export const isPhoneBillType = (type = ""): type is IBillPhoneType => Object.hasOwn(IBillPhoneType, type);
export const isMobileBillType = (type = ""): type is MobileBillType =>
  MOBILE_BILL_SUB_TYPES.some((mobile) => mobile === type);

/** The kind of a number's bills, where the number alone tells. */
export const getPhoneBillType = (phoneNumber: string): IBillPhoneType | undefined =>
  /^0[1-8]\d{9}$/.test(phoneNumber) ? IBillPhoneType.PHONE_LANDLINE : getMobileBillType(phoneNumber);

/** The mobile kind whose operator a number belongs to, if it is one of the three that send bills. */
export function getMobileBillType(phoneNumber: string): MobileBillType | undefined {
  const operator = getMobileProvider(phoneNumber);
  return MOBILE_BILL_SUB_TYPES.find((type) => getBillLabel(type) === operator);
}
