import { Redirect, Stack, useLocalSearchParams } from "expo-router";
import { useGetProfileQuery } from "@/core/iam/queries";
import { firstParam, replaceAll, useNextStep } from "@/core/navigation";
import { sendAlong } from "@/core/sent-along";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { VerifyCodeForm } from "@/design/controls/one-time-code/VerifyCodeForm";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { Body2 } from "@/design/text";
import {
  useResetFirstCardPasswordMutation,
  useResetSecondCardPasswordMutation,
  useSendCvv2BySmsMutation,
  useSendOtpForCardOperationMutation,
} from "./queries";

/** Has a new PIN or the CVV2 sent by SMS. Whoever opens it has asked for the one-time code already. */
export function Verification() {
  const type = firstParam(useLocalSearchParams<{ verificationType?: string | string[] }>().verificationType) ?? "";
  const operations = new Map([
    ["first", useResetFirstCardPasswordMutation()],
    ["second", useResetSecondCardPasswordMutation()],
    ["cvv2", useSendCvv2BySmsMutation()],
  ]);
  const operation = operations.get(type);
  if (!operation) return <Redirect href={{ pathname: "/neobank", params: { sourceType: "CARD" } }} />;
  return <CodeForm type={type} operation={operation} />;
}

function CodeForm({ type, operation }: { type: string; operation: ReturnType<typeof useSendCvv2BySmsMutation> }) {
  const profile = useGetProfileQuery();
  const code = useSendOtpForCardOperationMutation();
  const nextStep = useNextStep();
  const isBusy = operation.isPending || operation.isSuccess;

  const submit = async ({ code: otp }: { code: string }) => {
    await operation.mutateAsync({ payload: { otp } });
    nextStep(() =>
      replaceAll({ pathname: "/cards/receipt", params: { receiptType: sendAlong(`verification-${type}`) } }),
    );
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "کد تایید" }} />
      <VerifyCodeForm
        disabled={isBusy || code.isPending}
        onSubmit={submit}
        onPressSendAgain={() => code.mutateAsync()}
        sendAgainIsLoading={code.isPending}
        footerComponent={(send) => (
          <ScreenFooter>
            <PrimaryButton isLoading={isBusy} disabled={code.isPending} onPress={send}>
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
