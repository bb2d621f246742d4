/*
 * Shows one button per toast variant. Pressing a button runs the matching closure, so nothing is
 * raised while the gallery renders.
 */
import { toastService } from "@/core/toast";
import { SecondaryButton } from "@/design/controls/Button";

export default function ToastsGallery() {
  // Each key is both the button's label and its React key, so a repeated label would overwrite the
  // earlier entry.
  const toasts = {
    موفق: () => toastService.success("کپی شد"),
    خطا: () => toastService.error("ارتباط با سرور برقرار نشد.\nلطفاً دوباره تلاش کنید."),
    هشدار: () => toastService.warning("نسخه جدید برنامه آماده است."),
    "بالای صفحه": () =>
      toastService.info("فیلترشکن خود را خاموش کنید.", undefined, { duration: 10_000, viewportName: "top" }),
    ساده: () => toastService.show("به زودی"),
  };
  return Object.entries(toasts).map(([label, raise]) => (
    <SecondaryButton key={label} onPress={raise}>
      {label}
    </SecondaryButton>
  ));
}
