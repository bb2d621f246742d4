import * as yup from "yup";
import { normalizeMobileNumber } from "@/core/format/numbers";
import "@/core/validation";
import type { IdentifierInquiryResult } from "@/screens/info/api";
import type { FavoriteItem } from "@/screens/favorites/api";

export const MAX_DESCRIPTION_LENGTH = 64;

const text = (label: string) => yup.string().trim().required().label(label);

const schemaOf = (description: string, value: yup.StringSchema<string>, subType = yup.string().defined()) =>
  yup.object({
    description: text(description),
    value,
    /** The kind of a bill. */
    subType,
    /** Whose the number is that was last asked about. */
    inquiry: yup.mixed<IdentifierInquiryResult & { number: string }>(),
  });

export type FavoriteForm = yup.InferType<ReturnType<typeof schemaOf>>;
export const emptyForm: FavoriteForm = { description: "", value: "", subType: "" };

/** Each kind of favourite is described by the same form under other names. */
export const schemas: Record<FavoriteItem["type"], ReturnType<typeof schemaOf>> = {
  phone: schemaOf("نام کاربر", text("شماره همراه").transform(normalizeMobileNumber).isMobileNumber()),
  iban: schemaOf("نام", text("شماره شبا")),
  account: schemaOf("نام", text("شماره حساب")),
  card: schemaOf("نام", text("شماره کارت")),
  bill: schemaOf("شرح", text("شناسه قبض"), text("نوع قبض")),
};
