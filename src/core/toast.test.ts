/*
 * Checks that toasts wait for their first host and that a second host gives them back on leaving.
 * The service keeps its host between tests, so the second test starts with the first one's still
 * set and replaces it.
 */
import { toastService } from "./toast";

test("toasts raised before there is a host reach it in their order, later ones at once", () => {
  toastService.error("یک");
  toastService.info("دو", undefined, { duration: 10_000, viewportName: "top" });
  const host = jest.fn();
  toastService.setShowToast(host);
  toastService.show("سه");
  // `toEqual` passes over the `message: undefined` that `error` and `info` send along.
  expect(host.mock.calls).toEqual([
    ["یک", { variant: "error" }],
    ["دو", { variant: "info", duration: 10_000, viewportName: "top" }],
    ["سه", undefined],
  ]);
});

test("what lies above the app takes the toasts over for as long as it is there", () => {
  const [root, above] = [jest.fn(), jest.fn()];
  toastService.setShowToast(root);
  const leave = toastService.setShowToast(above);
  toastService.show("یک");
  leave();
  toastService.show("دو");
  expect([above.mock.calls, root.mock.calls]).toEqual([[["یک", undefined]], [["دو", undefined]]]);
});
