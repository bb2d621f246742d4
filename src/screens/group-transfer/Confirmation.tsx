import { yupResolver } from "@hookform/resolvers/yup";
import { Redirect, Stack } from "expo-router";
import { FormProvider } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import { getErrorState } from "@/core/api/error-state";
import { inRials } from "@/core/format/numbers";
import { replaceAll, useParams } from "@/core/navigation";
import { useIsInFront } from "@/core/place";
import { useSendOnce } from "@/core/send-once";
import "@/core/validation";
import { PrimaryButton, PrimaryContainer } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { DynamicPasswordInput } from "@/design/controls/one-time-code/DynamicPasswordInput";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body, Body2Semibold, Caption } from "@/design/text";
import { performGroupTransfer } from "./api";
import { useGetGroupTransferCodeMutation, useGetGroupTransferRecipientsQuery } from "./queries";

/** What the whole group costs, and the code that sends it off. */
export function Confirmation() {
  const { type, trackingId = "" } = useParams();
  const group = useGetGroupTransferRecipientsQuery({ trackingId });
  if (!trackingId) return <Redirect href="/home" />;
  return (
    <>
      <Stack.Screen options={{ headerTitle: "انتقال گروهی" }} />
      {/* Nobody pays a sum that they haven't read. */}
      <OnceLoaded query={group}>
        {({ totalAmount }) =>
          group.isError || totalAmount === undefined ? (
            <RetryErrorState
              message={getErrorState(group).errorMessage}
              isRetrying={group.isFetching}
              onRetry={() => void group.refetch()}
            />
          ) : (
            <ConfirmationForm isSatna={type === "SATNA"} trackingId={trackingId} total={inRials(totalAmount)} />
          )
        }
      </OnceLoaded>
    </>
  );
}

const schema = yup.object({ otp: yup.string().required().label("رمز پویا") });

interface ConfirmationFormProps {
  isSatna: boolean;
  trackingId: string;
  total: string;
}

function ConfirmationForm({ isSatna, trackingId, total }: ConfirmationFormProps) {
  const form = useAppForm({ reValidateMode: "onChange", defaultValues: { otp: "" }, resolver: yupResolver(schema) });
  const code = useGetGroupTransferCodeMutation();
  const isInFront = useIsInFront();
  const { sendOnce, isSending } = useSendOnce(performGroupTransfer, {
    done: ({ receiptId }) => replaceAll({ pathname: "/group-transfer/status/[id]", params: { id: receiptId } }),
    forget: () => isInFront() && replaceAll("/archive"),
  });
  const pay = () => void form.handleSubmit(({ otp }) => sendOnce({ payload: { trackingId, otp } }))();

  return (
    <FormProvider {...form}>
      <ScrollableYStack>
        <LockedWhile busy={isSending} style={styles.page}>
          <Caption>تایید برداشت از حساب جهت انتقال گروهی {isSatna ? "ساتنا" : "پایا"}</Caption>
          <PrimaryContainer style={styles.total}>
            <Body>جمع مبلغ انتقال گروهی با کارمزد هر تراکنش</Body>
            <Body2Semibold>{total}</Body2Semibold>
          </PrimaryContainer>
          <DynamicPasswordInput
            name="otp"
            label="رمز پویا*"
            placeholder="پیامک ارسال شده را وارد کنید"
            isLoading={code.isPending}
            onSubmit={() => code.mutateAsync({ payload: { trackingId } })}
            onSubmitEditing={pay}
          />
          <Caption color="$secondary600">
            توجه داشته باشید که با وارد کردن یک کد OTP تمام تراکنش‌های گروهی شما به مقاصد وارد شده توسط سیستم انجام
            خواهد شد.
          </Caption>
          <Caption color="$secondary600">
            در صورتی که تراکنشی با خطا مواجه شود، مبلغ آن تا 72 ساعت به حساب شما برگشت داده خواهد شد.
          </Caption>
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton isLoading={isSending} onPress={pay}>
          پرداخت
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(16) },
  total: { alignItems: "center", gap: vs(8) },
});
