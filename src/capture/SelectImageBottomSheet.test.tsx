import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Camera } from "expo-camera";
import { launchCameraAsync, launchImageLibraryAsync } from "expo-image-picker";
import { createRef } from "react";
import { Alert, AppState, Linking } from "react-native";
import { wait } from "@/core/testing/wait";
import { toastService } from "@/core/toast";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SelectImageBottomSheet } from "./SelectImageBottomSheet";

const mockRender = jest.fn();
const mockResize = jest.fn();

jest.mock("@/design/frames/CommonBottomSheet");
jest.mock("expo-image-picker", () => ({ launchCameraAsync: jest.fn(), launchImageLibraryAsync: jest.fn() }));
jest.mock("expo-camera", () => ({
  Camera: { requestCameraPermissionsAsync: jest.fn(), getCameraPermissionsAsync: jest.fn() },
}));
jest.mock("expo-image-manipulator", () => ({
  SaveFormat: { JPEG: "jpeg" },
  ImageManipulator: {
    manipulate: () => ({
      renderAsync: mockRender,
      resize: (size: object) => {
        mockResize(size);
        return { renderAsync: async () => ({ saveAsync: async () => ({ uri: "file:///small.jpg" }) }) };
      },
    }),
  },
}));
jest.mock("expo-file-system", () => ({
  File: class {
    type = "image/jpeg";
    base64 = async () => "QUJDRA==";
  },
}));

const requestCamera = jest.mocked(Camera.requestCameraPermissionsAsync);
const cameraState = jest.mocked(Camera.getCameraPermissionsAsync);
const error = jest.spyOn(toastService, "error").mockReturnValue();
const onChange = jest.fn();

async function openSheet() {
  const sheet = createRef<CommonBottomSheetRef>();
  await render(
    <SelectImageBottomSheet
      ref={sheet}
      title="تصویر"
      compressionOptions={{ maxWidth: 256, maxHeight: 256 }}
      onChange={onChange}
      onClose={() => sheet.current?.dismiss()}
    />,
  );
  await act(async () => sheet.current?.present());
}

async function press(row: "دوربین" | "گالری") {
  await fireEvent.press(screen.getByRole("button", { name: row }));
  await wait();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  const picked = { canceled: false, assets: [{ uri: "file:///large.png", width: 3000, height: 4000 }] };
  jest.mocked(launchCameraAsync).mockResolvedValue(picked as never);
  jest.mocked(launchImageLibraryAsync).mockResolvedValue(picked as never);
  requestCamera.mockResolvedValue({ granted: true } as never);
  mockRender.mockResolvedValue({ width: 3000, height: 4000 });
});

test.each(["دوربین", "گالری"] as const)("%s: a picture comes small and as data, or not at all", async (row) => {
  jest.spyOn(console, "warn").mockReturnValue();
  await openSheet();
  mockRender.mockRejectedValueOnce(new Error("no picture"));
  await press(row);
  expect(onChange).not.toHaveBeenCalled();
  expect(error.mock.calls).toEqual([["خطایی رخ داده است"]]);

  await press(row);
  expect(mockResize).toHaveBeenCalledWith({ width: 192, height: 256 });
  expect(onChange.mock.calls).toEqual([
    [expect.objectContaining({ uri: "data:image/jpeg;base64,QUJDRA==", fileSize: 4 })],
  ]);
  expect(screen.queryByText("تصویر")).toBeNull();
});

test("a cancelled gallery changes nothing", async () => {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: true, assets: null });
  await openSheet();
  await press("گالری");
  expect([onChange, error].flatMap((told) => told.mock.calls)).toEqual([]);
  expect(screen.getByText("گالری")).toBeOnTheScreen();
});

test("a camera refused for good opens once it was granted in the settings", async () => {
  const alert = jest.spyOn(Alert, "alert").mockReturnValue();
  const listen = jest.spyOn(AppState, "addEventListener");
  jest.spyOn(Linking, "openSettings").mockResolvedValue();
  const comeBack = () => act(async () => listen.mock.calls.forEach(([, onState]) => onState("active")));
  requestCamera.mockResolvedValue({ granted: false, canAskAgain: false } as never);
  cameraState.mockResolvedValue({ granted: true } as never);
  await openSheet();
  await press("دوربین");
  expect(alert.mock.calls[0]?.[0]).toBe("دسترسی به دوربین");
  await comeBack();
  expect(launchCameraAsync).not.toHaveBeenCalled();

  await act(async () => alert.mock.calls[0]?.[2]?.[1]?.onPress?.());
  await comeBack();
  await wait();
  expect(launchCameraAsync).toHaveBeenCalledTimes(1);
});
