import { Stack } from "expo-router";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { getErrorState } from "@/core/api/error-state";
import { goBackOr, openReceipt } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useSendOnce } from "@/core/send-once";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Policies } from "@/design/frames/Policies";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { activateSmsSubscription } from "./api";
import {
  useDeactivateSmsSubscriptionMutation,
  useGetAccountSmsSubscriptionIntroQuery,
  useGetAccountSmsSubscriptionMutation,
  useGetAccountSmsSubscriptionSummaryQuery,
} from "./queries";

const picture = (name: string) => `${ASSET_PREFIX}/icons/pages/${name}.svg`;

/** Messages about each transaction of the account: a paid service that is switched on and off here. */
export function SMS() {
  const rules = useGetAccountSmsSubscriptionIntroQuery();
  const status = useGetAccountSmsSubscriptionMutation();
  const summary = useGetAccountSmsSubscriptionSummaryQuery({ enabled: false });
  const deactivation = useDeactivateSmsSubscriptionMutation();
  const summarySheet = useRef<CommonBottomSheetRef>(null);
  const deactivationSheet = useRef<CommonBottomSheetRef>(null);
  const { onePress, nextStep } = usePress();
  const activation = useSendOnce(activateSmsSubscription, {
    done: openReceipt,
    // The next press asks how it stands.
    forget: () => summarySheet.current?.dismiss(),
  });

  const handlePressInquiry = async () => {
    const { data } = await status.mutateAsync();
    nextStep(() => {
      if (data.data?.status === "ACTIVE") deactivationSheet.current?.present();
      if (data.data?.status !== "INACTIVE") return;
      void summary.refetch();
      summarySheet.current?.present();
    });
  };
  const deactivate = async () => {
    await deactivation.mutateAsync();
    nextStep(() => goBackOr("/"));
  };

  // Both go on when their sheet is closed.
  const isChanging = activation.isSending || deactivation.isPending;
  const { hasError, errorMessage } = getErrorState(summary);
  const { sections = [], items = [] } = summary.data ?? {};
  const isPriced = sections.length + items.length > 0;
  return (
    <>
      <Stack.Screen options={{ headerTitle: "فعال‌سازی پیامک تراکنش‌ها" }} />
      <ScrollableYStack style={styles.page}>
        <MemoizeImage source={picture("card-group-transfer")} style={styles.picture} />
        <OnceLoaded query={rules} compact>
          {({ intro }) => <Policies rules={intro} />}
        </OnceLoaded>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton
          isLoading={status.isPending || summary.isFetching || isChanging}
          onPress={() => void onePress(handlePressInquiry)}
        >
          استعلام وضعیت پیامک
        </PrimaryButton>
      </ScreenFooter>

      <CommonBottomSheet
        ref={deactivationSheet}
        title="تایید غیرفعال کردن"
        enabledContentSize
        footerComponent={(props) => (
          <BottomSheetFooter {...props}>
            <PrimaryButton
              isLoading={deactivation.isPending}
              onPress={() => void onePress(deactivate)}
              style={styles.whole}
            >
              غیرفعال‌سازی پیامک
            </PrimaryButton>
          </BottomSheetFooter>
        )}
      >
        <View style={styles.question}>
          <MemoizeImage source={picture("interactive-card")} style={styles.picture} />
          <Body2>
            سرویس پیامک شما فعال است. در صورت تمایل به غیرفعال‌سازی، می‌توانید با انتخاب دکمه زیر این سرویس را غیرفعال
            کنید.
          </Body2>
        </View>
      </CommonBottomSheet>

      <SummaryBottomSheet
        ref={summarySheet}
        title="تایید پرداخت"
        summary={summary.data}
        footer={
          // Nobody buys what has not shown its price.
          summary.isFetched && !summary.isFetching && (hasError || !isPriced) ? (
            <RetryErrorState message={errorMessage} onRetry={() => void summary.refetch()} />
          ) : (
            <PrimaryButton
              disabled={!isPriced}
              isLoading={activation.isSending || summary.isFetching}
              onPress={() => void activation.sendOnce(undefined)}
              style={styles.whole}
            >
              تایید و پرداخت
            </PrimaryButton>
          )
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingTop: vs(32), paddingHorizontal: PAGE_PX },
  picture: { width: vs(128), height: vs(128), alignSelf: "center" },
  question: { gap: vs(16), paddingBottom: vs(16) },
  whole: { width: "100%" },
});
