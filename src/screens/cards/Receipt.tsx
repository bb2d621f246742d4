import { Redirect, useLocalSearchParams } from "expo-router";
import { firstParam } from "@/core/navigation";
import { CardOutcome } from "./CardOutcome";

const changed = "تغییر رمز موفق";
const sent = "تغییر و ارسال رمز موفق";

const receipts = new Map([
  ["changePass-first", { title: changed, text: "رمز اول تیکسابانک کارت شما با موفقیت تغییر کرد." }],
  ["changePass-second", { title: changed, text: "رمز دوم تیکسابانک کارت شما با موفقیت تغییر کرد." }],
  ["verification-first", { title: sent, text: "رمز اول تیکسابانک کارت شما با موفقیت برای شما پیامک شد." }],
  ["verification-second", { title: sent, text: "رمز دوم تیکسابانک کارت شما با موفقیت برای شما پیامک شد." }],
  [
    "verification-cvv2",
    { title: "دریافت کد CVV2 موفق", text: "کد CVV2 تیکسابانک کارت شما با موفقیت برای شما پیامک شد." },
  ],
]);

/** A PIN has been changed, or a secret of the card is on its way to the phone. */
export function Receipt() {
  const { receiptType } = useLocalSearchParams<{ receiptType?: string | string[] }>();
  const receipt = receipts.get(firstParam(receiptType) ?? "");
  if (!receipt) return <Redirect href={{ pathname: "/neobank", params: { sourceType: "CARD" } }} />;
  return <CardOutcome {...receipt} picture="change-pass-down" />;
}
