/*
 * Connects one field of a form to a capture flow and shows the captured file. A press goes through
 * the guide, if there is one, then through the permissions and, for video, the parked stream,
 * before the full-screen camera opens; on a desktop it goes to the gallery unless that is
 * disabled. Camera and gallery both deliver through `field.onChange`, and the modal closes
 * afterwards. The file's URI drives the preview and also the deletion of a capture that is no
 * longer used.
 */
import { useEffect, useRef, useState, type ComponentType, type Ref } from "react";
import { useController } from "react-hook-form";
import { View } from "react-native";
import { reportCaptureFailure } from "@/capture/capture-failure";
import { deleteCapture } from "@/capture/captured-files";
import { pickCompressedImageFromGallery } from "@/capture/gallery-pick";
import type { CompressionOptions, PickedFile } from "@/capture/image-compression";
import { clearWebRecorderPendingStream, parkRecorderStream } from "@/capture/recorder-stream";
import { DEFAULT_API_ERROR } from "@/core/api/client";
import { useStandsHere } from "@/core/place";
import { IS_DESKTOP } from "@/core/platform";
import { usePress } from "@/core/press";
import { toastService } from "@/core/toast";
import { ErrorHelperText } from "@/design/controls/HelperText";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { vs } from "@/design/scale";
import type { CaptureProps } from "./scanner-props";
import { SelectDocument, type PreviewLook } from "./SelectDocument";

/**
 * The template key drops the props whose names begin with "on", because `ScannerFieldForm`
 * supplies those callbacks itself.
 */
export interface ScannerFieldProps
  extends PreviewLook, Omit<CaptureProps, "compressionOptions" | "isPicking" | `on${string}`> {
  /** The form's field that holds the captured file. */
  name: string;
  /**
   * Partial, so a field can name just the limits that differ from `defaultCompression`.
   */
  compressionOptions?: Partial<CompressionOptions>;
}

interface ScannerFieldFormProps extends ScannerFieldProps {
  captureMode: "photo" | "video";
  /** The full-screen camera. */
  scanner: ComponentType<CaptureProps>;
  /** A sheet that comes before each capture; its button goes on to the camera. */
  guide?: ComponentType<{ ref: Ref<CommonBottomSheetRef>; onSubmit: () => void }>;
  /**
   * Held by the parent, so that a permission granted later in the settings can open the camera as
   * well, as `ScannerPhotoField` does.
   */
  openModal: boolean;
  setOpenModal: (isOpen: boolean) => void;
  /**
   * False ends the attempt before a stream is parked or the camera opens.
   */
  ensureCapturePermissions: () => Promise<boolean>;
}

const defaultCompression: CompressionOptions = { maxWidth: 2048, maxHeight: 2048, quality: 0.95 };

/** The field around a camera, whatever that captures. */
export function ScannerFieldForm({
  name,
  captureMode,
  scanner: ScannerModal,
  guide: Guide,
  openModal,
  setOpenModal,
  ensureCapturePermissions,
  compressionOptions,
  ...look
}: ScannerFieldFormProps) {
  const { field, fieldState } = useController({ name });
  const value: Partial<PickedFile> | undefined = field.value;
  const guide = useRef<CommonBottomSheetRef>(null);
  const [isPicking, setIsPicking] = useState(false);
  const { onePress } = usePress();
  const standsHere = useStandsHere();
  // The field's own values win: `{ quality: 0.8 }` gives 2048 by 2048 at 0.8.
  const compression = { ...defaultCompression, ...compressionOptions };
  const error = fieldState.error?.message;

  const uri = value?.uri;
  // Another capture takes its place, or the customer leaves, having sent it or not.
  useEffect(() => (uri ? () => deleteCapture(uri) : undefined), [uri]);

  const closeModal = () => {
    clearWebRecorderPendingStream();
    setOpenModal(false);
  };

  const pickFromGallery = async () => {
    try {
      const picture = await pickCompressedImageFromGallery(compression, { onPicked: () => setIsPicking(true) });
      // Without a picture the old value stays and an open camera stays open; `finally` still
      // resets `isPicking`.
      if (!picture) return;
      toastService.hideError();
      field.onChange(picture);
      closeModal();
    } catch (failure) {
      reportCaptureFailure(failure);
      toastService.error(DEFAULT_API_ERROR);
    } finally {
      setIsPicking(false);
    }
  };

  const openCapture = async () => {
    // Leaves before the permissions are asked for, since this way opens no camera.
    if (IS_DESKTOP && !look.disableGallery) return pickFromGallery();
    if (!(await ensureCapturePermissions())) return;
    if (captureMode === "video") await parkRecorderStream(look.facing ?? "back");
    // The customer may have left during the waits above. Then the camera must not open, and a
    // stream parked for it has to be given up here, because no modal will close and do so.
    if (standsHere()) setOpenModal(true);
    else clearWebRecorderPendingStream();
  };
  const startCapture = () => {
    // Without a guide the ref is null and this does nothing, so both ways into the capture can
    // share the function.
    guide.current?.dismiss();
    void onePress(() => openCapture().catch(reportCaptureFailure));
  };

  return (
    <View style={{ gap: vs(8) }}>
      {Guide ? <Guide ref={guide} onSubmit={startCapture} /> : null}
      {openModal ? (
        <ScannerModal
          {...look}
          compressionOptions={compression}
          isPicking={isPicking}
          onPressOnGallery={() => void onePress(pickFromGallery)}
          onCapture={field.onChange}
          onClose={closeModal}
        />
      ) : null}
      <SelectDocument
        {...look}
        mode={captureMode}
        imageRatio={look.ratio}
        value={uri}
        isSuccessful={Boolean(uri) && !error}
        isLoading={isPicking}
        onPress={() => (Guide ? guide.current?.present() : startCapture())}
      />
      {error ? <ErrorHelperText>{error}</ErrorHelperText> : null}
    </View>
  );
}
