/*
 * Asks for the customer's credentials, trades them for a biometric token and hands that to the app
 * store. The form checks the fields first, then the submit handler checks the device, and only
 * then is the request sent. The fields and both footer buttons follow the request's pending state.
 * The page is left by the same function whether the customer puts it off or succeeds.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { Stack } from "expo-router";
import { FormProvider } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import { DEFAULT_API_ERROR } from "@/core/api/client";
import { useAppStore } from "@/core/app-store";
import { useBiometricsHardware } from "@/core/biometric-confirmation";
import { useCreateBioTokenMutation } from "@/core/iam/queries";
import type { SignInPayload } from "@/core/iam/types";
import { goBackOr } from "@/core/navigation";
import { usePress } from "@/core/press";
import { toastService } from "@/core/toast";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body } from "@/design/text";
import { CredentialFields } from "@/shell/CredentialFields";

/**
 * One field takes either a mobile number or a national code, hence a length of 10 to 11 rather
 * than a fixed one.
 */
const schema = yup.object({
  identifier: yup.string().required().min(10).max(11).label("شماره همراه/ کد ملی"),
  password: yup.string().required().label("رمز عبور"),
});

/**
 * Outside the component, as it needs nothing from it.
 */
const leave = () => goBackOr("/settings/app");

/** Gives the device a token that signs the customer in with a fingerprint. */
export function BiometricPage() {
  const { hasHardware, isEnrolled, openFingerprintSettings } = useBiometricsHardware();
  const { mutateAsync, data: answer, isPending } = useCreateBioTokenMutation();
  const { onePress, nextStep } = usePress();
  const form = useAppForm<SignInPayload>({
    defaultValues: { identifier: "", password: "" },
    resolver: yupResolver(schema),
  });

  // Runs only when the schema accepts the fields. The device is checked before the request, so no
  // token is created for a phone without the hardware or without an enrolled fingerprint.
  const submit = form.handleSubmit(async (payload) => {
    if (!hasHardware) return toastService.error("دستگاه شما پشتیبانی نمی‌کند");
    if (!isEnrolled) return openFingerprintSettings();
    // The mutation keeps its last answer. If the token came but enabling it failed, the next press
    // takes the token from that answer instead of asking for a second one. An answer without a
    // token gives undefined and ends in the error below.
    const bioToken = answer?.data.data?.bioToken ?? (await mutateAsync({ payload })).data.data?.bioToken;
    if (!bioToken) return toastService.error(DEFAULT_API_ERROR);
    // Awaited before leaving: if it throws, the customer stays on the page and can press again.
    await useAppStore.getState().enableBiometric(bioToken);
    nextStep(leave);
  });

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "فعال‌سازی بیومتریک" }} />
      <ScrollableYStack style={styles.page}>
        <Body>با فعال‌سازی ورود با اثر انگشت، سریع‌تر و راحت‌تر وارد برنامه شوید.</Body>
        <LockedWhile busy={isPending}>
          <CredentialFields />
        </LockedWhile>
        <Body style={styles.explanation}>
          اگر اثر انگشت شما از قبل در دستگاه ثبت شده باشد، می‌توانید این قابلیت را فعال کنید. پس از فعال‌سازی، برای ورود
          به برنامه نیازی به نام کاربری و رمز عبور نخواهید داشت و تنها با اثر انگشت وارد می‌شوید.
        </Body>
      </ScrollableYStack>
      <ScreenFooter style={styles.footer}>
        <SecondaryButton disabled={isPending} onPress={leave} style={styles.later}>
          {t("common:buttons.later")}
        </SecondaryButton>
        <PrimaryButton isLoading={isPending} onPress={() => onePress(submit)} style={styles.activate}>
          فعال‌سازی
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

/**
 * In the footer "later" takes 40% of the width, and the activating button fills what the gap
 * leaves.
 */
const styles = StyleSheet.create({
  page: { paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(32) },
  explanation: { textAlign: "center" },
  footer: { flexDirection: "row", gap: vs(16) },
  later: { width: "40%" },
  activate: { flex: 1 },
});
