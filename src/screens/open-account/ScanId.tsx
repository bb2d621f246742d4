import { yupResolver } from "@hookform/resolvers/yup";
import { Stack } from "expo-router";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import type { PickedFile } from "@/capture/image-compression";
import { ScannerPhotoField } from "@/capture/scanner/ScannerPhotoField";
import { bothStored, IMAGE_MIME_TYPES, MAX_FILE_SIZE, useUploadFileMutation } from "@/capture/upload";
import { useConfirmNationalCardMutation } from "@/core/iam/queries";
import { usePress } from "@/core/press";
import { useStepRouter } from "@/core/profile-steps";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { NATIONAL_CARD_ASPECT_RATIO, PAGE_PX, vs } from "@/design/scale";
import { NationalCardBackFrame } from "@/icons/NationalCardBackFrame";
import { NationalCardFrontFrame } from "@/icons/NationalCardFrontFrame";
import { NationalCardSerialField, nationalCardSerialNumberSchema } from "./NationalCardSerialField";
import { inset, Stepper } from "./OpenAccountStepper";
import { stepAfter } from "./useSendStep";

const side = () => yup.mixed<PickedFile>().required().maxFileSize(MAX_FILE_SIZE).fileMimeTypes(IMAGE_MIME_TYPES);
const schema = yup.object({
  frontImage: side().label("روی کارت ملی"),
  backImage: side().label("پشت کارت ملی"),
  serialNumber: nationalCardSerialNumberSchema(),
});

/** The card is held upright before the camera; its picture lies as the card does. */
const card = { ratio: NATIONAL_CARD_ASPECT_RATIO, cropEnabled: true, rotateDegree: -90 };

/** Both sides of the national card, and its serial. */
export function ScanId() {
  const form = useAppForm({
    reValidateMode: "onChange",
    defaultValues: { serialNumber: "" },
    resolver: yupResolver(schema),
  });
  const pictures = useWatch({ control: form.control, name: ["frontImage", "backImage"] });
  const { isSubmitting } = form.formState;
  const { onePress } = usePress();
  const { replace } = useStepRouter();
  const upload = useUploadFileMutation();
  const confirm = useConfirmNationalCardMutation();

  const store = async ({ fileName, mimeType, uri }: PickedFile) => {
    const payload = { fileName: fileName ?? "", mimeType: mimeType ?? "", base64Data: uri };
    return (await upload.mutateAsync({ payload })).data.data.id;
  };
  const submit = form.handleSubmit(async ({ frontImage, backImage, serialNumber }) => {
    const [frontFileId, backFileId] = await bothStored([store(frontImage), store(backImage)]);
    replace(await stepAfter(confirm.mutateAsync({ payload: { frontFileId, backFileId, serialNumber } })));
  });

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: t("openAccount:scanId.title") }} />
      <Stepper active={4} slots={inset} />
      <ScrollableYStack>
        <LockedWhile busy={isSubmitting} style={styles.page}>
          <ScannerPhotoField
            {...card}
            name="frontImage"
            label="روی کارت ملی"
            title="اسکن روی کارت"
            placeholder={<NationalCardFrontFrame />}
          />
          <ScannerPhotoField
            {...card}
            name="backImage"
            label="پشت کارت ملی"
            title="اسکن پشت کارت"
            placeholder={<NationalCardBackFrame />}
          />
        </LockedWhile>
      </ScrollableYStack>
      {pictures.every((picture) => picture?.uri) ? (
        <ScreenFooter style={styles.footer}>
          <LockedWhile busy={isSubmitting}>
            <NationalCardSerialField />
          </LockedWhile>
          <PrimaryButton isLoading={isSubmitting} onPress={() => void onePress(submit)}>
            {t("common:buttons.submitAndContinue")}
          </PrimaryButton>
        </ScreenFooter>
      ) : null}
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingVertical: vs(16), paddingHorizontal: PAGE_PX },
  footer: { gap: vs(16) },
});
