/*
 * Defines the conversion types, the field settings of each and the validation built from them. The
 * limits in the table are defaults that the caller may replace before asking for a schema.
 */
import * as yup from "yup";
import { en2fa, toFaNum } from "@/core/format/numbers";
import "@/core/validation";

/**
 * The value of IBAN_TO_DEPOSIT differs from its key. Tables typed by this enum are keyed by the
 * value, hence the IBAN_TO_ACCOUNT entry in conversionConfigs.
 */
export const ConversionTypeEnum = {
  DEPOSIT_TO_IBAN: "DEPOSIT_TO_IBAN",
  IBAN_TO_DEPOSIT: "IBAN_TO_ACCOUNT",
  CARD_INFO: "CARD_INFO",
} as const;
export type ConversionTypeEnum = (typeof ConversionTypeEnum)[keyof typeof ConversionTypeEnum];

interface ConversionConfig {
  fieldName: "deposit" | "iban" | "pan";
  label: string;
  onlyNumbers: boolean;
  maxLength?: number;
  /** Where the remote configuration holds the `maxLength`. */
  configKey?: "depositToIban";
}

export const conversionConfigs: Record<ConversionTypeEnum, ConversionConfig> = {
  DEPOSIT_TO_IBAN: {
    fieldName: "deposit",
    label: "شماره حساب بانک کلواز",
    onlyNumbers: true,
    configKey: "depositToIban",
  },
  IBAN_TO_ACCOUNT: { fieldName: "iban", label: "شماره شبا بانک کلواز", onlyNumbers: true, maxLength: 24 },
  CARD_INFO: { fieldName: "pan", label: "شماره کارت", onlyNumbers: true, maxLength: 16 },
};

/** Cards and IBANs have one length; an account number only has a longest one, if any. */
export function getConversionSchema(
  type: ConversionTypeEnum,
  { fieldName, label, maxLength }: Pick<ConversionConfig, "fieldName" | "label" | "maxLength">,
) {
  // An empty field is refused for every type, whatever the limit.
  const field = yup.string().required().label(label);
  const isExact = type !== ConversionTypeEnum.DEPOSIT_TO_IBAN;
  const rule = () => {
    // Without a limit, as for an account number with no remote setting, being filled in is the
    // only demand.
    if (maxLength === undefined) return field;
    // With a limit of 13, an account number of 13 digits or fewer passes and one of 14 fails. A
    // card, by contrast, needs exactly its 16.
    if (!isExact) return field.max(maxLength, `${label} نباید بیشتر از ${toFaNum(maxLength)} رقم باشد`);
    return field
      .length(maxLength, `${label} باید ${en2fa(maxLength)} رقم باشد`)
      .matches(/^\d*$/, `${label} معتبر نیست`);
  };
  return yup.object({ [fieldName]: rule() });
}
