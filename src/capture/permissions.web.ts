/** In a browser there are no settings to send the customer to: its own question comes each time. */
async function requestWebCameraAccess(): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
    return true;
  } catch {
    return false;
  }
}

export const usePhotoScannerCapturePermissions = () => ({ ensureCapturePermissions: requestWebCameraAccess });

/** The browser asks for camera and microphone when the recording stream opens. */
export const useVideoScannerCapturePermissions = () => ({ ensureCapturePermissions: async () => true });
