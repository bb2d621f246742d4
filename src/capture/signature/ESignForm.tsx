import { yupResolver } from "@hookform/resolvers/yup";
import { useEffect, useEffectEvent, useState, type ReactNode } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import * as yup from "yup";
import type { PickedFile } from "@/capture/image-compression";
import { ScannerPhotoField } from "@/capture/scanner/ScannerPhotoField";
import { IMAGE_MIME_TYPES, MAX_FILE_SIZE, useUploadFileMutation } from "@/capture/upload";
import { traceFail, traceIt } from "@/core/analytics";
import type { Id } from "@/core/format/records";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";
import { SignatureFrame } from "@/icons/SignatureFrame";
import { UploadSignPlaceholder } from "@/icons/UploadSignPlaceholder";
import { useConsumeDrawnSignature } from "./drawn-signature";
import { DrawSignatureField } from "./DrawSignatureField";
import type { SignatureTraceEvents } from "./DrawSignatureScreen";

/** Height over width of both previews. */
const RATIO = 0.72;

type ESignTab = "upload" | "draw";

interface ESignValues {
  image?: PickedFile;
  drawnSignature?: string;
}

export interface ESignFormProps {
  description: string;
  /** Stands at the top. */
  stepper?: ReactNode;
  drawSignatureEnabled: boolean;
  /** Tells the bank which file the signature is, and goes on; it fails when the bank refuses. */
  confirmSignature: (fileId: Id) => Promise<unknown>;
  /** Without them nothing is traced. */
  traceEvents?: SignatureTraceEvents;
}

/** Only what is sent is checked: a bad photo on the hidden tab must not hold up a drawing. */
const schema = yup.object({
  image: yup
    .mixed<PickedFile>()
    .label("اسکن امضا")
    .when("$tab", {
      is: "upload",
      then: (image) => image.required().maxFileSize(MAX_FILE_SIZE).fileMimeTypes(IMAGE_MIME_TYPES),
    }),
  drawnSignature: yup
    .string()
    .label("ترسیم امضا")
    .when("$tab", { is: "draw", then: (drawing) => drawing.required() }),
});

export function ESignForm({
  description,
  stepper,
  drawSignatureEnabled,
  confirmSignature,
  traceEvents,
}: ESignFormProps) {
  const styles = useStyles();
  const [chosenTab, setTab] = useState<ESignTab>("draw");
  const tab = drawSignatureEnabled ? chosenTab : "upload";
  const form = useAppForm<ESignValues, { tab: ESignTab }>({ context: { tab }, resolver: yupResolver(schema) });
  const { isSubmitting } = form.formState;
  const { image, drawnSignature } = useWatch({ control: form.control });
  const upload = useUploadFileMutation();
  const { onePress } = usePress();

  useConsumeDrawnSignature((uri) => {
    form.setValue("drawnSignature", uri);
    setTab("draw");
  });
  const photo = image?.uri;
  const tracePhoto = useEffectEvent(() => traceEvents && void traceIt(traceEvents.upload));
  useEffect(() => {
    if (photo) tracePhoto();
  }, [photo]);

  const submit = form.handleSubmit(async (values) => {
    const file: Partial<PickedFile> | undefined = tab === "draw" ? { uri: values.drawnSignature } : values.image;
    const { fileName, mimeType, uri = "" } = file ?? {};
    try {
      const payload = { fileName: fileName ?? "signature.png", mimeType: mimeType ?? "image/png", base64Data: uri };
      const { data } = await upload.mutateAsync({ payload });
      await confirmSignature(data.data.id);
      if (traceEvents) void traceIt(traceEvents.done);
    } catch (error) {
      if (traceEvents) void traceFail(traceEvents.error, error);
      throw error;
    }
  });

  return (
    <FormProvider {...form}>
      {stepper}
      <ScrollableYStack>
        <LockedWhile busy={isSubmitting} style={styles.page}>
          <Body2 style={styles.description}>{description}</Body2>
          {drawSignatureEnabled ? (
            <ToggleGroup
              aria-label="روش ثبت امضا"
              id="esign-tab"
              value={tab}
              onValueChange={(chosen) => {
                setTab(chosen);
                form.clearErrors();
              }}
              style={styles.tabs}
            >
              <ToggleGroupItem value="upload" leftRadius style={styles.tab}>
                بارگذاری امضا
              </ToggleGroupItem>
              <ToggleGroupItem value="draw" rightRadius style={styles.tab}>
                ترسیم امضا
              </ToggleGroupItem>
            </ToggleGroup>
          ) : null}
          {tab === "draw" ? (
            <DrawSignatureField value={drawnSignature} ratio={RATIO} />
          ) : (
            <ScannerPhotoField
              name="image"
              ratio={RATIO}
              title="اسکن امضا"
              label="اسکن امضا"
              placeholder={<SignatureFrame />}
              placeholderIcon={<UploadSignPlaceholder />}
              compressionOptions={{ maxWidth: 512, maxHeight: 512, quality: 0.9 }}
            />
          )}
        </LockedWhile>
      </ScrollableYStack>
      {(tab === "draw" ? drawnSignature : photo) ? (
        <ScreenFooter>
          <PrimaryButton isLoading={isSubmitting} onPress={() => void onePress(submit)}>
            {t("common:buttons.submitAndContinue")}
          </PrimaryButton>
        </ScreenFooter>
      ) : null}
    </FormProvider>
  );
}

const useStyles = createStyles(() => ({
  page: { gap: vs(16), paddingHorizontal: PAGE_PX },
  description: { paddingVertical: vs(16) },
  tabs: { paddingVertical: 0 },
  tab: { width: "50%" },
}));
