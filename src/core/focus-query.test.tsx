import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { NavigationContext } from "expo-router/react-navigation";
import type { ComponentProps, ReactNode } from "react";
import { useFocusQuery, useInfiniteFocusQuery } from "./focus-query";
import { forgetBalances, HOLDS_BALANCE, LISTS_PAYMENTS, queryClient } from "./query-client";

type Navigation = ComponentProps<typeof NavigationContext>["value"];

/** A screen that another one covers until `setFocused(true)`. */
function coveredScreen() {
  let focused = false;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => focused,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as Navigation;
  const setFocused = (value: boolean) => {
    focused = value;
    listeners.forEach((listener) => listener());
  };
  return { navigation, setFocused };
}

const load = jest.fn(async () => "data");

const around = (navigation: Navigation) => ({
  wrapper: ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>
      <NavigationContext value={navigation}>{children}</NavigationContext>
    </QueryClientProvider>
  ),
});

const renderIn = (navigation: Navigation, queryKey: string[], options = {}) =>
  renderHook(() => useFocusQuery({ queryKey, queryFn: load, ...options }), around(navigation));

beforeEach(() => jest.clearAllMocks());

test("a covered screen asks nothing and sees nothing until it is in front", async () => {
  const { navigation, setFocused } = coveredScreen();
  const { result, unmount } = await renderIn(navigation, ["COVERED"]);
  await act(async () => void queryClient.setQueryData(["COVERED"], "news"));
  expect(load).not.toHaveBeenCalled();
  expect(result.current.data).toBeUndefined();

  queryClient.clear();
  await act(async () => setFocused(true));
  await waitFor(() => expect(result.current.data).toBe("data"));
  expect(load).toHaveBeenCalledTimes(1);
  await unmount();
});

test.each([
  ["stands with its answer and asks anew", {}, "old"],
  ["has forgotten what is never to be old", { gcTime: 0 }, undefined],
  ["shows no balance from before money moved", { meta: HOLDS_BALANCE }, undefined],
])("a screen that is in front again %s", async (name, options, shown) => {
  const { navigation, setFocused } = coveredScreen();
  setFocused(true);
  load.mockResolvedValueOnce("old");
  const { result, unmount } = await renderIn(navigation, [name], options);
  await waitFor(() => expect(result.current.data).toBe("old"));

  await act(async () => setFocused(false));
  forgetBalances();
  // Longer than an answer lasts that no screen has.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  let answer = (_: string) => {};
  load.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await act(async () => setFocused(true));
  expect(result.current).toMatchObject({ data: shown, isFetching: true });
  await act(async () => answer("new"));
  await waitFor(() => expect(result.current.data).toBe("new"));
  await unmount();
});

test("outside every screen a query is in front", async () => {
  const { result, unmount } = await renderIn(undefined, ["OUTSIDE"]);
  await waitFor(() => expect(result.current.data).toBe("data"));
  await unmount();
});

test("a long statement is loaded anew when money has moved, not for everybody who looks into it again", async () => {
  const queryKey = ["STATEMENT"];
  const pages = ["newest", "older", "oldest"];
  queryClient.setQueryData(queryKey, { pages, pageParams: [0, 1, 2] }, { updatedAt: Date.now() - 5000 });
  const { result, unmount } = await renderHook(
    () =>
      useInfiniteFocusQuery({
        queryKey,
        queryFn: load,
        meta: LISTS_PAYMENTS,
        initialPageParam: 0,
        getNextPageParam: () => undefined,
      }),
    around(undefined),
  );
  expect(result.current).toMatchObject({ data: { pages }, isFetching: false });
  await act(async () => forgetBalances());
  await waitFor(() => expect(result.current.data?.pages).toEqual(["data"]));
  await unmount();
  queryClient.clear();
});
