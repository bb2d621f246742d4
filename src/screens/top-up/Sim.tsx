import { router } from "expo-router";
import { useRef } from "react";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { AddNumberBottomSheet, type TopUpNumber } from "./AddNumberBottomSheet";
import { SavedNumbersPage } from "./SavedNumbersPage";

const openAmount = ({ phone, operatorId }: TopUpNumber) =>
  router.navigate({ pathname: "/sim-card/amount", params: { phone, operatorId } });

/** Airtime: for which number? */
export function Sim() {
  const newNumber = useRef<CommonBottomSheetRef>(null);
  return (
    <SavedNumbersPage
      title="خرید شارژ"
      serviceType="MOBILE_CHARGE"
      empty={{
        message:
          "کاربر گرامی، شما تا کنون شارژ خریداری نکرده‌اید، می‌توانید با زدن دکمه شماره جدید خرید خود را شروع کنید.",
        picture: "sim-charge",
      }}
      onPick={(number) => (number.operatorId ? openAmount(number) : newNumber.current?.present())}
      onNewNumber={() => newNumber.current?.present()}
    >
      <AddNumberBottomSheet ref={newNumber} onSubmit={openAmount} />
    </SavedNumbersPage>
  );
}
