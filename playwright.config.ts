import { defineConfig } from "@playwright/test";

export default defineConfig({
  testDir: "e2e",
  outputDir: "test-results",
  fullyParallel: true,
  workers: 4,
  // Long enough for a machine whose cores are all taken.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: "list",
  use: {
    viewport: { width: 393, height: 852 },
    locale: "fa-IR",
    timezoneId: "Asia/Tehran",
    hasTouch: true,
    trace: "retain-on-failure",
    launchOptions: {
      executablePath: process.env.CHROMIUM ?? "chromium",
      // The microphone hears beeps, and nobody has to allow it.
      args: ["--disable-gpu", "--use-fake-device-for-media-stream", "--use-fake-ui-for-media-stream"],
    },
  },
});
