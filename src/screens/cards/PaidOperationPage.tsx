/*
 * Shows the policies and the fee of a card operation and starts its payment, with one shared body
 * for reactivation and for the temporary block. Each exported page calls its own mutation hook and
 * hands the result over with its texts, its icon and the key of its entry in the remote config.
 * The footer button only opens the summary sheet through a ref; confirming there runs the
 * mutation, and the payment id in its answer leads on to the payment.
 */
import { Stack } from "expo-router";
import { type ReactNode, useRef } from "react";
import { toFaNum } from "@/core/format/numbers";
import { openPayment } from "@/core/navigation";
import { usePress } from "@/core/press";
import { type RemoteConfig, useGetConfigsQuery } from "@/core/remote-config";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { DetailItem } from "@/design/frames/DetailItem";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Policies } from "@/design/frames/Policies";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { BankCard } from "@/icons/BankCard";
import { useInitiateReactivationMutation, useInitiateTemporaryDeactivationMutation } from "./queries";

interface PaidOperation {
  title: string;
  feeLabel: string;
  icon: ReactNode;
  configKey: "reactivation" | "temporaryDeactivation";
  /**
   * Typed after the reactivation hook, yet the temporary block fits too, because both requests
   * take no input and answer with the same optional payment id.
   */
  operation: ReturnType<typeof useInitiateReactivationMutation>;
}

/** Takes a blocked card back into use. */
export function ActivateCardPage() {
  return (
    <PaidOperationPage
      title="فعال‌سازی کارت"
      feeLabel="کارمزد فعال‌سازی کارت:"
      icon={<BankCard size={vs(32)} color="$P200" />}
      configKey="reactivation"
      operation={useInitiateReactivationMutation()}
    />
  );
}

export function TemporaryDeactivateCardPage() {
  return (
    <PaidOperationPage
      title="مسدودسازی موقت"
      feeLabel="کارمزد مسدودسازی کارت:"
      icon={<BankCard size={vs(32)} />}
      configKey="temporaryDeactivation"
      operation={useInitiateTemporaryDeactivationMutation()}
    />
  );
}

type Card = NonNullable<RemoteConfig["card"]>;

const feeOf = (config: Card[PaidOperation["configKey"]]) => {
  const fee = config?.fee;
  // A missing, zero or non-numeric fee becomes a dash: 50000 is truthy and gets formatted, while
  // 0, and undefined by way of NaN, are falsy.
  return { value: Number(fee) ? toFaNum(fee) : "-", unit: "ریال" };
};

/** The rules and the price; the server does the work once the payment page has taken the fee. */
function PaidOperationPage({ title, feeLabel, icon, configKey, operation }: PaidOperation) {
  const configs = useGetConfigsQuery();
  // Undefined until the config has loaded and also when it has no entry for this key; the sheet is
  // mounted outside OnceLoaded, so its rows must cope with that.
  const config = configs.data?.card?.[configKey];
  const fee = feeOf(config);
  const sheet = useRef<CommonBottomSheetRef>(null);
  const { onePress, nextStep } = usePress();

  const pay = async () => {
    // A failed request rejects here, so the steps below don't run and the sheet stays open. The
    // same holds for an answer without an id.
    const { data } = await operation.mutateAsync();
    const paymentId = data.data?.paymentId;
    if (!paymentId) return;
    sheet.current?.dismiss();
    nextStep(() => openPayment(paymentId));
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: title }} />
      <OnceLoaded query={configs}>
        {() => (
          <>
            <ScrollableYStack style={{ paddingHorizontal: PAGE_PX, gap: vs(16) }}>
              <Policies rules={config?.intro} />
              <DetailItem title={feeLabel} {...fee} />
            </ScrollableYStack>
            <ScreenFooter>
              <PrimaryButton onPress={() => sheet.current?.present()}>تایید و ادامه</PrimaryButton>
            </ScreenFooter>
          </>
        )}
      </OnceLoaded>
      <SummaryBottomSheet
        ref={sheet}
        title="تایید پرداخت"
        icon={icon}
        summary={{
          title,
          sections: [[{ persianName: "کارمزد:", ...fee }]],
          items: [{ persianName: "مبلغ قابل پرداخت:", ...fee }],
        }}
        confirmText="تایید و پرداخت"
        isConfirming={operation.isPending}
        onConfirm={() => void onePress(pay)}
      />
    </>
  );
}
