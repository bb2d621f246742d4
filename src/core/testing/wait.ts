import { act } from "@testing-library/react-native";

/**
 * Lets seconds pass on the fake clock, timer by timer: in one go, the clock trips over an interval that the timer
 * before it has ended.
 */
export async function wait(seconds = 1) {
  let isOver = false;
  setTimeout(() => (isOver = true), seconds * 1000);
  while (!isOver) await act(() => jest.advanceTimersToNextTimerAsync());
}
