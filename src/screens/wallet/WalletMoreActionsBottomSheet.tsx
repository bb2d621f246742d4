/*
 * Shows a bottom sheet with two ways on from the wallets: a transfer of money and the archive,
 * opened at its wallet entries. The sheet belongs to whoever renders it, who opens it through the
 * ref that is passed in; here the ref is used just to close it.
 */
import { router } from "expo-router";
import type { RefObject } from "react";
import { navigateToArchive } from "@/core/navigation";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PaymentList } from "@/icons/PaymentList";
import { Withdraw } from "@/icons/Withdraw";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";

/** What else can be done with wallets; the club shows it too. */
export function AccountMoreActionsBottomSheet({ ref }: { ref: RefObject<CommonBottomSheetRef | null> }) {
  // Wraps an action so that a press first goes to the new screen and then closes the sheet, which
  // would otherwise stay presented.
  const leaveTo = (open: () => void) => () => {
    open();
    ref.current?.dismiss();
  };
  return (
    <CommonBottomSheet ref={ref} title="موارد بیشتر" snapPoints={["50%"]} px={0}>
      <BottomSheetMenu
        items={[
          { title: "انتقال پول", icon: Withdraw, onPress: leaveTo(() => router.navigate("/smart-transfer/wallet")) },
          {
            title: "بایگانی",
            icon: PaymentList,
            onPress: leaveTo(() => navigateToArchive(ArchiveServiceTypeEnum.WALLET)),
          },
        ]}
      />
    </CommonBottomSheet>
  );
}
