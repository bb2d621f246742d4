import { act, render, screen } from "@testing-library/react-native";
import { AppState } from "react-native";
import { useDeadline, useOfferEnd } from "@/core/countdown";
import { toastService } from "@/core/toast";
import { nextToast, type ShownToast, Toast } from "./Toast";

jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);

type Raised = [title: string, variant?: "error" | "info", duration?: number];

test.each<[string, Raised[], number]>([
  ["one error", [["الف", "error"]], 5000],
  [
    "an error that comes again",
    [
      ["الف", "error"],
      ["الف", "error"],
      ["الف", "error"],
    ],
    7000,
  ],
  [
    "another error",
    [
      ["الف", "error"],
      ["الف", "error"],
      ["ب", "error"],
    ],
    5000,
  ],
  [
    "the same error after a notice",
    [
      ["الف", "error"],
      ["ب", "info"],
      ["الف", "error"],
    ],
    5000,
  ],
  [
    "a notice that comes again",
    [
      ["الف", "info"],
      ["الف", "info"],
    ],
    5000,
  ],
  [
    "a long error that comes again",
    [
      ["الف", "error", 10_000],
      ["الف", "error", 10_000],
    ],
    11_000,
  ],
  ["an error without end", Array.from({ length: 60 }, (): Raised => ["الف", "error"]), 50_000],
])("%s", (_name, raised, duration) => {
  const last = raised.reduce<ShownToast | null>(
    (showing, [title, variant, time]) => nextToast(showing, title, { variant, duration: time }),
    null,
  );
  expect(last?.duration).toBe(duration);
});

test("what has gone well after all takes away its own toast only", async () => {
  jest.useFakeTimers();
  await render(<Toast />);
  await act(() => toastService.show("خطا", { variant: "error", about: "wallets" }));
  await act(() => toastService.hideAbout("cards"));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText("خطا")).toBeTruthy();
  await act(() => toastService.hideAbout("wallets"));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText("خطا")).toBeNull();
  jest.useRealTimers();
});

test("that an offer has ended stands until the next offer does, whatever else ends at a certain time", async () => {
  jest.useFakeTimers();
  function Page({ offer = 0, other = 0 }) {
    useOfferEnd(offer, () => {});
    useDeadline(other, () => {});
    return <Toast />;
  }
  const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));
  await render(<Page offer={Date.now() + 1000} />);
  await pass();
  await screen.rerender(<Page other={Date.now() + 60_000} />);
  await pass();
  expect(screen.queryByLabelText("بستن پیام")).toBeTruthy();
  await screen.rerender(<Page offer={Date.now() + 60_000} />);
  await pass();
  expect(screen.queryByLabelText("بستن پیام")).toBeNull();
  jest.useRealTimers();
});

test("a toast's time begins when the customer comes back to the app", async () => {
  jest.useFakeTimers();
  const listen = jest.mocked(AppState.addEventListener);
  const become = (state: typeof AppState.currentState) =>
    act(() => {
      AppState.currentState = state;
      listen.mock.lastCall?.[1](state);
    });
  await render(<Toast />);
  await act(() => toastService.error("خطا"));
  await become("background");
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  await become("active");
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(screen.getByText("خطا")).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText("خطا")).toBeNull();
  jest.useRealTimers();
});

test("a toast outlives the app's being built anew, one that has been sent away doesn't", async () => {
  const rebuild = async () => {
    await screen.unmount();
    await render(<Toast />);
  };
  await render(<Toast />);
  await act(() => toastService.success("یک"));
  await rebuild();
  expect(screen.getByText("یک")).toBeTruthy();
  await act(() => toastService.hide());
  await rebuild();
  expect(screen.queryByText("یک")).toBeNull();
});
