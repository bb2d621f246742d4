import { Slot } from "expo-router";
import { act, renderRouter } from "expo-router/testing-library";
import { QueryClientProvider } from "@tanstack/react-query";
import { apiClient } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import type { ProfileStepsEnum } from "@/core/iam/types";
import { useStepRouter } from "@/core/profile-steps";
import { queryClient } from "@/core/query-client";
import { DefaultScreen } from "./DefaultScreen";
import { Index } from "./Index";
import { redirectSystemPath } from "./native-intent";
import { NotFoundScreen } from "./NotFoundScreen";

jest.mock("expo-secure-store", () => jest.requireActual("@/core/testing/secure-store"));

const page = () => null;

let steps: ReturnType<typeof useStepRouter>;
function Root() {
  steps = useStepRouter();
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
      "auth/login": page,
      home: page,
    },
    { initialUrl },
  );
  await app;
  await act(() => jest.advanceTimersByTimeAsync(5000));
  return { app };
}

const setStep = (step: string | null) => useAuthStore.setState({ step: step as ProfileStepsEnum });

afterEach(() => {
  jest.restoreAllMocks();
  queryClient.clear();
});

test.each([
  [null, "/auth/login"],
  ["REFERRAL", "/account/referral"],
  ["FINALIZED", "/home"],
  ["INITIATED", "/auth/login"],
  ["NEXT_YEARS_STEP", "/auth/login"],
  ["constructor", "/auth/login"],
])("with the step %s, the app and every unknown address open %s", async (step, path) => {
  setStep(step);
  expect((await openApp("/")).app.getPathname()).toBe(path);
  expect((await openApp("/no/such/page")).app.getPathname()).toBe(path);
});

test("a server's answer moves the user on, and an unknown step is kept", async () => {
  setStep(null);
  const { app } = await openApp("/");
  await act(async () => steps.replace("REFERRAL"));
  expect(app.getPathname()).toBe("/account/referral");
  await act(async () => steps.replace("NEXT_YEARS_STEP" as ProfileStepsEnum));
  expect(app.getPathname()).toBe("/auth/login");
  expect(useAuthStore.getState().step).toBe("NEXT_YEARS_STEP");
});

describe("the screen that asks where the user stands", () => {
  test("goes to the step that the server names", async () => {
    useAuthStore.setState({ token: "token", step: "REFERRAL" });
    jest.spyOn(apiClient, "get").mockResolvedValue({ status: 200, data: { data: { step: "FINALIZED" } } } as never);
    const { app } = await openApp("/account");
    expect(app.getPathname()).toBe("/home");
    expect(useAuthStore.getState().step).toBe("FINALIZED");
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
