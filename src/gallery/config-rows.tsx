/*
 * Feeds one set of handwritten rows to the three components that draw them: `ConfigRows` gets the
 * whole list, `ConfigRowStack` the first two, and `ConfigParts` the value of a single row.
 */
import type { ConfigRowModel } from "@/core/config-rows";
import { ConfigParts, ConfigRows, ConfigRowStack } from "@/design/frames/ConfigRows";
import { vs } from "@/design/scale";

/**
 * `as const` keeps the action type a literal, which a row's typed `action` can accept. A whole row
 * and a text button both use it.
 */
const action = { actionType: "UNIMPLEMENTED", url: "x" } as const;

/**
 * Between them the rows cover text, icon, chip, avatar and text button, long text on both sides,
 * and a row whose label has no parts.
 */
const rows: ConfigRowModel[] = [
  {
    label: [{ type: "text", text: "مبلغ قسط" }],
    value: [
      { type: "text", text: "۱۲٬۵۰۰٬۰۰۰" },
      { type: "text", text: "ریال", variant: "Caption", color: "textColorLight" },
    ],
  },
  {
    label: [
      { type: "icon", icon: "Bank", size: 20, color: "primary" },
      { type: "text", text: "وضعیت" },
    ],
    value: [{ type: "chip", text: "پرداخت‌شده", variant: "filled", selected: true, icon: "Tick" }],
    action,
  },
  {
    label: [
      { type: "avatar", icon: "Gold", size: 40 },
      { type: "text", text: "طلای آب‌شده", variant: "Body1", color: "textColorPrimary" },
    ],
    value: [{ type: "textButton", text: "جزئیات", action }],
  },
  {
    label: [{ type: "text", text: "شرح بلندی که در یک سطر جا نمی‌شود و باید در دو سطر بیاید" }],
    value: [{ type: "text", text: "مقداری که آن هم کوتاه نیست و می‌شکند" }],
  },
  { label: [], value: [{ type: "text", text: "فقط مقدار" }] },
];

export default function ConfigRowsGallery() {
  return (
    <>
      <ConfigRows rows={rows} gap={vs(8)} />
      <ConfigRowStack rows={rows.slice(0, 2)} style={{ gap: vs(4) }} />
      <ConfigParts parts={rows[0]?.value} />
    </>
  );
}
