import { router } from "expo-router";
import { type RefObject, useState } from "react";
import { StyleSheet, View } from "react-native";
import { navigateToArchive } from "@/core/navigation";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PagedBottomSheet } from "@/design/frames/PagedBottomSheet";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import { BankInfo } from "@/icons/BankInfo";
import { PaymentList } from "@/icons/PaymentList";
import { Receipt } from "@/icons/Receipt";
import { useGetTiksaBankAccountQuery } from "@/screens/account/queries";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import { BankDetailRow } from "./BankDetailRow";

const TITLES = { MORE_ACTIONS: "موارد بیشتر", ACCOUNT_INFORMATION: "اطلاعات حساب" };

export function AccountMoreActionsBottomSheet({ ref }: { ref: RefObject<CommonBottomSheetRef | null> }) {
  const [page, setPage] = useState<keyof typeof TITLES>("MORE_ACTIONS");
  const isMenu = page === "MORE_ACTIONS";
  const backToMenu = () => setPage("MORE_ACTIONS");
  const leaveTo = (open: () => void) => () => {
    open();
    ref.current?.dismiss();
  };
  return (
    <PagedBottomSheet
      ref={ref}
      title={TITLES[page]}
      snapPoints={["50%"]}
      px={0}
      onBack={isMenu ? undefined : backToMenu}
      onClose={backToMenu}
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
    </PagedBottomSheet>
  );
}

function AccountInformation() {
  const query = useGetTiksaBankAccountQuery();
  const { data, isLoading } = query;
  const { depositNumber, ibanNumber, creationDate } = data ?? {};
  if (query.isError && !data) return <UntilLoaded query={query} compact />;
  return (
    <View style={styles.information}>
      <BankDetailRow title="حساب:" sharedTitle="شماره حساب:" value={depositNumber} isLoading={isLoading} />
      <BankDetailRow title="شبا:" value={ibanNumber} isLoading={isLoading} />
      <BackgroundRow variant="dark" title="تاریخ افتتاح حساب:" value={creationDate} isLoading={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({ information: { gap: vs(16), paddingHorizontal: PAGE_PX } });
