import { useState } from "react";
import { usePhotoScannerCapturePermissions } from "@/capture/permissions";
import { PhotoScannerModal } from "./PhotoScannerModal";
import { ScannerFieldForm, type ScannerFieldProps } from "./ScannerFieldForm";

/** A form's field for a photo that is taken inside the app. Its value is a `PickedFile`. */
export function ScannerPhotoField(props: ScannerFieldProps) {
  const [openModal, setOpenModal] = useState(false);
  const { ensureCapturePermissions } = usePhotoScannerCapturePermissions({
    permissionAlertLabelFa: "دوربین",
    onGrantedAfterSettings: () => setOpenModal(true),
  });
  return (
    <ScannerFieldForm
      {...props}
      captureMode="photo"
      scanner={PhotoScannerModal}
      openModal={openModal}
      setOpenModal={setOpenModal}
      ensureCapturePermissions={ensureCapturePermissions}
    />
  );
}
