import { renderHook } from "@testing-library/react-native";
import { Camera } from "expo-camera";
import { NavigationContext } from "expo-router/react-navigation";
import { createElement, type ReactNode } from "react";
import { Alert, AppState } from "react-native";
import { wait } from "@/core/testing/wait";
import { usePhotoScannerCapturePermissions, useVideoScannerCapturePermissions } from "./permissions";

jest.mock("expo-camera", () => ({
  Camera: {
    requestCameraPermissionsAsync: jest.fn(),
    requestMicrophonePermissionsAsync: jest.fn(),
    getCameraPermissionsAsync: async () => ({ granted: true }),
  },
}));

beforeEach(() => jest.useFakeTimers());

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

test.each([
  ["opens for who comes back from the settings", true, 1],
  ["stays closed when a link has brought them back to another page", false, 0],
])("the camera %s", async (_case, isInFront, times) => {
  const alert = jest.spyOn(Alert, "alert").mockReset();
  jest.mocked(AppState.addEventListener).mockClear();
  jest.mocked(Camera.requestCameraPermissionsAsync).mockResolvedValue(refusedForGood as never);
  const onGrantedAfterSettings = jest.fn();
  const { result } = await renderHook(
    () => usePhotoScannerCapturePermissions({ permissionAlertLabelFa: "دوربین", onGrantedAfterSettings }),
    {
      wrapper: ({ children }: { children: ReactNode }) =>
        createElement(NavigationContext, { value: { isFocused: () => isInFront } as never }, children),
    },
  );
  await result.current.ensureCapturePermissions();
  alert.mock.calls[0]?.[2]?.find(({ text }) => text === "تنظیمات")?.onPress?.();
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener("active"));
  await wait();
  expect(onGrantedAfterSettings).toHaveBeenCalledTimes(times);
});
