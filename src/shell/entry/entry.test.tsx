import { Slot } from "expo-router";
import { dismissBrowser } from "expo-web-browser";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { QueryClientProvider } from "@tanstack/react-query";
import { Text } from "react-native";
import { apiClient } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import type { ProfileStepsEnum } from "@/core/iam/types";
import * as links from "@/core/links";
import { useStepRouter } from "@/core/profile-steps";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { DefaultScreen } from "./DefaultScreen";
import { Index } from "./Index";
import { redirectSystemPath } from "./native-intent";
import { NotFoundScreen } from "./NotFoundScreen";

jest.mock("expo-web-browser", () => ({ dismissBrowser: jest.fn() }));

const page = () => null;

/** Each press stands for an answer of the server. */
function Login() {
  const { replace } = useStepRouter();
  return (
    <>
      <Text onPress={() => replace("REFERRAL")}>REFERRAL</Text>
      <Text onPress={() => replace("NEXT_YEARS_STEP" as ProfileStepsEnum)}>NEXT_YEARS_STEP</Text>
    </>
  );
}

function Root() {
  return (
    <QueryClientProvider client={queryClient}>
      <Slot />
    </QueryClientProvider>
  );
}

async function openApp(initialUrl: string) {
  const app = renderRouter(
    {
      _layout: Root,
      index: Index,
      "+not-found": NotFoundScreen,
      "account/index": DefaultScreen,
      "account/referral": page,
      "auth/login": Login,
      home: page,
    },
    { initialUrl },
  );
  await app;
  await act(() => jest.advanceTimersByTimeAsync(5000));
  return { app };
}

const setStep = (step: string | null) => {
  useAuthStore.setState({ token: step && "token", step: step as ProfileStepsEnum });
  jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({ step }));
};

afterEach(() => {
  jest.restoreAllMocks();
  queryClient.clear();
});

test.each([
  [null, "/auth/login"],
  ["REFERRAL", "/account/referral"],
  ["FINALIZED", "/home"],
  ["INITIATED", "/auth/login"],
  ["NEXT_YEARS_STEP", "/account"],
  ["constructor", "/account"],
])("with the step %s the app opens %s", async (step, path) => {
  setStep(step);
  const { app } = await openApp("/");
  expect(app.getPathname()).toBe(path);
});

test("an unknown address opens what the app opens", async () => {
  setStep("FINALIZED");
  const { app } = await openApp("/no/such/page");
  expect(app.getPathname()).toBe("/home");
});

test.each([
  ["REFERRAL", "/account/referral"],
  ["NEXT_YEARS_STEP", "/account"],
])("the answered step %s is kept and leads to %s", async (step, path) => {
  setStep(null);
  const { app } = await openApp("/");
  useAuthStore.setState({ token: "token" });
  jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({ step }));
  await fireEvent.press(screen.getByText(step));
  expect(app.getPathname()).toBe(path);
  expect(useAuthStore.getState().step).toBe(step);
});

describe("the screen that asks where the user stands", () => {
  test("goes to the step that the server names", async () => {
    useAuthStore.setState({ token: "token", step: "REFERRAL" });
    jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({ step: "FINALIZED" }));
    const { app } = await openApp("/account");
    expect(app.getPathname()).toBe("/home");
    expect(useAuthStore.getState().step).toBe("FINALIZED");
  });

  test("says so when only a newer version can go on, leads there, and lets another customer in", async () => {
    useAuthStore.setState({ token: "token", step: "REFERRAL" });
    const downloadPageUrl = "https://example.com/app";
    jest.spyOn(apiClient, "get").mockResolvedValue(answerOf({ step: "NEXT_YEARS_STEP", downloadPageUrl }));
    const openBrowser = jest.spyOn(links, "openBrowser").mockResolvedValue();
    const { app } = await openApp("/account");
    expect(screen.getByText("برای ادامه، تیکسابانک را به‌روزرسانی کنید.")).toBeOnTheScreen();
    expect(app.getPathname()).toBe("/account");
    await fireEvent.press(screen.getByRole("button", { name: "به‌روزرسانی" }));
    expect(openBrowser).toHaveBeenCalledWith(downloadPageUrl);
    await fireEvent.press(screen.getByRole("button", { name: "خروج از حساب کاربری" }));
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(app.getPathname()).toBe("/auth/login");
  });

  test("signs the user out when the profile can't be had", async () => {
    useAuthStore.setState({ token: "token", step: "REFERRAL" });
    const get = jest.spyOn(apiClient, "get").mockRejectedValue(new Error("offline"));
    const { app } = await openApp("/account");
    expect(get).toHaveBeenCalledTimes(2);
    expect(app.getPathname()).toBe("/auth/login");
    expect(useAuthStore.getState()).toMatchObject({ token: null, step: null });
  });
});

test.each([
  ["tiksabnk://archive/12", "/archive/12?closeToHome=1"],
  ["/home", "/home"],
  ["tiksabnk://web-view/x?url=https%3A%2F%2Fevil.example&persianName=بانک", "/"],
])("the link %s from outside opens %s", (path, opened) => {
  expect(redirectSystemPath({ path })).toBe(opened);
});

test.each([
  ["tiksabnk://home", ""],
  ["tiksabnk://auth/registration?refcode=TK100001", "/auth/registration?refcode=TK100001"],
])("for an applicant, who would only be led back, the link %s opens '%s'", (path, opened) => {
  useAuthStore.setState({ step: "IDENTITY_VERIFICATION" });
  expect(redirectSystemPath({ path })).toBe(opened);
  useAuthStore.setState({ step: null });
});

test("a link takes away the web page that an iPhone shows over the app, if there is one", () => {
  jest.mocked(dismissBrowser).mockReset().mockRejectedValue(new Error("not open"));
  redirectSystemPath({ path: "tiksabnk://archive/12" });
  expect(dismissBrowser).toHaveBeenCalledTimes(1);
});
