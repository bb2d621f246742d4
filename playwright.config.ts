import { defineConfig } from "@playwright/test";

/** `JOURNEYS=phone-sheets` runs the journeys marked with @sheets on a site that has the phones' sheets. */
const hasPhoneSheets = process.env.JOURNEYS?.includes("phone-sheets") ?? false;
const phoneSheets = {
  grep: /@sheets/,
  projects: [
    { name: "phone sheets" },
    { name: "phone sheets, reduced motion", use: { contextOptions: { reducedMotion: "reduce" as const } } },
  ],
};

export default defineConfig({
  testDir: "e2e",
  // Each run empties its folder when it starts.
  outputDir: hasPhoneSheets ? ".cache/phone-sheets-results" : "test-results",
  ...(hasPhoneSheets && phoneSheets),
  globalSetup: "./e2e/build-first.mjs",
  fullyParallel: true,
  workers: hasPhoneSheets ? 2 : 4,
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
      executablePath: process.env.CHROMIUM,
      // The camera sees a test picture, the microphone hears beeps, and nobody has to allow it.
      args: ["--disable-gpu", "--use-fake-device-for-media-stream", "--use-fake-ui-for-media-stream"],
    },
  },
});
