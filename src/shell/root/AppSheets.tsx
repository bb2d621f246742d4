import { initConfirmVariants } from "@/core/confirm";
import { ConfirmHost } from "@/design/frames/ConfirmHost";
import { securePaymentConfirmVariant } from "../SecurePaymentConfirm";
import { AppUpdateBottomSheet } from "../updates/AppUpdateBottomSheet";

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
