import { act, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import { State, type PanGesture } from "react-native-gesture-handler";
import { fireGestureHandler, getByGestureTestId } from "react-native-gesture-handler/jest-utils";
import type { SignatureInkRef } from "./ink";
import { SignatureInk } from "./SignatureInk";

const mockCapture = jest.fn(async (_view: { current: unknown }, _options: object) => "iVBO\nRw0K\n");
jest.mock("react-native-view-shot", () => ({ captureRef: (...args: [never, never]) => mockCapture(...args) }));

/** All of it before the next drawing of the screen, as a quick finger does. */
const stroke = (...points: [x: number, y: number][]) =>
  act(async () =>
    fireGestureHandler<PanGesture>(getByGestureTestId("pen") as PanGesture, [
      { state: State.BEGAN, x: points[0]?.[0], y: points[0]?.[1] },
      { state: State.ACTIVE, x: points[0]?.[0], y: points[0]?.[1] },
      ...points.slice(1).map(([x, y]) => ({ x, y })),
      { state: State.END },
    ]),
  );

test("strokes and dots become a picture of just their size, until the paper is cleared", async () => {
  const ink = createRef<SignatureInkRef>();
  const onStrokesChange = jest.fn();
  await render(<SignatureInk ref={ink} onStrokesChange={onStrokesChange} />);
  expect(ink.current?.isEmpty()).toBe(true);
  expect(screen.getByRole("img", { name: "امضا" })).toBeOnTheScreen();

  await stroke([100, 50], [140, 90], [180, 50]);
  await stroke([200, 20]);
  expect(ink.current?.isEmpty()).toBe(false);
  expect(await ink.current?.toBase64()).toBe("iVBORw0K");
  expect(mockCapture.mock.calls[0]?.[0].current).toMatchObject({
    props: { style: expect.arrayContaining([{ left: 92, top: 12, width: 116, height: 86 }]) },
  });

  await act(async () => ink.current?.clear());
  expect(ink.current?.isEmpty()).toBe(true);
  expect(onStrokesChange.mock.calls).toEqual([[{ isEmpty: true }], [{ isEmpty: false }], [{ isEmpty: true }]]);
});
