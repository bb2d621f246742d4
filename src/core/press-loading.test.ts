/*
 * Checks that useAsyncPress blocks and shows loading only for a promise that itself bears the mark
 * of withPressLoading, and that it lets presses through again however that promise ends.
 */
import { act, renderHook } from "@testing-library/react-native";
import { isPressLoadingPromise, useAsyncPress, withPressLoading } from "./press-loading";

test.each(["fulfilled", "rejected"])("a marked promise holds off presses until it is %s", async (end) => {
  // The executor runs as soon as action is called, so settle belongs to the latest press that got
  // through.
  let settle = () => {};
  const action = jest.fn(() =>
    withPressLoading(new Promise<void>((resolve, reject) => (settle = end === "fulfilled" ? resolve : reject))),
  );
  const { result } = await renderHook(() => useAsyncPress(action));
  const pressTwice = async () => {
    // Both calls use the handler of the same render, before isLoading can change it, so only the
    // busy ref stops the second.
    void result.current.handlePress();
    void result.current.handlePress();
  };
  await act(pressTwice);
  expect(action).toHaveBeenCalledTimes(1);
  expect(result.current.isLoading).toBe(true);

  await act(async () => settle());
  expect(result.current.isLoading).toBe(false);
  await act(pressTwice);
  expect(action).toHaveBeenCalledTimes(2);
});

test("an unmarked promise neither loads nor blocks", async () => {
  // The then call returns a new promise, which lacks the mark.
  const action = jest.fn(() => withPressLoading(Promise.resolve()).then(() => {}));
  const { result } = await renderHook(() => useAsyncPress(action));
  await act(async () => {
    void result.current.handlePress();
    void result.current.handlePress();
  });
  expect(action).toHaveBeenCalledTimes(2);
  expect(result.current.isLoading).toBe(false);
});

test("only the marked promise itself counts", () => {
  const promise = Promise.resolve();
  expect(withPressLoading(promise)).toBe(promise);
  expect(isPressLoadingPromise(promise)).toBe(true);
  expect(isPressLoadingPromise(promise.finally(() => {}))).toBe(false);
  expect(isPressLoadingPromise(null)).toBe(false);
});
