import { yupResolver } from "@hookform/resolvers/yup";
import { AxiosError } from "axios";
import { FormProvider } from "react-hook-form";
import { View } from "react-native";
import * as yup from "yup";
import { ADTRACE_EVENTS } from "@/core/analytics";
import { sanitizeAlphaNumericEnglish } from "@/core/format/numbers";
import { useSetReferralCodeMutation, useSkipReferralMutation } from "@/core/iam/queries";
import { useReferralStore } from "@/core/referral-store";
import { IconButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { Body, Body2 } from "@/design/text";
import { Lock } from "@/icons/Lock";
import { useGetValidateReferralCodeQuery } from "@/screens/referral/queries";
import { PrimaryOutlinedButton } from "./PrimaryOutlinedButton";
import { StepPage } from "./StepPage";
import { useSendStep } from "./useSendStep";

const TITLE = "کد معرف";
const events = { done: ADTRACE_EVENTS.tk_signup_referral_applied, failed: ADTRACE_EVENTS.tk_signup_referral_error };

/** Who has invited the applicant: known from the link that they came by, or asked for. */
export function Referral() {
  const code = useReferralStore((state) => state.code);
  return code ? <RequiredReferralForm code={code} /> : <OptionalReferralForm />;
}

function OptionalReferralForm() {
  const form = useAppForm({ defaultValues: { code: "" } });
  const sendStep = useSendStep();
  const apply = useSetReferralCodeMutation();
  const skip = useSkipReferralMutation();
  const submit = form.handleSubmit(({ code }) =>
    sendStep(() => apply.mutateAsync({ payload: { referralCode: code } }), events),
  );
  const goOnWithout = () =>
    sendStep(() => skip.mutateAsync(), { ...events, done: ADTRACE_EVENTS.tk_signup_referral_skipped });

  return (
    <FormProvider {...form}>
      <StepPage
        title={TITLE}
        active={1}
        isBusy={apply.isPending}
        disabled={skip.isPending}
        onSubmit={submit}
        footer={
          <PrimaryOutlinedButton
            disabled={apply.isPending}
            isLoading={skip.isPending}
            onPress={() => void goOnWithout()}
          >
            کد معرف ندارم
          </PrimaryOutlinedButton>
        }
      >
        <Body2>
          در صورت دارا بودن کد معرف، لطفا آن را در کادر زیر وارد نمایید. استفاده از کد معرف ممکن است در آینده دسترسی به
          برخی خدمات یا امکانات افزوده را برای شما فراهم سازد.
        </Body2>
        <InputController
          name="code"
          label={TITLE}
          placeholder="کد معرف خود را وارد کنید"
          disabled={skip.isPending}
          normalizeText={sanitizeAlphaNumericEnglish}
          onSubmitEditing={() => void submit()}
        />
      </StepPage>
    </FormProvider>
  );
}

const schema = yup.object({ code: yup.string().required(`${TITLE} وارد نشده است.`) });

/** The code of the link can't be changed; one that the bank refuses gives way to the form that asks for another. */
function RequiredReferralForm({ code }: { code: string }) {
  const form = useAppForm({ values: { code }, resolver: yupResolver(schema) });
  const referrer = useGetValidateReferralCodeQuery({ code });
  const sendStep = useSendStep();
  const { mutateAsync, isPending } = useSetReferralCodeMutation();
  const { clearCode } = useReferralStore.getState();

  const apply = () =>
    mutateAsync({ payload: { referralCode: code } }).catch((error: unknown) => {
      if (error instanceof AxiosError && error.code === AxiosError.ERR_BAD_REQUEST) clearCode();
      throw error;
    });
  const submit = form.handleSubmit(async () => {
    // Whoever registers next on this device has another one, or none.
    if (await sendStep(apply, events)) clearCode();
  });

  return (
    <FormProvider {...form}>
      <StepPage title={TITLE} isBusy={isPending} disabled={referrer.isFetching} onSubmit={submit}>
        <InputController
          name="code"
          label={TITLE}
          disabled
          isLoading={referrer.isFetching}
          endIcon={
            <IconButton>
              <Lock />
            </IconButton>
          }
        />
        {referrer.isFetching ? (
          <View style={{ gap: vs(8) }}>
            <Skeleton fullWidth height={20} />
            <Skeleton width={240} height={20} />
            <Skeleton width={160} height={20} />
          </View>
        ) : (
          <Body>
            {[
              "شما از طریق لینک معرفی",
              referrer.data?.referrerTitle,
              "وارد شده‌اید. کد معرف مربوطه در کادر بالا نمایش داده شده است و به‌صورت خودکار در ثبت‌نام شما لحاظ خواهد شد.",
            ]
              .filter(Boolean)
              .join(" ")}
          </Body>
        )}
      </StepPage>
    </FormProvider>
  );
}
