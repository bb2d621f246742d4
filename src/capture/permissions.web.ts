/** The browser asks when a camera's stream opens, and the view that shows it tells of a refusal. */
const ensureCapturePermissions = async () => true;

export const usePhotoScannerCapturePermissions = () => ({ ensureCapturePermissions });
export const useVideoScannerCapturePermissions = usePhotoScannerCapturePermissions;
