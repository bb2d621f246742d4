/*
 * Checks at which moments the hook reads the clipboard. App state changes are replayed to the
 * listeners that the hook registered, and the calls of a mocked getStringAsync are counted.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { getStringAsync } from "expo-clipboard";
import { renderRouter } from "expo-router/testing-library";
import { AppState, type AppStateStatus } from "react-native";
import { queryClient } from "@/core/query-client";
import { wait } from "@/core/testing/wait";
import { useCopiedDestination } from "./useCopiedDestination";

jest.mock("expo-clipboard", () => ({ getStringAsync: jest.fn(async () => "") }));
// The hook's effect stops early without a pattern, so the mock has to return something truthy. It
// holds no named groups, so a check ends after the read and no lookup follows.
jest.mock("@/screens/smart-transfer/useRecipientIdentifierLookup", () => ({ usePaymentIdentifierPattern: () => ({}) }));

function Page() {
  useCopiedDestination({ onConfirm: () => {}, currentIdentifier: "", isBusy: false, sheetRef: { current: null } });
  return null;
}

test("the clipboard is read when the page opens and after a return from another app, not after a system's question", async () => {
  const listen = jest.mocked(AppState.addEventListener);
  await renderRouter({
    index: () => (
      <QueryClientProvider client={queryClient}>
        <Page />
      </QueryClientProvider>
    ),
  });
  await wait();
  // Returns the number of reads since the page opened, not just those that these states caused.
  const become = async (...states: AppStateStatus[]) => {
    const listeners = listen.mock.calls.filter(([event]) => event === "change").map(([, listener]) => listener);
    states.forEach((state) => listeners.forEach((listener) => listener(state)));
    await wait();
    return jest.mocked(getStringAsync).mock.calls.length;
  };
  expect(await become("inactive", "active")).toBe(1);
  // The hook remembers "background" as the way the app was left, and the "inactive" on the way
  // back doesn't overwrite it, so the count goes from 1 to 2.
  expect(await become("inactive", "background", "inactive", "active")).toBe(2);
  expect(await become("inactive", "active")).toBe(2);
});
