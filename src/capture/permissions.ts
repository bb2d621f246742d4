import { Camera } from "expo-camera";
import { useScannerPermissionEngine, type PermissionOptions } from "./permission-engine";

const isCameraGranted = async () => (await Camera.getCameraPermissionsAsync()).granted;
const isMicrophoneGranted = async () => (await Camera.getMicrophonePermissionsAsync()).granted;

export const usePhotoScannerCapturePermissions = (options: PermissionOptions) =>
  useScannerPermissionEngine({
    ...options,
    requesters: [Camera.requestCameraPermissionsAsync],
    verifyAllGranted: isCameraGranted,
  });

export const useVideoScannerCapturePermissions = (options: PermissionOptions) =>
  useScannerPermissionEngine({
    ...options,
    requesters: [Camera.requestMicrophonePermissionsAsync, Camera.requestCameraPermissionsAsync],
    verifyAllGranted: async () => (await isCameraGranted()) && (await isMicrophoneGranted()),
  });
