/*
 * Starts the password recovery. The checked phone and national id go to the server, and the user
 * id that comes back is stored with the phone in the session, where the code page finds them. The
 * button and the keyboard's return key share one path: `submit`, then the form's validation, then
 * `requestCode`. While the request runs, the fields are locked and the button shows it.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { router, Stack } from "expo-router";
import { useEffect } from "react";
import { FormProvider } from "react-hook-form";
import { Keyboard, StyleSheet, View } from "react-native";
import * as yup from "yup";
import { ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { useForgetPasswordStore } from "@/core/iam/forget-password-store";
import { useForgetPasswordMutation } from "@/core/iam/queries";
import type { PhoneIdentityPayload } from "@/core/iam/types";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { IdentityFields } from "@/screens/auth/IdentityFields";

const schema = yup.object({
  phone: yup.string().required().isMobileNumber().label("شماره همراه"),
  nationalId: yup.string().required().isNationalId().label("کد ملی"),
});

/** Asks whose password is forgotten, and sends them a code. */
export function ForgotPassword() {
  const form = useAppForm<PhoneIdentityPayload>({
    defaultValues: { phone: "", nationalId: "" },
    resolver: yupResolver(schema),
  });
  const { onePress, nextStep } = usePress();
  const { mutateAsync, isPending } = useForgetPasswordMutation();

  // `clearSession` is returned uncalled, as the effect's cleanup. It runs when this page unmounts,
  // not when the code page covers it, so the session lasts through the later steps.
  useEffect(() => {
    void traceIt(ADTRACE_EVENTS.tk_forgot_started);
    // This page lies below the others of the flow: whoever leaves it leaves nothing behind.
    return useForgetPasswordStore.getState().clearSession;
  }, []);

  const requestCode = async (payload: PhoneIdentityPayload) => {
    Keyboard.dismiss();
    try {
      const { data } = await mutateAsync({ payload });
      const { userId } = data.data;
      void traceIt(ADTRACE_EVENTS.tk_forgot_identity_verified, { user_id: String(userId) });
      void traceIt(ADTRACE_EVENTS.tk_forgot_otp_sent);
      nextStep(() => {
        // Has to come before the navigation: the code page's guard looks for `phone` and `userId`
        // as it renders, and would lead straight back here. The phone is the one that was
        // submitted, as only the user id is taken from the answer.
        useForgetPasswordStore.getState().setSession({ userId, phone: payload.phone });
        router.navigate("/auth/forgot-password/verify-code");
      });
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_forgot_identity_error, error);
      // Thrown on after tracing, so that `handleSubmit` rejects and `onePress` gets a promise that
      // tells of the failure.
      throw error;
    }
  };
  // Input that fails the schema never reaches `requestCode`, so nothing is sent or traced for it.
  const submit = () => void onePress(form.handleSubmit(requestCode));

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "فراموشی رمز عبور" }} />
      <View role="form" style={styles.page}>
        <ScrollableYStack style={styles.column}>
          <Body2>لطفا اطلاعات خود را جهت به‌روزرسانی رمز عبور وارد کنید.</Body2>
          <LockedWhile busy={isPending} style={styles.fields}>
            <IdentityFields onSubmit={submit} />
          </LockedWhile>
        </ScrollableYStack>
        <ScreenFooter>
          <PrimaryButton isLoading={isPending} onPress={submit}>
            {t("common:buttons.submit")}
          </PrimaryButton>
        </ScreenFooter>
      </View>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: "space-between" },
  column: { paddingHorizontal: PAGE_PX, paddingVertical: vs(16), gap: vs(16) },
  fields: { gap: vs(16) },
});
