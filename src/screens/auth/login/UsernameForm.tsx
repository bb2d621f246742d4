/*
 * Offers two ways into a session from one form. The password way validates the fields and sends
 * them; the fingerprint way skips the fields and asks the device instead. Both then run the same
 * course: startSession turns the answer into a next step, success is traced, and the router
 * replaces the login screen with that step. They share one press guard and one busy state, so that
 * while either is pending the fields are locked and the submit button shows loading.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { useMutation } from "@tanstack/react-query";
import { Link } from "expo-router";
import { FormProvider } from "react-hook-form";
import { Keyboard, StyleSheet, View } from "react-native";
import * as yup from "yup";
import { ADTRACE_EVENTS, ADTRACE_LOGIN_METHOD, traceFail, traceIt } from "@/core/analytics";
import { logInByBiometrics } from "@/core/api/client";
import { useAppStore } from "@/core/app-store";
import { normalizeContact } from "@/core/format/numbers";
import { useSignInMutation } from "@/core/iam/queries";
import { startSession, useSignInAttempt } from "@/core/iam/sign-in";
import type { SignInPayload } from "@/core/iam/types";
import { usePress } from "@/core/press";
import { useStepRouter } from "@/core/profile-steps";
import "@/core/validation";
import { useAppForm } from "@/design/controls/form";
import { InputController, PasswordInputController } from "@/design/controls/Input";
import { ChipButton } from "@/design/frames/ChipButton";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { vs } from "@/design/scale";
import { FingerprintButton } from "./FingerprintButton";
import { LoginTab, type LoginFormProps } from "./LoginTab";

/**
 * The identifier may be either of two numbers, so its length is checked and not its kind: ten
 * characters fit a national id, and eleven fit a mobile number like the sample under the field.
 * Nine are refused here, and the input itself stops at eleven.
 */
const schema = yup.object({
  identifier: yup.string().min(10).max(11).required().label("شماره همراه/ کد ملی"),
  password: yup.string().required().label("رمز عبور"),
});

/** Signs in by password, or by the device's fingerprint. */
export function UsernameForm({ tabs }: LoginFormProps) {
  const form = useAppForm<SignInPayload>({
    defaultValues: { identifier: "", password: "" },
    resolver: yupResolver(schema),
  });
  const steps = useStepRouter();
  const { onePress } = usePress();
  const attempt = useSignInAttempt();
  const { mutateAsync: sendPassword, isPending: isPasswordPending } = useSignInMutation();
  // Wrapped as a mutation for its pending flag, which feeds isBusy just as the password request
  // does.
  const { mutateAsync: askForFingerprint, isPending: isFingerprintPending } = useMutation({
    mutationFn: logInByBiometrics,
  });
  // One flag for both ways, because starting one while the other waits would set two sign-ins
  // against each other.
  const isBusy = isPasswordPending || isFingerprintPending;

  const signIn = async (payload: SignInPayload) => {
    // Shared by the success and the failure event, so both name the same way of signing in.
    const method = { login_method: ADTRACE_LOGIN_METHOD.password };
    // Taken before the request and handed to startSession with the answer, so the session is
    // started on behalf of this attempt.
    const counts = attempt();
    Keyboard.dismiss();
    try {
      const { data } = await sendPassword({ payload });
      const { step, userId } = await startSession(data, counts);
      void traceIt(ADTRACE_EVENTS.tk_login_success, { ...method, user_id: userId });
      steps.replace(step);
    } catch (error) {
      // Covers the request and the start of the session alike. The error isn't thrown further, so
      // the form stays as it was, with its values, for another try.
      void traceFail(ADTRACE_EVENTS.tk_login_error, error, method);
    }
  };

  // Doesn't pass through handleSubmit, so empty or invalid fields neither stop it nor show errors.
  const signInByFingerprint = async () => {
    const method = { login_method: ADTRACE_LOGIN_METHOD.biometric };
    const counts = attempt();
    // Set before the device is asked, so it holds even when the prompt is cancelled or fails.
    // getState writes to the store without subscribing this form to it.
    useAppStore.getState().setBioRequested();
    try {
      // The inner await finishes first: startSession isn't called unless the fingerprint request
      // has succeeded.
      const { step, userId } = await startSession(await askForFingerprint(), counts);
      void traceIt(ADTRACE_EVENTS.tk_login_success, { ...method, user_id: userId });
      steps.replace(step);
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_login_error, error, method);
    }
  };

  // Used by the button and by the keyboard's submit key in both fields, so all of them go through
  // the same guard and validation.
  const submit = () => void onePress(form.handleSubmit(signIn));

  return (
    <LoginTab tabs={tabs} onSubmit={submit} isLoading={isBusy}>
      <FormProvider {...form}>
        <LockedWhile busy={isBusy} style={styles.fields}>
          <InputController
            name="identifier"
            label="شماره همراه/ کد ملی"
            placeholder="شماره همراه یا کد ملی خود را وارد کنید"
            helperText="مثلا ۰۹۱۲۳۴۵۶۷۸۹"
            inputMode="numeric"
            autoComplete="username"
            enableLtr
            onlyNumbers
            normalizeText={normalizeContact}
            maxLength={11}
            returnKeyType="next"
            blurOnSubmit={false}
            onSubmitEditing={submit}
          />
          <View style={styles.passwordRow}>
            <PasswordInputController
              name="password"
              label="رمز عبور"
              placeholder="رمز عبور خود را وارد کنید"
              autoComplete="current-password"
              flex={1}
              returnKeyType="done"
              blurOnSubmit={false}
              onSubmitEditing={submit}
            />
            <FingerprintButton onPress={() => void onePress(signInByFingerprint)} />
          </View>
        </LockedWhile>
      </FormProvider>
      <View style={styles.forgotten}>
        <Link href="/auth/forgot-password" asChild>
          <ChipButton>رمز عبور خود را فراموش کرده‌ام</ChipButton>
        </Link>
      </View>
    </LoginTab>
  );
}

const styles = StyleSheet.create({
  fields: { gap: vs(16) },
  passwordRow: { flexDirection: "row", alignItems: "flex-start", gap: vs(8) },
  forgotten: { flexDirection: "row", justifyContent: "flex-end", marginTop: vs(8), paddingVertical: vs(8) },
});
