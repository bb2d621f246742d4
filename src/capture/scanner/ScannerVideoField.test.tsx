/*
 * Plays the video field through from the guide to the form's value, with a mocked camera whose
 * recordings end or fail when a test says so. Fake timers let the limits of five and twelve
 * seconds pass at once. Along with the value, the tests watch the files deleted and the number of
 * camera views mounted, which show whether a recording was dropped and whether a camera was
 * replaced.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Camera } from "expo-camera";
import * as platform from "@/core/platform";
import { takesTap } from "@/core/testing/tap";
import { wait } from "@/core/testing/wait";
import { renderInForm } from "@/design/controls/test-form";
import { ScannerVideoField } from "./ScannerVideoField";

const mockRecord = jest.fn();
const mockStop = jest.fn();
let mockCameras = 0;

jest.mock("expo-camera", () => {
  const { useEffect, useImperativeHandle } = require("react");
  const { View } = require("react-native");
  return {
    Camera: { requestCameraPermissionsAsync: jest.fn(), requestMicrophonePermissionsAsync: jest.fn() },
    CameraView: ({ ref, ...props }: { ref: React.Ref<unknown> }) => {
      useImperativeHandle(ref, () => ({ recordAsync: mockRecord, stopRecording: mockStop }));
      // The empty dependency list counts mounts, not renders, so a new view can be told from an
      // old one with new props. `void` keeps the number from being returned as a clean-up.
      useEffect(() => void mockCameras++, []);
      return <View testID="camera" {...props} />;
    },
  };
});
jest.mock("expo-video", () => ({}));
const mockDeleted: string[] = [];
jest.mock("expo-file-system", () => ({
  File: class {
    exists = true;
    delete: () => void;
    constructor(uri: string) {
      // Collects the URIs in order, so a test can tell both that something was deleted and what.
      this.delete = () => mockDeleted.push(uri);
    }
  },
}));
// The copy makes the properties replaceable for the `IS_IOS` test. Spreading loses the hidden
// `__esModule` mark; without it, the namespace import here could be a separate object, and a
// change to it wouldn't reach the component.
jest.mock("@/core/platform", () => ({ ...jest.requireActual("@/core/platform"), __esModule: true }));
jest.mock("@/design/frames/CommonBottomSheet");
jest.mock("./SelectDocumentVideo", () => ({ SelectDocumentVideo: () => null }));

const button = (name: string) => screen.queryByRole("button", { name });
/** A second passes with it. */
const press = async (name: string) => {
  await fireEvent.press(screen.getByRole("button", { name }));
  await wait();
};
/**
 * Sends no layout, unlike the photo test, as recording here works without a measured area.
 */
const cameraIsReady = () => act(async () => screen.getByTestId("camera").props.onCameraReady());

/**
 * The field's button brings up the guide first, and the guide's own button then opens the camera.
 */
async function openCamera() {
  const form = await renderInForm<{ video?: object }>(
    { video: undefined },
    <ScannerVideoField name="video" label="ویدئو" facing="front" />,
  );
  await press("اسکن کنید ویدئو");
  await press("شروع");
  return form;
}

