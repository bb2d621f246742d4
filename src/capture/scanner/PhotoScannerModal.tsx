/*
 * Joins a camera view, the scanner's state and the shared full-screen modal into a photo capture.
 * A press on the shutter takes a photo, cuts it to the frame if asked, gives it to `onCapture` and
 * then closes the modal, while a failure leaves the modal open under an error toast. The camera
 * reports to the scanner object through its callbacks, and that state decides whether a press has
 * any effect.
 */
import { useRef } from "react";
import { reportCaptureFailure } from "@/capture/capture-failure";
import { DEFAULT_API_ERROR } from "@/core/api/client";
import { usePress } from "@/core/press";
import { toastService } from "@/core/toast";
import { PrimaryButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Scanner } from "@/icons/Scanner";
import { PhotoCamera, type PhotoCameraHandle } from "./PhotoCamera";
import { cropToFrame, type Size } from "./scan-frame";
import type { CaptureProps } from "./scanner-props";
import { ScannerModal } from "./ScannerModal";
import { useScanner } from "./useScanner";

export function PhotoScannerModal({
  ratio,
  facing,
  cropEnabled,
  rotateDegree,
  compressionOptions,
  isPicking,
  onCapture,
  ...props
}: CaptureProps) {
  const styles = useStyles();
  const scanner = useScanner({ ratio, facing });
  const camera = useRef<PhotoCameraHandle>(null);
  const { onePress, isRunning } = usePress();

  const handleCapture = async () => {
    const { area, frame, isCameraReady } = scanner;
    // A press does nothing until the camera is ready and the screen has been measured, because the
    // crop is worked out from that area.
    if (!camera.current || !isCameraReady || !area) return;
    // A function, because the size of the picture is known only once it has been taken.
    const crop = cropEnabled ? (picture: Size) => cropToFrame(picture, area, frame) : undefined;
    try {
      const photo = await camera.current.takePhoto({ crop, rotateDegree, compressionOptions });
      const { width, height } = frame;
      // Takes away the message that an earlier failed try may have left.
      toastService.hideError();
      // Width and height come after the spread, so the file carries the size of the frame on the
      // screen, whatever size `photo` may hold.
      onCapture({ ...photo, fileName: "photo.jpg", mimeType: "image/jpeg", width, height });
      props.onClose();
    } catch (error) {
      // The camera is still open for another try.
      reportCaptureFailure(error);
      toastService.error(DEFAULT_API_ERROR);
    }
  };

  return (
    <ScannerModal
      {...props}
      scanner={scanner}
      processing={isRunning || isPicking ? "در حال پردازش تصویر..." : undefined}
      mainButton={
        <PrimaryButton
          aria-label="گرفتن عکس"
          isLoading={!scanner.isCameraReady}
          onPress={() => void onePress(handleCapture)}
          style={styles.shutter}
        >
          <Scanner color="$white" />
        </PrimaryButton>
      }
    >
      <PhotoCamera
        ref={camera}
        facing={scanner.facing}
        enableTorch={scanner.enableTorch}
        onCameraReady={() => scanner.setIsCameraReady(true)}
        onMountError={() => scanner.setHasNoCamera(true)}
      />
    </ScannerModal>
  );
}

const useStyles = createStyles((theme) => ({
  shutter: { width: vs(56), height: vs(56), borderWidth: vs(4), borderColor: theme.white },
}));
