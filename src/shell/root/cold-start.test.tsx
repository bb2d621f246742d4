import { join } from "node:path";
import { act, renderRouter, screen } from "expo-router/testing-library";

jest.mock("expo-font", () => ({ ...jest.requireActual("expo-font"), useFonts: () => [true, null] }));
jest.mock("./NotificationManager", () => ({ __esModule: true, default: () => null }));

test("with the real routes, a cold start on the phone ends at the sign-in form", async () => {
  const app = renderRouter(join(__dirname, "../../../app"));
  await app;
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(app.getPathname()).toBe("/auth/login");
  expect(screen.getByRole("button", { name: "ورود" })).toBeTruthy();
});
