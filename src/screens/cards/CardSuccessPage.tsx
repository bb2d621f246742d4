import { useParams } from "@/core/navigation";
import { CardOutcome, type Outcome } from "./CardOutcome";

const outcomes = new Map<string | undefined, Outcome>([
  ["permanent", { title: "حذف کارت", text: "کارت تیکسابانک شما به صورت دائمی غیرفعال شد.", picture: "disable-card" }],
  ["temporary", { title: "مسدودسازی موقت", text: "کارت تیکسابانک شما با موفقیت مسدود شد.", picture: "deactive-card" }],
  ["activate", { title: "فعال‌سازی کارت", text: "کارت تیکسابانک شما با موفقیت فعال شد.", picture: "change-pass-down" }],
]);

/** The card has been closed, blocked or taken back into use. */
export function CardSuccessPage() {
  const { type } = useParams();
  return <CardOutcome outcomes={outcomes} name={type} hasBack />;
}
