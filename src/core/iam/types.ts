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

/** The home screen that the user chose; "KORVANTIS" is the fans' one. */
export type ProfileLayoutEnum = "NORMAL" | "KORVANTIS";

/** How the app speaks to the user. */
export type ProfileToneEnum = "FORMAL" | "FRIENDLY";

export interface PostalAddress {
  address: string;
  postalCode: string;
}

export interface UserProfile {
  step: ProfileStepsEnum;
  phone: string;
  nationalId: string;
  email: string;
  gender: "MALE" | "FEMALE";
  details: {
    firstName: string;
    lastName: string;
    /** Jalali year, month and day in eight digits. */
    birthDate: string;
    birthLocationId: number;
    birthLocation: string;
    identityIssuanceLocationId: number;
    identityIssuanceLocation: string;
    maritalStatus: string;
    homePhone: string;
    nationalCardSerialNumber: string;
  };
  address: { list: PostalAddress[] };
  settings: { tone: ProfileToneEnum; layout: ProfileLayoutEnum };
}

export interface SignInAnswer {
  token: string;
  step: ProfileStepsEnum;
  userId: string;
}

export interface StepAnswer {
  step: ProfileStepsEnum;
}

export interface UserIdAnswer {
  userId: string;
}

export interface UserAddress extends PostalAddress {
  id: string;
}

export interface BioTokenAnswer {
  bioToken: string;
}

export interface ForgetPasswordCodeAnswer {
  token: string;
  trackingId: string;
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
  bioMetricEnabled: boolean;
  /** Sent only when `bioMetricEnabled` is true. */
  bioMetricType?: "FINGER_PRINT";
}

export interface IdentityVerificationPayload {
  imageId: string;
  videoId: string;
  kycText: string;
}

export interface NationalCardPayload {
  frontFileId: string;
  backFileId: string;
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
