/*
 * Shows the archive receipt components with sample data kept in this module. One `ArchiveDetail`
 * has its optional parts filled and the other has few of them, so the two receipts show a full and
 * a sparse layout. A plain receipt body and a redirect section follow below them.
 */
import { View } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import type { ArchiveDetail } from "@/screens/archive/api";
import { ArchiveReceiptContent } from "@/screens/archive/ArchiveReceiptContent";
import { ArchiveRedirectSection } from "@/screens/archive/ArchiveRedirectSection";
import { ReceiptContent } from "@/screens/archive/ReceiptContent";

/**
 * The full case: `imageUrl`, `hint` and `tags` are present here and absent from `registered`. The
 * long third row shows what happens to a value too wide for its line.
 */
const failed: ArchiveDetail = {
  title: "انتقال وجه",
  imageUrl: `${ASSET_PREFIX}/icons/pages/error.svg`,
  hint: { text: "مبلغ تا ۷۲ ساعت آینده به حساب شما برمی‌گردد.", color: "danger" },
  status: "FAILED",
  statusItem: { persianName: "وضعیت", value: "ناموفق" },
  mainItems: [
    { persianName: "مبلغ", value: "۱۲٬۵۰۰٬۰۰۰", unit: "ریال" },
    { persianName: "شبای مقصد", value: "IR12 0990 0000 0000 1001 1000 011", copiable: true },
    { persianName: "بابت", value: "قسط پانزدهم وام خرید خانه و هزینه‌های جانبی آن که در مهرماه پرداخت نشده بود" },
    { persianName: "گیرنده", value: "سارا رضایی" },
  ],
  extraItems: [
    { persianName: "زمان", value: "۱۱ دی ۱۴۰۵ ساعت ۷:۲۹" },
    { persianName: "شماره کارت", value: "6063 7300 1000 0190", copiable: true },
  ],
  tags: [{ title: "انتقال هوشمند" }, { title: "پایا" }],
};

/**
 * `extraItems` is an empty array, not left out, so the receipt also meets a list without rows.
 */
const registered: ArchiveDetail = {
  title: "ثبت درخواست",
  status: "REGISTER_SUCCEEDED",
  statusItem: { persianName: "وضعیت", value: "ثبت شد" },
  mainItems: [{ persianName: "مبلغ", value: "۱۲٬۵۰۰٬۰۰۰", unit: "ریال" }],
  extraItems: [],
};

/**
 * `failed` is used twice, once whole and once for its `mainItems`, so changing those rows alters
 * both receipts.
 */
export default function ReceiptGallery() {
  return (
    <View>
      <ArchiveReceiptContent data={failed} />
      <ArchiveReceiptContent data={registered} />
      <ReceiptContent mainItems={failed.mainItems} showContactFooter={false} />
      <ArchiveRedirectSection
        redirectUrl={{
          url: "",
          actionType: "UNIMPLEMENTED",
          hint: "به فروشگاه برمی‌گردید.",
          title: "بازگشت به فروشگاه",
          lifeTime: 3600,
        }}
      />
    </View>
  );
}
