import { QueryClientProvider } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { useController } from "react-hook-form";
import { Pressable } from "react-native";
import { State, type PanGesture } from "react-native-gesture-handler";
import { fireGestureHandler, getByGestureTestId } from "react-native-gesture-handler/jest-utils";
import { traceFail, traceIt } from "@/core/analytics";
import { apiClient } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { wait } from "@/core/testing/wait";
import { toastService } from "@/core/toast";
import { consumeDrawnSignatureUri, stashDrawnSignatureUri } from "./drawn-signature";
import { DrawSignatureScreen } from "./DrawSignatureScreen";
import { ESignScreen } from "./ESignScreen";

jest.mock("@/core/analytics", () => ({ traceIt: jest.fn(), traceFail: jest.fn() }));
const mockCapture = jest.fn();
jest.mock("react-native-view-shot", () => ({ captureRef: () => mockCapture() }));
jest.mock("@/capture/scanner/SelectDocumentVideo", () => ({}));
jest.mock("@/capture/scanner/ScannerPhotoField", () => ({ ScannerPhotoField: () => <MockPhotoField /> }));

/** Takes a photo of a kind that the bank refuses. */
function MockPhotoField() {
  const { field } = useController({ name: "image" });
  const photo = { uri: "data:image/heic;base64,AA==", fileSize: 1, mimeType: "image/heic" };
  return <Pressable role="button" aria-label="photo" onPress={() => field.onChange(photo)} />;
}

const events = { upload: "tk_signup_signature_upload", done: "tk_signup_signature_done" } as const;
const traceEvents = { ...events, error: "tk_signup_signature_error" } as const;
const post = jest.spyOn(apiClient, "post");
const error = jest.spyOn(toastService, "error").mockReturnValue();
const confirmSignature = jest.fn();

async function press(name: string | RegExp, role: "button" | "radio" = "button") {
  await fireEvent.press(screen.getByRole(role, { name }));
  await wait();
}

async function open(path: string) {
  const app = renderRouter(
    {
      _layout: {
        unstable_settings: { initialRouteName: "index" },
        default: () => (
          <QueryClientProvider client={queryClient}>
            <Stack />
          </QueryClientProvider>
        ),
      },
      index: () => null,
      "request/[id]/esign/index": () => (
        <ESignScreen title="امضا" description="" confirmSignature={confirmSignature} traceEvents={traceEvents} />
      ),
      "request/[id]/esign/draw": () => <DrawSignatureScreen traceEvents={traceEvents} />,
    },
    { initialUrl: path },
  );
  await app;
  await wait();
  return { path: () => app.getPathname() };
}

async function draw() {
  const touch = [{ state: State.BEGAN, x: 10, y: 10 }, { state: State.ACTIVE, x: 90, y: 40 }, { state: State.END }];
  await act(async () => fireGestureHandler<PanGesture>(getByGestureTestId("pen") as PanGesture, touch));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  queryClient.clear();
  jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({ featureFlags: { drawSignature: { enabled: true } } }));
  mockCapture.mockResolvedValue("iVBO");
});

test("a bad photo holds up itself only: the drawing is sent, and once more after a refusal", async () => {
  await open("/request/7/esign");
  await press("بارگذاری امضا", "radio");
  await press("photo");
  await press("ثبت و ادامه");
  expect(post).not.toHaveBeenCalled();

  await press("ترسیم امضا", "radio");
  await press(/^ترسیم کنید/);
  await draw();
  await press("ثبت و ادامه");
  post.mockResolvedValueOnce(answerOf({ id: "one" })).mockResolvedValueOnce(answerOf({ id: "two" }));
  confirmSignature.mockRejectedValueOnce(Object.assign(new Error("refused"), { isAxiosError: true }));
  await press("ثبت و ادامه");
  await press("ثبت و ادامه");

  const file = { fileName: "signature.png", mimeType: "image/png", base64Data: "data:image/png;base64,iVBO" };
  expect(post.mock.calls.map(([, payload]) => payload)).toEqual([file, file]);
  expect(confirmSignature.mock.calls).toEqual([["one"], ["two"]]);
  expect(jest.mocked(traceIt).mock.calls.flat()).toEqual([events.upload, events.upload, events.done]);
  expect(traceFail).toHaveBeenCalledTimes(1);
});

test("a drawing that can't be made into a picture stays; the page opened by itself leads to the form", async () => {
  const { path } = await open("/request/a%20b/esign/draw");
  await draw();
  mockCapture.mockResolvedValueOnce("").mockRejectedValueOnce(new Error("no memory"));
  await press("ثبت و ادامه");
  await press("ثبت و ادامه");
  expect(error.mock.calls).toEqual([["لطفاً امضای خود را ترسیم کنید."], ["خطایی رخ داده است"]]);

  await press("ثبت و ادامه");
  expect(path()).toBe("/request/a b/esign");
  expect(screen.getByRole("button", { name: /^ترسیم دوباره/ })).toBeOnTheScreen();
});

test("a drawing that nobody has taken ends with its session", async () => {
  stashDrawnSignatureUri("data:image/png;base64,iVBO");
  await useAuthStore.getState().signOut();
  expect(consumeDrawnSignatureUri()).toBeUndefined();
});
