import { renderHook } from "@testing-library/react-native";
import { AxiosError } from "axios";
import { NavigationContext } from "expo-router/react-navigation";
import { type ContextType, createElement, type ReactNode } from "react";
import { useOnePress } from "./one-press";

test("two quick taps make one call; after it, failed or not, the next tap counts", async () => {
  const { result } = await renderHook(useOnePress);
  const onePress = result.current;
  const pay = jest.fn(async () => {
    throw new AxiosError("refused");
  });

  await Promise.all([onePress(pay), onePress(pay)]);
  expect(pay).toHaveBeenCalledTimes(1);
  await onePress(pay);
  expect(pay).toHaveBeenCalledTimes(2);
});

test("a tap on a screen that the next one already covers does nothing", async () => {
  const covered = { isFocused: () => false } as ContextType<typeof NavigationContext>;
  const { result } = await renderHook(useOnePress, {
    wrapper: ({ children }: { children: ReactNode }) => createElement(NavigationContext, { value: covered }, children),
  });
  const pay = jest.fn();
  await result.current(pay);
  expect(pay).not.toHaveBeenCalled();
});

test("a fault of the app itself is not hidden", async () => {
  const { result } = await renderHook(useOnePress);
  await expect(result.current(() => Promise.reject(new TypeError("undefined is not a function")))).rejects.toThrow(
    TypeError,
  );
});
