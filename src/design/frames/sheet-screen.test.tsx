/*
 * Drives the sheet's state hook without drawing a sheet: a fake fills the ref, and tests report
 * positions as the sheet would. Time moves by fake timers, which decides whether a report falls
 * within the focus guard. Stored positions outlive a mount, so a second mount can pick up what the
 * first one left.
 */
import { act, renderHook } from "@testing-library/react-native";
import type React from "react";
import type { EffectCallback } from "react";
import { SafeAreaFrameContext, SafeAreaInsetsContext } from "react-native-safe-area-context";
import { getHomeBottomSheetScrollY, keepHomeBottomSheetScrollY } from "@/core/home-scroll";
import { useSheet, useSnapPoints } from "./sheet-screen";

jest.mock("expo-router", () => ({
  useIsFocused: () => true,
  // Mounting counts as focus here, and unmounting runs the cleanup that stores the position.
  useFocusEffect: (effect: EffectCallback) => jest.requireActual<typeof React>("react").useEffect(effect, [effect]),
}));

beforeEach(() => jest.useFakeTimers());

/** Mounts a balance screen and lets its sheet settle. */
async function openScreen(options: Parameters<typeof useSheet>[0], height = 852) {
  const screen = await renderHook(() => useSheet(options), {
    wrapper: ({ children }) => (
      <SafeAreaFrameContext value={{ x: 0, y: 0, width: 393, height }}>
        <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>{children}</SafeAreaInsetsContext>
      </SafeAreaFrameContext>
    ),
  });
  const snapToIndex = jest.fn();
  // Needed before the timers advance: the restoring snap waits two frames, then calls whatever the
  // ref holds.
  Object.assign(screen.result.current.bottomSheetRef, { current: { snapToIndex } });
  await act(async () => jest.advanceTimersByTime(100));
  return {
    snapToIndex,
    state: () => screen.result.current,
    report: (index: number) => act(async () => screen.result.current.handleSheetChanges(index)),
    leave: () => screen.unmount(),
  };
}

test("a home sheet stays where the user left it, whatever it reports while it settles", async () => {
  const home = { defaultSheetIndex: 1, persistKey: "home" };
  const first = await openScreen(home);
  expect(first.state().sheetIndex).toBe(1);
  await first.report(0);
  expect(first.state().sheetIndex).toBe(1);

  // With the 100 ms since mounting this passes the 700 ms guard, so the next report counts as a
  // drag.
  await act(async () => jest.advanceTimersByTime(700));
  await first.report(2);
  // Leaving stores the rounded live position, which would otherwise still be 1 and replace the
  // reported 2.
  first.state().animatedIndex.set(2);
  keepHomeBottomSheetScrollY(300);
  await first.leave();

  const second = await openScreen(home);
  expect(second.state().sheetIndex).toBe(2);
  expect(second.snapToIndex).toHaveBeenLastCalledWith(2, { duration: 0 });
  expect(getHomeBottomSheetScrollY()).toBe(300);
  await act(async () => second.state().snapToIndex(0));
  expect(second.state().sheetIndex).toBe(0);
  expect(getHomeBottomSheetScrollY()).toBe(0);
});

test("a sheet that closes by itself is put back", async () => {
  const { report, snapToIndex, state } = await openScreen({ defaultSheetIndex: 0, maxSheetIndex: 1 });
  // Clamped to 1, the place to which the report of -1 then returns.
  await report(5);
  expect(state().sheetIndex).toBe(1);
  await report(-1);
  await act(async () => jest.advanceTimersByTime(100));
  expect(state().sheetIndex).toBe(1);
  expect(snapToIndex).toHaveBeenLastCalledWith(1, { duration: 0 });
});

test.each([
  [852, 0],
  [496, 1],
])("in a window of %d points the account's actions are in sight at index %d", async (height, index) => {
  // 852 leaves 740 after header and tabs, and 740 - 408 = 332 is roomy; 496 leaves 384, too little
  // for low, so index 0 becomes 1.
  const { state } = await openScreen({ defaultSheetIndex: 0, hasTabBar: true }, height);
  expect(state().sheetIndex).toBe(index);
});

test.each([
  [800, true, [392, 680]],
  [800, undefined, [448, 736]],
  [384, true, [48, 264, "100%"]],
])("of %d points with tabs %s the sheet takes %j", (height, hasTabs, snapPoints) => {
  expect(useSnapPoints(height, hasTabs).snapPoints).toEqual(snapPoints);
});
