import { act, renderHook } from "@testing-library/react-native";
import { AxiosError } from "axios";
import { NavigationContext } from "expo-router/react-navigation";
import { type ContextType, createElement, type ReactNode } from "react";
import { usePress } from "./press";

test("two quick taps make one call, which shows; after it, failed or not, the next tap counts", async () => {
  const { result } = await renderHook(usePress);
  let refuse = () => {};
  const pay = jest.fn(() => new Promise((_, reject) => (refuse = () => reject(new AxiosError("refused")))));
  const { onePress } = result.current;

  const tapTwice = async () => {
    void onePress(pay);
    void onePress(pay);
  };
  await act(tapTwice);
  expect(pay).toHaveBeenCalledTimes(1);
  expect(result.current.isRunning).toBe(true);

  await act(async () => refuse());
  expect(result.current.isRunning).toBe(false);
  await act(tapTwice);
  expect(pay).toHaveBeenCalledTimes(2);
});

test("a tap on a screen that the next one already covers does nothing, and nothing opens from there", async () => {
  const covered = { isFocused: () => false } as ContextType<typeof NavigationContext>;
  const { result } = await renderHook(usePress, {
    wrapper: ({ children }: { children: ReactNode }) => createElement(NavigationContext, { value: covered }, children),
  });
  const pay = jest.fn();
  await result.current.onePress(pay);
  await result.current.nextStep(pay);
  expect(pay).not.toHaveBeenCalled();
});

test("a fault of the app itself is not hidden", async () => {
  const { result } = await renderHook(usePress);
  const press = () => result.current.onePress(() => Promise.reject(new TypeError("undefined is not a function")));
  await act(() => expect(press()).rejects.toThrow(TypeError));
});
