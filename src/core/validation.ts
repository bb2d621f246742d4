/*
 * Gives yup Persian messages and adds rules for phone numbers, national ids, least amounts and
 * picked files. All of this happens on import and changes the shared library, so the module has to
 * load before a schema that relies on it is built.
 */
import * as yup from "yup";
import { toFaNum } from "./format/numbers";

export const TRANSACTION_DESCRIPTION_MAX_LENGTH = 30;
export const TRANSACTION_DEPOSIT_ID_MAX_LENGTH = 30;

/**
 * Speaks of a missing value because an emptied amount field arrives as "", which a number schema
 * turns into NaN and refuses by its type.
 */
const wrongType = ({ label }: { label?: string }) => `وارد کردن ${label ?? "این مقدار"} اجباری است.`;

/** The validator's messages in Persian; `path` is the field's label where it has one. */
export const faLocale = {
  mixed: {
    required: ({ path }: { path: string }) => `${path} اجباری است.`,
    notType: wrongType,
    notNull: wrongType,
  },
  string: {
    length: ({ path, length }: { path: string; length: number }) => `${path} باید ${length} کاراکتر باشد.`,
    max: ({ max }: { max: number }) => `حداکثر ${max} کاراکتر مجاز است.`,
    min: ({ min }: { min: number }) => `حداقل ${min} کاراکتر وارد کنید.`,
  },
  number: {
    min: ({ min }: { min: number }) => `حداقل ${toFaNum(min)} وارد کنید.`,
  },
};

// A schema takes its default messages while it is built, so one built earlier keeps the library's
// own.
yup.setLocale(faLocale);

type Maybe<T> = yup.Maybe<T>;
type AnyObject = yup.AnyObject;
type Flags = yup.Flags;

/**
 * These are types alone; the `addMethod` calls below supply the methods, and the two must agree.
 */
declare module "yup" {
  /* TypeScript adds to the library's interfaces only where the type parameters have the library's own names. */
  /* eslint-disable @typescript-eslint/no-unused-vars */
  interface StringSchema<
    TType extends Maybe<string> = string | undefined,
    TContext = AnyObject,
    TDefault = undefined,
    TFlags extends Flags = "",
  > {
    /** Checks the length only. */
    isMobileNumber(): this;
    /** Checks the length only. */
    isNationalId(): this;
    /** For amounts that are sent as texts. */
    minPrice(rials: number): this;
  }
  interface NumberSchema<
    TType extends Maybe<number> = number | undefined,
    TContext = AnyObject,
    TDefault = undefined,
    TFlags extends Flags = "",
  > {
    minPrice(rials: number): this;
  }
  interface MixedSchema<
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    TType extends Maybe<{}> = {} | undefined,
    TContext = AnyObject,
    TDefault = undefined,
    TFlags extends Flags = "",
  > {
    /** Like `fileMimeTypes` a rule for a picked file; a field without one passes. */
    maxFileSize(megabytes: number): this;
    fileMimeTypes(types: string[]): this;
  }
  /* eslint-enable @typescript-eslint/no-unused-vars */
}

yup.addMethod(yup.string, "isMobileNumber", function () {
  // Two rules instead of `length` tell too short from too long: ten characters get the message of
  // `min`.
  return this.min(11).max(11);
});

yup.addMethod(yup.string, "isNationalId", function () {
  return this.min(10).max(10);
});

const tooLittle = (rials: number) => `حداقل مبلغ باید بیشتر از ${toFaNum(rials)} ریال باشد.`;

yup.addMethod(yup.number, "minPrice", function (rials: number) {
  // An undefined value passes; `required` has to refuse it.
  return this.min(rials, tooLittle(rials));
});

yup.addMethod(yup.string, "minPrice", function (rials: number) {
  // The library's `min` for strings counts characters, so the amount is compared here. "" counts
  // as 0, and a text that is no number becomes NaN, which fails.
  return this.test("minPrice", tooLittle(rials), (digits) => digits === undefined || Number(digits) >= rials);
});

interface FileFacts {
  uri?: string;
  fileSize?: number;
  mimeType?: string;
}

yup.addMethod(yup.mixed<FileFacts>, "maxFileSize", function (megabytes: number) {
  const message = `حجم فایل باید کمتر از ${megabytes} مگابایت باشد.`;
  return this.test("fileSize", message, (file?: FileFacts | null) => {
    // An unknown or zero size fails. For 3 megabytes the limit is 3145728 bytes, itself still
    // allowed.
    return !file?.uri || (!!file.fileSize && file.fileSize <= megabytes * 1024 * 1024);
  });
});

yup.addMethod(yup.mixed<FileFacts>, "fileMimeTypes", function (types: string[]) {
  // ["image/jpeg", "image/png"] reads "JPEG, PNG" in the message.
  const names = types
    .join(", ")
    .replace(/image\//g, "")
    .toUpperCase();
  return this.test("fileType", `فرمت فایل باید یکی از موارد ${names} باشد.`, (file?: FileFacts | null) => {
    // Types must match exactly; a picked file without one counts as "".
    return !file?.uri || types.includes(file.mimeType ?? "");
  });
});
