import {
  asOptionalNumber,
  asString,
  type Id,
  listOf,
  oneOf,
  orEmpty,
  type Read,
  recordOf,
} from "@/core/format/records";

/** Steps of opening an account, in their order; the server alone decides which one is next. */
export type ProfileStepsEnum =
  | "INITIATED"
  | "CHECK_MOBILE"
  | "REFERRAL"
  | "IDENTITY_INFORMATION"
  | "INIT_PASSWORD"
  | "SET_PREFERENCES"
  | "SIGNATURE"
  | "NATIONAL_CARD_INFORMATION"
  | "DETAIL_INFORMATION"
  | "IDENTITY_VERIFICATION"
  | "NATIONAL_ID_SERIAL_CORRECTION"
  | "ACCOUNT_CREATION"
  | "BANK_ACCOUNT_CLEARANCE"
  | "CARD_ISSUANCE"
  | "CARD_ACTIVATION"
  | "CARD_DELIVERY_REQUESTED"
  | "FINALIZED";
/** Also one that this version doesn't know. */
const anyStep = (value: unknown) => (typeof value === "string" && value ? (value as ProfileStepsEnum) : undefined);

/** The home screen that the user chose; "KORVANTIS" is the fans' one. */
const profileLayout = oneOf("NORMAL", "KORVANTIS");
export type ProfileLayoutEnum = Read<typeof profileLayout>;

/** How the app speaks to the user. */
const profileTone = oneOf("FORMAL", "FRIENDLY");
export type ProfileToneEnum = Read<typeof profileTone>;

export const postalAddress = recordOf({ address: asString, postalCode: asString });

const userAddress = recordOf({ id: asString, address: asString, postalCode: asString }, "id");
export type UserAddress = Read<typeof userAddress>;
export const userAddresses = recordOf({ list: listOf(userAddress) });

export const userProfile = recordOf({
  step: anyStep,
  phone: asString,
  nationalId: asString,
  email: asString,
  gender: oneOf("MALE", "FEMALE"),
  details: recordOf({
    firstName: asString,
    lastName: asString,
    /** Jalali year, month and day in eight digits. */
    birthDate: asString,
    birthLocationId: asOptionalNumber,
    birthLocation: asString,
    identityIssuanceLocationId: asOptionalNumber,
    identityIssuanceLocation: asString,
    maritalStatus: asString,
    homePhone: asString,
    nationalCardSerialNumber: asString,
  }),
  address: recordOf({ list: listOf(postalAddress) }),
  settings: recordOf({ tone: profileTone, layout: profileLayout }),
});
export type UserProfile = Read<typeof userProfile>;

export interface SignInAnswer {
  token: string;
  step: ProfileStepsEnum;
  userId: string;
}

export const stepFields = { step: anyStep };
/** Without the next step, the app asks where the applicant stands. */
export const stepAnswer = orEmpty(recordOf(stepFields));

export interface BioTokenAnswer {
  bioToken: string;
}

export interface SignInPayload {
  /** A mobile number or a national id. */
  identifier: string;
  password: string;
}

export interface PhoneIdentityPayload {
  phone: string;
  nationalId: string;
}

export interface InitPasswordPayload {
  password: string;
  /** Missing while the customer hasn't touched the switch. */
  bioMetricEnabled?: boolean;
  /** Sent only when `bioMetricEnabled` is true. */
  bioMetricType?: "FINGER_PRINT";
}

export interface IdentityVerificationPayload {
  imageId: Id;
  videoId: Id;
  kycText: string;
}

export interface NationalCardPayload {
  frontFileId: Id;
  backFileId: Id;
  serialNumber: string;
}

export interface CompleteInformationPayload {
  birthLocationCityId: number;
  birthLocationCityIdLabel: string;
  issuanceCityId: number;
  issuanceCityIdLabel: string;
  maritalStatus: string;
  maritalStatusLabel: string;
  homePhone: string;
  postalCode: string;
  address: string;
}

export interface CreateAddressPayload {
  postalCode: string;
  provinceCode: string;
  provinceCodeLabel: string;
  cityCode: string;
  cityCodeLabel: string;
  address: string;
}
