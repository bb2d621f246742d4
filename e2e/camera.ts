import type { Page } from "@playwright/test";
import { button, expect } from "./test";

/** For `test.use`: a phone's browser. A desktop's would open its files in place of the camera. */
export const WITH_CAMERA = {
  userAgent:
    "Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Mobile Safari/537.36",
};

/** Follows every camera and microphone that the page opens; what it gives tells which are "live" and which "ended". */
export async function watchCameras(page: Page) {
  await page.addInitScript(() => {
    const tracks: MediaStreamTrack[] = [];
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (constraints) => {
      const stream = await open(constraints);
      tracks.push(...stream.getTracks());
      return stream;
    };
    Object.assign(window, { cameras: () => tracks.map((track) => track.readyState) });
  });
  return () => page.evaluate(() => (window as unknown as { cameras: () => string[] }).cameras());
}

/** One side of the national card. */
export async function photographCard(page: Page, side: string) {
  await button(page, `اسکن کنید ${side}`).click();
  await button(page, "گرفتن عکس").click();
  await expect(button(page, `اسکن دوباره ${side}`)).toBeFocused();
}

export async function takeSelfie(page: Page) {
  await button(page, /^تصویربرداری/).click();
  await button(page, "گرفتن عکس").click();
  await expect(button(page, /^تصویربرداری مجدد/)).toBeVisible();
}

export async function startVideo(page: Page) {
  await button(page, /^فیلم برداری/).click();
  await button(page, "شروع").click();
  await button(page, "ضبط ویدیو").click();
}
