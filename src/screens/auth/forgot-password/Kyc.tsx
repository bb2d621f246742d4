/*
 * Has the customer's selfie checked in two requests, the second of which needs the first: the
 * upload yields an image id, which then goes to the check with the session's `trackingId`. Both
 * carry the auth config made from the flow's token. The check's answer is stored in the session,
 * and the password page takes this one's place.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { Redirect, router, Stack } from "expo-router";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import type { PickedFile } from "@/capture/image-compression";
import { SelfieField } from "@/capture/SelfieField";
import { useUploadFileMutation } from "@/capture/upload";
import { ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { forgetPasswordAuthConfig, useForgetPasswordStore } from "@/core/iam/forget-password-store";
import { leaveForgetPassword, useForgetPasswordKycMutation } from "@/core/iam/queries";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { FORGOT_PASSWORD_START, useForgetPasswordGuard } from "./guard";

const schema = yup.object({ photo: yup.mixed<PickedFile>().required().label("احراز تصویری") });

/** Shows the bank the face of whoever wants a new password. */
export function Kyc() {
  const { userId, token, trackingId, setSession } = useForgetPasswordStore();
  const start = useForgetPasswordGuard(["token", "trackingId"]);
  const form = useAppForm({ mode: "onChange", reValidateMode: "onChange", resolver: yupResolver(schema) });
  // Watched so that the page renders anew when a photo is picked; the footer with the button
  // exists only once the photo has a `uri`.
  const photo = useWatch({ control: form.control, name: "photo" });
  const { onePress, nextStep } = usePress();
  const upload = useUploadFileMutation();
  const check = useForgetPasswordKycMutation();
  // Stands below the hooks, which must run in the same order at each render. The guard covers
  // `trackingId` already; naming it again lets TypeScript treat it as present in `submit`.
  if (start || !trackingId) return <Redirect href={FORGOT_PASSWORD_START} />;

  const isBusy = upload.isPending || check.isPending;
  const user = { user_id: String(userId ?? "") };
  const submit = form.handleSubmit(async ({ photo: { mimeType = "", uri } }) => {
    const auth = forgetPasswordAuthConfig(token);
    try {
      const file = { fileName: "", mimeType, base64Data: uri };
      // The flow's own error handler goes along with this call, as the upload hook comes from the
      // capture code. `auth` is spread into the variables, so the handler receives it too, as its
      // second argument.
      const stored = await upload.mutateAsync({ payload: file, ...auth }, { onError: leaveForgetPassword });
      const { data } = await check.mutateAsync({ payload: { imageId: stored.data.data.id, trackingId }, ...auth });
      void traceIt(ADTRACE_EVENTS.tk_forgot_selfie_verified, user);
      nextStep(() => {
        // Stored before the page changes, since the next page's guard reads the session at once.
        setSession(data.data);
        router.replace("/auth/forgot-password/set-password");
      });
    } catch (error) {
      // Failures of the upload and of the check both end here, under one event.
      void traceFail(ADTRACE_EVENTS.tk_forgot_selfie_error, error, user);
      throw error;
    }
  });

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "احراز هویت" }} />
      <ScrollableYStack style={styles.page}>
        <SelfieField name="photo" label="احراز تصویری" title="احراز تصویری" disabled={isBusy} />
      </ScrollableYStack>
      {photo?.uri ? (
        <ScreenFooter>
          <PrimaryButton isLoading={isBusy} onPress={() => void onePress(submit)}>
            {t("common:buttons.submit")}
          </PrimaryButton>
        </ScreenFooter>
      ) : null}
    </FormProvider>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: PAGE_PX, paddingVertical: vs(16) } });
