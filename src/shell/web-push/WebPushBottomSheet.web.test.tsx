/*
 * Renders the real prompt into the page with a simple button in place of the sheet, whose click
 * stands for closing it. The Button mock can be empty because the footer that uses it is never
 * drawn.
 */
import { act } from "react";
import { createRoot } from "react-dom/client";
import type { CommonBottomSheetProps } from "@/design/frames/CommonBottomSheet";
import { WebPushBottomSheet } from "./WebPushBottomSheet";

jest.mock("@/core/platform", () => ({ ...jest.requireActual("@/core/platform"), IS_APPLE_SAFARI: true }));
jest.mock("@/core/settings", () => ({ ...jest.requireActual("@/core/settings"), WEB_PUSH_PUBLIC_KEY: "key" }));
jest.mock("@/design/controls/Button", () => ({}));
jest.mock("@/design/frames/CommonBottomSheet", () => ({
  CommonBottomSheet: ({ title, onClose }: CommonBottomSheetProps) => <button onClick={onClose}>{title}</button>,
}));

const root = createRoot(document.body);
/**
 * Rendering null first unmounts the prompt, so the second render starts with fresh state and reads
 * the storage again, as a reload would.
 */
const open = async () => {
  await act(async () => root.render(null));
  await act(async () => root.render(<WebPushBottomSheet />));
  return document.querySelector("button");
};

beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true }));

// A stored "true" isn't the "1" that the component looks for, so the prompt still opens the first
// time.
test("whoever closes the prompt isn't asked again", async () => {
  localStorage.setItem("web_push_prompt_dismissed", "true");
  const sheet = await open();
  expect(sheet?.textContent).toBe("اعلان‌ها");
  await act(async () => sheet?.click());
  expect(document.querySelector("button")).toBeNull();
  expect(await open()).toBeNull();
});
