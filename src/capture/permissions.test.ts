import { renderHook } from "@testing-library/react-native";
import { Camera } from "expo-camera";
import { Alert } from "react-native";
import { useVideoScannerCapturePermissions } from "./permissions";

jest.mock("expo-camera", () => ({
  Camera: { requestCameraPermissionsAsync: jest.fn(), requestMicrophonePermissionsAsync: jest.fn() },
}));

const granted = { granted: true, canAskAgain: true };
const refused = { granted: false, canAskAgain: true };
const refusedForGood = { granted: false, canAskAgain: false };

test.each([
  { microphone: granted, camera: granted, opens: true, asksForCamera: true, alerts: [] },
  { microphone: refused, camera: granted, opens: false, asksForCamera: false, alerts: [] },
  {
    microphone: granted,
    camera: refusedForGood,
    opens: false,
    asksForCamera: true,
    alerts: ["دسترسی به دوربین و میکروفون"],
  },
])(
  "a video needs the microphone, then the camera: %j",
  async ({ microphone, camera, opens, asksForCamera, alerts }) => {
    const alert = jest.spyOn(Alert, "alert").mockReset();
    const askForCamera = jest.mocked(Camera.requestCameraPermissionsAsync).mockReset();
    askForCamera.mockResolvedValue(camera as never);
    jest.mocked(Camera.requestMicrophonePermissionsAsync).mockResolvedValue(microphone as never);
    const options = { permissionAlertLabelFa: "دوربین و میکروفون", onGrantedAfterSettings: () => {} };
    const { result } = await renderHook(() => useVideoScannerCapturePermissions(options));

    expect(await result.current.ensureCapturePermissions()).toBe(opens);
    expect(askForCamera).toHaveBeenCalledTimes(asksForCamera ? 1 : 0);
    expect(alert.mock.calls.map(([title]) => title)).toEqual(alerts);
  },
);
