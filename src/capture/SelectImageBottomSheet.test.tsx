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
const mockRelease = jest.fn();

jest.mock("@/design/frames/CommonBottomSheet");
jest.mock("expo-image-picker", () => ({ launchCameraAsync: jest.fn(), launchImageLibraryAsync: jest.fn() }));
jest.mock("expo-camera", () => ({
  Camera: { requestCameraPermissionsAsync: jest.fn(), getCameraPermissionsAsync: jest.fn() },
}));
jest.mock("expo-image-manipulator", () => ({
  SaveFormat: { JPEG: "jpeg" },
  ImageManipulator: { manipulate: () => ({ renderAsync: mockRender, resize: mockResize, release: () => {} }) },
}));
/** The folders of the cache that hold copies of pictures. */
const mockFolders = new Set<string>();
jest.mock("expo-file-system", () => ({
  Paths: { cache: "cache" },
  File: class {
    type = "image/jpeg";
    base64 = async () => "QUJDRA==";
  },
  Directory: class {
    name: string;
    constructor(_cache: string, name: string) {
      this.name = name;
    }
    get exists() {
      return mockFolders.has(this.name);
    }
    delete() {
      mockFolders.delete(this.name);
    }
  },
}));

const requestCamera = jest.mocked(Camera.requestCameraPermissionsAsync);
const cameraState = jest.mocked(Camera.getCameraPermissionsAsync);
const error = jest.spyOn(toastService, "error").mockReturnValue();
const onChange = jest.fn();

const picture = {
  width: 3000,
  height: 4000,
  saveAsync: async () => ({ uri: "file:///small.jpg" }),
  release: mockRelease,
};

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
  for (const name of ["ImagePicker", "ImageManipulator"]) mockFolders.add(name);
  const picked = { canceled: false, assets: [{ uri: "file:///large.png", width: 3000, height: 4000 }] };
  jest.mocked(launchCameraAsync).mockResolvedValue(picked as never);
  jest.mocked(launchImageLibraryAsync).mockResolvedValue(picked as never);
  requestCamera.mockResolvedValue({ granted: true } as never);
  mockRender.mockResolvedValue(picture);
});

test.each(["دوربین", "گالری"] as const)("%s: a picture comes small and as data, or not at all", async (row) => {
  jest.spyOn(console, "warn").mockReturnValue();
  await openSheet();
  mockRender.mockRejectedValueOnce(new Error("no picture"));
  await press(row);
  expect(onChange).not.toHaveBeenCalled();
  expect(error.mock.calls).toEqual([["خطایی رخ داده است"]]);

  // Short of memory, the phone manages only half the size.
  mockRender.mockResolvedValueOnce(picture).mockRejectedValueOnce(new Error("no memory"));
  await press(row);
  expect(mockResize.mock.calls).toEqual([[{ width: 192, height: 256 }], [{ width: 96, height: 128 }]]);
  expect(onChange.mock.calls).toEqual([
    [expect.objectContaining({ uri: "data:image/jpeg;base64,QUJDRA==", fileSize: 4 })],
  ]);
  expect(screen.queryByText("تصویر")).toBeNull();
  // Nothing is left in the memory or on the disk.
  expect(mockRelease).toHaveBeenCalledTimes(2);
  expect(mockFolders.size).toBe(0);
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
