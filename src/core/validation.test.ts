/*
 * Runs values through the added rules and compares the Persian message of the first failure.
 * Importing the module for its effects puts the messages and methods in place before the schemas
 * below are built.
 */
import * as yup from "yup";
import "./validation";

const MEGABYTE = 1024 * 1024;
const mobile = yup.string().isMobileNumber();
const price = yup.number().label("مبلغ").minPrice(10000);
const file = yup.mixed().maxFileSize(3).fileMimeTypes(["image/jpeg", "image/png"]);
/**
 * A picture that passes both file rules, at exactly 3 × 1024 × 1024 = 3145728 bytes; `facts`
 * overrides single fields.
 */
const picked = (facts: object) => ({ uri: "data:", fileSize: 3 * MEGABYTE, mimeType: "image/png", ...facts });

/**
 * The size limit keeps its Latin digit, unlike the prices, which go through `toFaNum`.
 */
const tooBig = "حجم فایل باید کمتر از 3 مگابایت باشد.";
const wrongFormat = "فرمت فایل باید یکی از موارد JPEG, PNG باشد.";

// The last column is the expected message, or undefined where the value passes. Number schemas
// convert first: "9999" becomes 9999 and falls below 10000, while "" becomes NaN and fails by its
// type, not by its amount.
test.each<[string, yup.Schema, unknown, string | undefined]>([
  ["eleven letters", mobile, "abcdefghijk", undefined],
  ["short mobile number", mobile, "0912345678", "حداقل 11 کاراکتر وارد کنید."],
  ["long mobile number", mobile, "091234567890", "حداکثر 11 کاراکتر مجاز است."],
  ["long national id", yup.string().isNationalId(), "12345678901", "حداکثر 10 کاراکتر مجاز است."],
  ["exact length", yup.string().length(16).label("شماره کارت"), "1", "شماره کارت باید 16 کاراکتر باشد."],
  ["empty required text", yup.string().required().label("مقصد"), "", "مقصد اجباری است."],
  ["missing required value", yup.mixed().required().label("تصویر"), undefined, "تصویر اجباری است."],
  ["least price", price, 10000, undefined],
  ["low price", price, "9999", "حداقل مبلغ باید بیشتر از ۱۰٬۰۰۰ ریال باشد."],
  ["low price as a text", yup.string().minPrice(10000), "9999", "حداقل مبلغ باید بیشتر از ۱۰٬۰۰۰ ریال باشد."],
  ["empty amount as a text", yup.string().minPrice(1).required(), "", "حداقل مبلغ باید بیشتر از ۱ ریال باشد."],
  ["low number", yup.number().min(1000), 1, "حداقل ۱٬۰۰۰ وارد کنید."],
  ["empty amount", price.required(), "", "وارد کردن مبلغ اجباری است."],
  ["null amount", price, null, "وارد کردن مبلغ اجباری است."],
  ["wrong type without label", yup.number(), "x", "وارد کردن این مقدار اجباری است."],
  ["no file", file, undefined, undefined],
  ["field without a picked file", file, {}, undefined],
  ["file of exactly the size", file, picked({}), undefined],
  ["file too big", file, picked({ fileSize: 3 * MEGABYTE + 1 }), tooBig],
  ["file without a size", file, picked({ fileSize: undefined }), tooBig],
  ["file of another type", file, picked({ mimeType: "image/gif" }), wrongFormat],
  ["file without a type", file, picked({ mimeType: undefined }), wrongFormat],
])("%s", async (_name, schema, value, message) => {
  // Turns a rejection into its message and a success into undefined, so that one comparison serves
  // both.
  const result = await schema.validate(value).then(
    () => undefined,
    (error: Error) => error.message,
  );
  expect(result).toBe(message);
});
