import { router } from "expo-router";
import { useRef, useState } from "react";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { AddNumberBottomSheet, type TopUpNumber } from "./AddNumberBottomSheet";
import { SavedNumbersPage } from "./SavedNumbersPage";
import { SimTypeBottomSheet } from "./SimTypeMenu";

const openPackages = ({ phone, operatorId, simType }: TopUpNumber) => {
  if (simType) router.navigate({ pathname: "/internet/packages", params: { phone, operatorId, simType } });
};

/** Internet packages: for which number, and what kind of SIM is it? */
export function InternetPackage() {
  const newNumber = useRef<CommonBottomSheetRef>(null);
  const simType = useRef<CommonBottomSheetRef>(null);
  /** The saved number whose kind of SIM, or else whose operator, is being asked for. */
  const [picked, setPicked] = useState<TopUpNumber>();
  const forget = () => setPicked(undefined);

  const pick = (number: TopUpNumber) => {
    setPicked(number);
    const sheet = number.operatorId ? simType : newNumber;
    // The sheet opens with what it is to show.
    requestAnimationFrame(() => sheet.current?.present());
  };
  return (
    <SavedNumbersPage
      title="بسته اینترنت"
      serviceType="INTERNET_PACKAGE"
      empty={{
        message:
          "کاربر گرامی، شما تا کنون بسته اینترنت خریداری نکرده‌اید، می‌توانید با زدن دکمه شماره جدید خرید خود را شروع کنید.",
        picture: "internet-package",
      }}
      onPick={pick}
      onNewNumber={() => newNumber.current?.present()}
    >
      <AddNumberBottomSheet
        ref={newNumber}
        phoneLabel="مقصد بسته"
        showSimType
        initialValues={picked}
        onSubmit={openPackages}
        onDismiss={forget}
      />
      <SimTypeBottomSheet
        ref={simType}
        onSelect={(chosen) => picked && openPackages({ ...picked, simType: chosen })}
        onDismiss={forget}
      />
    </SavedNumbersPage>
  );
}
