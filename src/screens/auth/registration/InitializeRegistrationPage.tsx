/*
 * Begins a registration: it takes a phone number and national id, has the server send a code, and
 * moves on to the page that verifies it. The user id in the server's answer is joined with what
 * was typed and stored as the receiver, which the verifying page needs to know whom it deals with.
 * The page draws its own frame, with the stepper on its first step and the fields locked while the
 * request runs.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { router, Stack } from "expo-router";
import { FormProvider } from "react-hook-form";
import { Keyboard, StyleSheet, View } from "react-native";
import * as yup from "yup";
import { ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { useSignUpMutation } from "@/core/iam/queries";
import type { PhoneIdentityPayload } from "@/core/iam/types";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PT, PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { useCodeReceiver } from "@/screens/auth/code-receiver";
import { IdentityFields } from "@/screens/auth/IdentityFields";
import { Stepper } from "@/screens/open-account/OpenAccountStepper";

/**
 * Both numbers must pass before a request is made; the labels name the fields in the messages.
 */
const schema = yup.object({
  phone: yup.string().isMobileNumber().required().label("شماره همراه"),
  nationalId: yup.string().isNationalId().required().label("کد ملی"),
});

/** Asks who wants to become a customer, and sends them a code. */
export function InitializeRegistrationPage() {
  const [receiver, setReceiver] = useCodeReceiver("signUp");
  // Refills both fields from the last receiver when the user comes back from the code page; on a
  // first visit they are empty strings, which keeps the inputs controlled.
  const form = useAppForm<PhoneIdentityPayload>({
    defaultValues: { phone: receiver?.phone ?? "", nationalId: receiver?.nationalId ?? "" },
    resolver: yupResolver(schema),
  });
  const { onePress, nextStep } = usePress();
  const { mutateAsync, isPending } = useSignUpMutation();

  const requestCode = async (payload: PhoneIdentityPayload) => {
    Keyboard.dismiss();
    try {
      const { data } = await mutateAsync({ payload });
      const { userId } = data.data;
      // Both events wait for the answer, because the user id they carry comes from it; the id is
      // turned into text for them.
      void traceIt(ADTRACE_EVENTS.tk_signup_identity_submitted, { user_id: String(userId) });
      void traceIt(ADTRACE_EVENTS.tk_signup_otp_sent, { user_id: String(userId) });
      // Storing the receiver and navigating sit in one callback, so they happen together or not at
      // all. The receiver goes first, since the code page redirects away when it finds none.
      nextStep(() => {
        setReceiver({ userId, ...payload });
        router.navigate("/auth/registration/verify");
      });
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_signup_identity_error, error);
      // Tracing doesn't settle the failure: it goes on through handleSubmit to whoever awaits the
      // press.
      throw error;
    }
  };
  // One handler for the button and the last field's submit, so both are validated and guarded
  // alike.
  const submit = () => void onePress(form.handleSubmit(requestCode));

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: t("openAccount:createAccount.title") }} />
      <View role="form" style={styles.page}>
        <ScrollableYStack style={styles.column}>
          <Stepper active={1} />
          <Body2 style={styles.text}>جهت ایجاد حساب کاربری، اطلاعات مورد نظر را با دقت وارد کنید.</Body2>
          <LockedWhile busy={isPending} style={styles.fields}>
            <IdentityFields enableLtr onSubmit={submit} />
          </LockedWhile>
        </ScrollableYStack>
        <ScreenFooter>
          <PrimaryButton isLoading={isPending} onPress={submit}>
            دریافت کد تایید
          </PrimaryButton>
        </ScreenFooter>
      </View>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: "space-between", paddingTop: PAGE_PT },
  column: { paddingHorizontal: PAGE_PX },
  text: { paddingVertical: vs(16) },
  fields: { gap: vs(16) },
});
