/*
 * Picks the success message for a finished PIN or CVV2 operation by the receiptType in the route
 * and leaves the drawing to CardOutcome.
 */
import { useParams } from "@/core/navigation";
import { CardOutcome, type Outcome } from "./CardOutcome";

const changed = "تغییر رمز موفق";
const sent = "تغییر و ارسال رمز موفق";

const picture = "change-pass-down";

/**
 * The verification page builds its keys as "verification-" plus its type, so "cvv2" arrives as
 * "verification-cvv2"; a key renamed here must change there too.
 */
const receipts = new Map<string | undefined, Outcome>([
  ["changePass-first", { title: changed, text: "رمز اول تیکسابانک کارت شما با موفقیت تغییر کرد.", picture }],
  ["changePass-second", { title: changed, text: "رمز دوم تیکسابانک کارت شما با موفقیت تغییر کرد.", picture }],
  ["verification-first", { title: sent, text: "رمز اول تیکسابانک کارت شما با موفقیت برای شما پیامک شد.", picture }],
  ["verification-second", { title: sent, text: "رمز دوم تیکسابانک کارت شما با موفقیت برای شما پیامک شد.", picture }],
  [
    "verification-cvv2",
    { title: "دریافت کد CVV2 موفق", text: "کد CVV2 تیکسابانک کارت شما با موفقیت برای شما پیامک شد.", picture },
  ],
]);

/** A PIN has been changed, or a secret of the card is on its way to the phone. */
export function Receipt() {
  const { receiptType } = useParams();
  return <CardOutcome outcomes={receipts} name={receiptType} />;
}
