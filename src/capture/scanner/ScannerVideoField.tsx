import { useState } from "react";
import { useVideoScannerCapturePermissions } from "@/capture/permissions";
import { ScannerFieldForm, type ScannerFieldProps } from "./ScannerFieldForm";
import { VideoCaptureIntroBottomSheet } from "./VideoCaptureIntroBottomSheet";
import { VideoScannerModal } from "./VideoScannerModal";

/** A form's field for a short video that is recorded inside the app. Its value is the file's address and type. */
export function ScannerVideoField(props: ScannerFieldProps) {
  const [openModal, setOpenModal] = useState(false);
  const { ensureCapturePermissions } = useVideoScannerCapturePermissions({
    permissionAlertLabelFa: "دوربین و میکروفون",
    onGrantedAfterSettings: () => setOpenModal(true),
  });
  return (
    <ScannerFieldForm
      {...props}
      captureMode="video"
      scanner={VideoScannerModal}
      guide={VideoCaptureIntroBottomSheet}
      openModal={openModal}
      setOpenModal={setOpenModal}
      ensureCapturePermissions={ensureCapturePermissions}
    />
  );
}
