import { router } from "expo-router";
import { type RefObject, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useGetFullName } from "@/core/iam/queries";
import { navigateToArchive } from "@/core/navigation";
import { IconButton } from "@/design/controls/Button";
import { BackgroundRow, CopyableRow } from "@/design/frames/CopyableRow";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { ArrowRight } from "@/icons/ArrowRight";
import { BankInfo } from "@/icons/BankInfo";
import { PaymentList } from "@/icons/PaymentList";
import { Receipt } from "@/icons/Receipt";
import { useGetTiksaBankAccountQuery } from "@/screens/account/queries";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import { shareBankDetail } from "./share-bank-detail";

const TITLES = { MORE_ACTIONS: "موارد بیشتر", ACCOUNT_INFORMATION: "اطلاعات حساب" };

export function AccountMoreActionsBottomSheet({ ref }: { ref: RefObject<CommonBottomSheetRef | null> }) {
  const [page, setPage] = useState<keyof typeof TITLES>("MORE_ACTIONS");
  const isMenu = page === "MORE_ACTIONS";
  const leaveTo = (open: () => void) => () => {
    open();
    ref.current?.dismiss();
  };
  return (
    <CommonBottomSheet
      ref={ref}
      title={TITLES[page]}
      snapPoints={["50%"]}
      px={0}
      disableBackdropClose={!isMenu}
      onClose={() => setPage("MORE_ACTIONS")}
      iconLead={
        isMenu ? null : (
          <IconButton aria-label="بازگشت" onPress={() => setPage("MORE_ACTIONS")}>
            <ArrowRight />
          </IconButton>
        )
      }
    >
      {isMenu ? (
        <BottomSheetMenu
          items={[
            { title: "اطلاعات حساب", icon: BankInfo, onPress: () => setPage("ACCOUNT_INFORMATION") },
            {
              title: "گردش حساب",
              icon: Receipt,
              onPress: leaveTo(() => router.navigate({ pathname: "/transactions", params: { sourceType: "ACCOUNT" } })),
            },
            {
              title: "فعال‌سازی پیامک تراکنش‌ها",
              icon: PaymentList,
              onPress: leaveTo(() => router.navigate("/account/sms")),
            },
            {
              title: "بایگانی",
              icon: PaymentList,
              onPress: leaveTo(() => navigateToArchive(ArchiveServiceTypeEnum.TIKSA_BANK_ACCOUNT)),
            },
          ]}
        />
      ) : (
        <AccountInformation />
      )}
    </CommonBottomSheet>
  );
}

function AccountInformation() {
  const fullName = useGetFullName();
  const { data, isLoading } = useGetTiksaBankAccountQuery();
  const { depositNumber, ibanNumber, creationDate } = data?.data.data ?? {};
  return (
    <View style={styles.information}>
      <CopyableRow
        variant="dark"
        title="حساب:"
        value={depositNumber}
        direction="ltr"
        isLoading={isLoading}
        onSharePress={() => shareBankDetail({ fullName, label: "شماره حساب:", value: depositNumber })}
      />
      <CopyableRow
        variant="dark"
        title="شبا:"
        value={ibanNumber}
        direction="ltr"
        isLoading={isLoading}
        onSharePress={() => shareBankDetail({ fullName, label: "شبا:", value: ibanNumber })}
      />
      <BackgroundRow variant="dark" title="تاریخ افتتاح حساب:" value={creationDate} isLoading={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({ information: { gap: vs(16), paddingHorizontal: PAGE_PX } });
