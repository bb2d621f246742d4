import { initConfirmVariants } from "@/core/confirm";
import { ConfirmHost } from "@/design/frames/ConfirmHost";
import { securePaymentConfirmVariant } from "@/shell/SecurePaymentConfirm";
import { AppUpdateBottomSheet } from "@/shell/updates/AppUpdateBottomSheet";

initConfirmVariants({ "secure-payment": securePaymentConfirmVariant });

/** The sheets that belong to no screen. */
export default function AppSheets() {
  return (
    <>
      <AppUpdateBottomSheet />
      <ConfirmHost />
    </>
  );
}
