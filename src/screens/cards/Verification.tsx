/*
 * Takes the one-time code and uses it to have a new PIN or the CVV2 sent by SMS. The route's
 * verificationType selects the request, and an unknown type redirects to the card's page. The form
 * then sends the code through useSendOnce and, on success, replaces the screens with the receipt
 * for that type. Asking for another code is a separate mutation, and the form is disabled while
 * either request runs.
 */
import { Redirect, Stack } from "expo-router";
import { useGetProfileQuery } from "@/core/iam/queries";
import { replaceAll, useParams } from "@/core/navigation";
import { useIsInFront } from "@/core/place";
import { useSendOnce } from "@/core/send-once";
import { sendAlong } from "@/core/sent-along";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { Body2 } from "@/design/text";
import { resetFirstPassword, resetSecondPassword, sendCvv2BySms } from "./api";
import { CARD_PAGE, leaveToCard } from "./leave-to-card";
import { useSendOtpForCardOperationMutation } from "./queries";

/**
 * The keys are the values of verificationType in the route, and they also end up in the receipt's
 * name: "first" leads to "verification-first".
 */
const operations = new Map([
  ["first", resetFirstPassword],
  ["second", resetSecondPassword],
  ["cvv2", sendCvv2BySms],
]);

/** Has a new PIN or the CVV2 sent by SMS. Whoever opens it has asked for the one-time code already. */
export function Verification() {
  const { verificationType: type = "" } = useParams();
  const operation = operations.get(type);
  // This return comes before the hooks of the form would run, which is why they live in CodeForm:
  // hooks must not be called conditionally within one component.
  if (!operation) return <Redirect href={CARD_PAGE.href} />;
  return <CodeForm type={type} operation={operation} />;
}

/**
 * The type of sendCvv2BySms stands for all three operations, as each takes a payload with just the
 * otp.
 */
function CodeForm({ type, operation }: { type: string; operation: typeof sendCvv2BySms }) {
  const profile = useGetProfileQuery();
  const code = useSendOtpForCardOperationMutation();
  const isInFront = useIsInFront();
  const { sendOnce, isSending } = useSendOnce(operation, {
    done: () => replaceAll({ pathname: "/cards/receipt", params: { receiptType: sendAlong(`verification-${type}`) } }),
    doneText: "اطلاعات درخواستی کارت برای شما پیامک شد.",
    movesNoMoney: true,
    // The code serves only once.
    forget: () => isInFront() && leaveToCard(),
    advice: "ممکن است درخواست شما انجام و نتیجه آن پیامک شده باشد. پیش از تکرار آن، پیامک‌های خود را ببینید.",
  });

  // sendOnce hands a refusal back as its result; throwing it makes the promise reject, so that the
  // form learns that the code didn't go through.
  const submit = async ({ code: otp }: { code: string }) => {
    const refusal = await sendOnce({ payload: { otp } });
    if (refusal) throw refusal;
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "کد تایید" }} />
      <VerifyCodeForm
        disabled={isSending || code.isPending}
        onSubmit={submit}
        onPressSendAgain={() => code.mutateAsync()}
        sendAgainIsLoading={code.isPending}
        footerComponent={(send) => (
          <ScreenFooter>
            <PrimaryButton isLoading={isSending} disabled={code.isPending} onPress={send}>
              {t("common:buttons.submit")}
            </PrimaryButton>
          </ScreenFooter>
        )}
      >
        {profile.isLoading ? null : (
          <Body2>{` رمز ارسال شده به شماره ${profile.data?.phone ?? ""} را در کادر زیر وارد کنید.`}</Body2>
        )}
      </VerifyCodeForm>
    </>
  );
}
