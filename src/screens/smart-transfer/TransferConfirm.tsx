import { Redirect, Stack } from "expo-router";
import type { ComponentProps } from "react";
import { View } from "react-native";
import { openReceipt } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useSendOnce } from "@/core/send-once";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { GeneralItemsSkeleton } from "@/design/frames/Skeleton";
import { SummaryContent, SummaryFooterItems } from "@/design/frames/SummaryBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import type { transferVerify } from "./api";
import { handOverCode } from "./handed-code";
import type { useGetTransferCodeMutation, useTransferConfirmQuery } from "./queries";

interface TransferConfirmProps extends Pick<ComponentProps<typeof SummaryContent>, "renderValue"> {
  trackingId: string;
  record: ReturnType<typeof useTransferConfirmQuery>;
  code: ReturnType<typeof useGetTransferCodeMutation>;
  verify: typeof transferVerify;
  otpPath: "/smart-transfer/banking/otp" | "/smart-transfer/wallet/otp";
}

/** Shows what is about to happen; the press on its button is the customer's word for it. */
export function TransferConfirm({ trackingId, record, code, verify, otpPath, renderValue }: TransferConfirmProps) {
  const styles = useStyles();
  const { onePress, nextStep } = usePress();
  const { sendOnce, isSending } = useSendOnce(verify, { done: openReceipt, isDone: "again" });
  const summary = record.data;
  if (!summary && !record.isLoading) return <Redirect href="/smart-transfer" />;

  const confirm = async () => {
    const { data } = await code.mutateAsync({ payload: { trackingId } });
    if (data.data?.otpByPass) return sendOnce({ payload: { trackingId } });
    handOverCode(trackingId, data.data?.otp);
    nextStep({ pathname: otpPath, params: { trackingId } });
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "تایید انتقال" }} />
      <ScrollableYStack style={styles.page} disableBorderBottom>
        {summary ? <SummaryContent {...summary} renderValue={renderValue} /> : <GeneralItemsSkeleton itemsCount={4} />}
      </ScrollableYStack>
      <View style={styles.separator} />
      <ScreenFooter style={styles.footer}>
        <SummaryFooterItems items={summary?.items} />
        <PrimaryButton
          disabled={!summary}
          isLoading={code.isPending || isSending}
          onPress={() => void onePress(confirm)}
        >
          تایید و انتقال
        </PrimaryButton>
      </ScreenFooter>
    </>
  );
}

const useStyles = createStyles((theme) => ({
  page: { paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  separator: { height: 1, backgroundColor: theme.B800 },
  footer: { gap: vs(16) },
}));
