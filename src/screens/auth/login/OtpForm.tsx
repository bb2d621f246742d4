/*
 * Collects a phone number and national id, asks the server for a one-time code, and opens the code
 * screen. The order matters: validation, request, storing the receiver, then navigation, because
 * the code screen sends anyone without a receiver back to login.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { FormProvider } from "react-hook-form";
import { Keyboard } from "react-native";
import * as yup from "yup";
import { ADTRACE_EVENTS, ADTRACE_LOGIN_METHOD, traceFail, traceIt } from "@/core/analytics";
import { useSignInByOtpMutation } from "@/core/iam/queries";
import { useSignInAttempt } from "@/core/iam/sign-in";
import type { PhoneIdentityPayload } from "@/core/iam/types";
import "@/core/validation";
import { usePress } from "@/core/press";
import { useAppForm } from "@/design/controls/form";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { vs } from "@/design/scale";
import { useCodeReceiver } from "@/screens/auth/code-receiver";
import { IdentityFields } from "@/screens/auth/IdentityFields";
import { LoginTab, type LoginFormProps } from "./LoginTab";

const schema = yup.object({
  phone: yup.string().isMobileNumber().required().label("شماره همراه"),
  nationalId: yup.string().isNationalId().required().label("کد ملی"),
});

/** Asks for a one-time code; the code screen takes it. */
export function OtpForm({ tabs }: LoginFormProps) {
  const [receiver, setReceiver] = useCodeReceiver("signIn");
  // Starts from the last receiver, if there is one, so someone returning from the code screen
  // finds both numbers filled in; otherwise both fields are empty.
  const form = useAppForm<PhoneIdentityPayload>({
    defaultValues: { phone: receiver?.phone ?? "", nationalId: receiver?.nationalId ?? "" },
    resolver: yupResolver(schema),
  });
  const { onePress, nextStep } = usePress();
  const attempt = useSignInAttempt();
  const { mutateAsync, isPending } = useSignInByOtpMutation();

  const requestCode = async (payload: PhoneIdentityPayload) => {
    const counts = attempt();
    Keyboard.dismiss();
    void traceIt(ADTRACE_EVENTS.tk_login_otp_requested);
    try {
      const { data } = await mutateAsync({ payload });
      // An answer to an attempt that no longer counts is dropped here, before it can overwrite the
      // receiver or move the user to another screen.
      if (!counts()) return;
      setReceiver({ userId: data.data.userId, ...payload });
      void traceIt(ADTRACE_EVENTS.tk_login_otp_sent);
      nextStep("/auth/login/verify");
    } catch (error) {
      // The failure ends here: the receiver is unchanged, and the user stays on the form and can
      // submit again.
      void traceFail(ADTRACE_EVENTS.tk_login_error, error, { login_method: ADTRACE_LOGIN_METHOD.otp });
    }
  };
  // The schema is checked first, so requestCode runs with valid values alone.
  const submit = () => void onePress(form.handleSubmit(requestCode));

  return (
    <LoginTab tabs={tabs} onSubmit={submit} isLoading={isPending}>
      <FormProvider {...form}>
        <LockedWhile busy={isPending} style={{ gap: vs(16) }}>
          <IdentityFields onSubmit={submit} />
        </LockedWhile>
      </FormProvider>
    </LoginTab>
  );
}
