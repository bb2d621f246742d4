import { yupResolver } from "@hookform/resolvers/yup";
import { Stack } from "expo-router";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import * as yup from "yup";
import { reportCaptureFailure } from "@/capture/capture-failure";
import type { PickedFile } from "@/capture/image-compression";
import { ScannerVideoField } from "@/capture/scanner/ScannerVideoField";
import { SelfieField } from "@/capture/SelfieField";
import { bothStored, useUploadFileFromUriMutation } from "@/capture/upload";
import { ADTRACE_EVENTS } from "@/core/analytics";
import { DEFAULT_API_ERROR } from "@/core/api/client";
import { useGetKYCTextQuery, useIdentityVerificationMutation } from "@/core/iam/queries";
import { IS_DESKTOP } from "@/core/platform";
import { usePress } from "@/core/press";
import { toastService } from "@/core/toast";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1 } from "@/design/text";
import { Video } from "@/icons/Video";
import { inset, Stepper } from "./OpenAccountStepper";
import { useSendStep } from "./useSendStep";

const PHOTO = "احراز تصویری";
const VIDEO = "احراز ویدئویی";
const schema = yup.object({
  photo: yup.mixed<PickedFile>().required().label(PHOTO),
  video: yup.mixed<PickedFile>().required().label(VIDEO),
});

/** A photo of the applicant's face, and a video in which they read a sentence of the bank aloud. */
export function IdentityVerification() {
  const form = useAppForm({ mode: "onChange", reValidateMode: "onChange", resolver: yupResolver(schema) });
  const files = useWatch({ control: form.control, name: ["photo", "video"] });
  const { isSubmitting } = form.formState;
  const kycTextQuery = useGetKYCTextQuery();
  const kycText = kycTextQuery.data;
  const { onePress } = usePress();
  const sendStep = useSendStep();
  const upload = useUploadFileFromUriMutation();
  const verify = useIdentityVerificationMutation();

  const submit = form.handleSubmit(async ({ photo, video }) => {
    if (!kycText) return;
    const send = async () => {
      const store = ({ mimeType = "", uri }: typeof photo) =>
        upload.mutateAsync({ payload: { fileName: "", mimeType, fileUri: uri } });
      const [image, recording] = await bothStored([store(photo), store(video)]);
      const ids = { imageId: image.data.data.id, videoId: recording.data.data.id };
      return verify.mutateAsync({ payload: { ...ids, kycText } });
    };
    const events = { done: ADTRACE_EVENTS.tk_signup_kyc_submitted, failed: ADTRACE_EVENTS.tk_signup_kyc_error };
    await sendStep(send, events).catch((error: unknown) => {
      // No call has failed, which would have shown it: the video can't be read.
      reportCaptureFailure(error);
      toastService.error(DEFAULT_API_ERROR);
    });
  });

  const camera = { disableFlipCamera: IS_DESKTOP, disabled: isSubmitting };
  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: t("openAccount:photoVerification.title") }} />
      <Stepper active={6} slots={inset} />
      <ScrollableYStack style={styles.page}>
        <SelfieField {...camera} name="photo" label={PHOTO} title={PHOTO} description={<PhotoHint />} />
        <OnceLoaded query={kycTextQuery}>
          {(text) => (
            <ScannerVideoField
              {...camera}
              name="video"
              label={VIDEO}
              title={VIDEO}
              facing="front"
              disableGallery
              defaultButtonTitle="فیلم برداری"
              selectedButtonTitle="فیلم برداری مجدد"
              defaultIcon={<Video />}
              description={<KYCText value={text} />}
            />
          )}
        </OnceLoaded>
      </ScrollableYStack>
      {files.every((file) => file?.uri) ? (
        <ScreenFooter>
          <PrimaryButton isLoading={isSubmitting} onPress={() => void onePress(submit)}>
            {t("common:buttons.submitAndContinue")}
          </PrimaryButton>
        </ScreenFooter>
      ) : null}
    </FormProvider>
  );
}

const PhotoHint = () => (
  <Body1 color="$white">
    لطفاً در محیطی با نور مناسب، با پس‌زمینه سفید قرار گرفته، سر و شانه خود را در کادر زیر قرار داده و تصویر خود را ثبت
    کنید.
  </Body1>
);

function KYCText({ value }: { value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.text}>
      <Body1>{value}</Body1>
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: vs(16), paddingVertical: vs(16), paddingHorizontal: PAGE_PX } });
const useStyles = createStyles((theme) => ({
  text: { flexDirection: "row", padding: vs(16), borderRadius: vs(8), backgroundColor: theme.lightAlpha50 },
}));