/** A recording that ends when the test says so. */
function nextRecording() {
  let end = (_video: { uri: string }) => {};
  let fail = (_reason: Error) => {};
  // The promise runs its function at once, so `end` and `fail` are the real ones before this
  // returns. Only the next recording gets this promise, so call it before pressing record.
  mockRecord.mockReturnValueOnce(new Promise((resolve, reject) => ([end, fail] = [resolve, reject])));
  return {
    end: async () => {
      await act(async () => end({ uri: "file:///selfie.mp4" }));
      await wait();
    },
    // Lets no time pass, so the test sees what happens right upon the failure.
    fail: () => act(async () => fail(new Error("no memory"))),
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  // Also puts back a replaced `IS_IOS`. It has to come before the spy and the permission answers
  // below, or it could undo them.
  jest.restoreAllMocks();
  jest.clearAllMocks();
  jest.spyOn(console, "warn").mockReturnValue();
  mockCameras = 0;
  mockDeleted.length = 0;
  jest.mocked(Camera.requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(Camera.requestMicrophonePermissionsAsync).mockResolvedValue({ granted: true } as never);
});

test("a recording can be stopped after five seconds, ends by itself after twelve, and becomes the value", async () => {
  const form = await openCamera();
  await cameraIsReady();
  const recording = nextRecording();
  await press("ضبط ویدیو");
  // With the second from the press this makes 4.5 seconds, still too early to stop. The next waits
  // bring it to 5.5, where the button shows, and to 12.5, past the limit.
  await wait(3.5);
  expect(button("پایان ضبط")).toBeNull();
  await wait(1);
  expect(button("پایان ضبط")).toBeOnTheScreen();
  await wait(7);
  expect(mockStop).toHaveBeenCalledTimes(1);
  // The camera has been told to stop but hasn't given the video yet, so the processing text
  // bridges the gap.
  expect(screen.getByText("در حال پردازش ویدئو...")).toBeOnTheScreen();

  await recording.end();
  expect(form.getValues().video).toEqual({ uri: "file:///selfie.mp4", mimeType: "video/mp4" });
  expect(screen.queryByTestId("camera")).toBeNull();

  // The file must live as long as the form holds it; only unmounting the field deletes it.
  expect(mockDeleted).toEqual([]);
  await screen.unmount();
  expect(mockDeleted).toEqual(["file:///selfie.mp4"]);
});

test("what was given up never arrives, nor stays on the phone", async () => {
  const form = await openCamera();
  await cameraIsReady();
  const recording = nextRecording();
  await press("ضبط ویدیو");
  await wait(6);
  expect(takesTap(button("پایان ضبط"))).toBe(true);
  // Fired directly, because `press` would let a second go by, and the check below needs the moment
  // just after the tap.
  await fireEvent.press(screen.getByRole("button", { name: "پایان ضبط" }));
  // A second tap in the same place drops nothing.
  expect(takesTap(button("لغو"))).toBe(false);
  await wait();
  await press("لغو");
  // The video arrives after the customer has cancelled. It must not become the value, and its file
  // has to go.
  await recording.end();
  expect(form.getValues().video).toBeUndefined();
  expect(mockDeleted).toEqual(["file:///selfie.mp4"]);
});

test("of a recording that a call cuts short nothing is sent, and it can be made again", async () => {
  const form = await openCamera();
  await cameraIsReady();
  const recording = nextRecording();
  await press("ضبط ویدیو");
  // Ends after about a second, with neither the stop button nor the time limit involved, which is
  // how an interruption looks from here.
  await recording.end();
  expect(screen.getByText("ضبط ویدیو قطع شد. لطفاً دوباره ضبط کنید.")).toBeOnTheScreen();
  expect(form.getValues().video).toBeUndefined();
  expect(mockDeleted).toEqual(["file:///selfie.mp4"]);
  await cameraIsReady();
  expect(button("ضبط ویدیو")).toBeEnabled();
});

test.each([
  ["an iPhone, which says once only that a view's camera is ready, gets a new view", true, 2],
  ["Android keeps its view", false, 1],
])("for the other side, %s", async (_case, isIphone, cameras) => {
  // `ScannerModal` reads this while rendering: when it is true, the side becomes the key of the
  // camera's view, so going from front to back mounts a second one.
  jest.replaceProperty(platform, "IS_IOS", isIphone);
  await openCamera();
  await cameraIsReady();
  await press("چرخش دوربین");
  expect(screen.getByTestId("camera").props.facing).toBe("back");
  expect(mockCameras).toBe(cameras);
});

test("a camera that fails is replaced at once, one that doesn't open when the customer asks", async () => {
  await openCamera();
  await cameraIsReady();
  const recording = nextRecording();
  await press("ضبط ویدیو");
  await recording.fail();
  // The first view and its replacement, with no press in between.
  expect(mockCameras).toBe(2);

  // The new view never reports that it is ready, and after this wait the retry button is there.
  // Pressing it mounts the third view.
  await wait(5.1);
  await press("تلاش دوباره");
  expect(mockCameras).toBe(3);
  await cameraIsReady();
  expect(button("ضبط ویدیو")).toBeEnabled();
});
