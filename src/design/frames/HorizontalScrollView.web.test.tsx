/*
 * Checks in a DOM that a mouse drag of the strip doesn't also press the tile under it. `dragBy`
 * renders a strip with one tile and plays the pointer events; the tests then click the tile
 * themselves and ask `didDrag`, which the tile has passed out of the context.
 */
import { act, useEffect } from "react";
import { createRoot } from "react-dom/client";
import { Text } from "react-native";
import { HorizontalScrollView, useHorizontalScrollDidDrag } from "./HorizontalScrollView";

let didDrag: (() => boolean) | undefined;
const onPress = jest.fn();

function Tile() {
  const ask = useHorizontalScrollDidDrag();
  useEffect(() => {
    didDrag = ask;
  }, [ask]);
  return <Text onPress={onPress}>کاشی</Text>;
}

/**
 * A plain event with the pointer's fields assigned to it; it bubbles, so listeners on the tile's
 * ancestors get it too.
 */
const pointer = (type: string, pageX: number, pointerType = "mouse") =>
  Object.assign(new Event(type, { bubbles: true }), { pageX, pointerType });

async function dragBy(distance: number, pointerType?: string) {
  document.body.innerHTML = "<div></div>";
  const root = createRoot(document.body.firstElementChild!);
  await act(() =>
    root.render(
      <HorizontalScrollView>
        <Tile />
      </HorizontalScrollView>,
    ),
  );
  const tile = Array.from(document.querySelectorAll<HTMLElement>("div")).find((div) => div.innerHTML === "کاشی")!;
  tile.dispatchEvent(pointer("pointerdown", 100, pointerType));
  // The move and the release go to the window, not to the tile on which the press began.
  window.dispatchEvent(pointer("pointermove", 100 + distance, pointerType));
  window.dispatchEvent(pointer("pointerup", 100 + distance, pointerType));
  return tile;
}

beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true }));
beforeEach(() => onPress.mockClear());

// With the mouse, 6 px still counts as a click and 7 px as a drag, here to the left. A touch of 60
// px isn't taken for a mouse drag, so its click presses.
test.each([
  [6, "mouse", 1],
  [-7, "mouse", 0],
  [60, "touch", 1],
])("the click that ends a move of %d px by %s presses %d tiles", async (distance, pointerType, presses) => {
  const tile = await dragBy(distance, pointerType);
  tile.click();
  expect(onPress).toHaveBeenCalledTimes(presses);
  // Asked twice because a drag is reported once: after -7 px the answers are true, then false.
  expect([didDrag?.(), didDrag?.()]).toEqual([presses === 0, false]);
});

test("a drag that ends without a click swallows none of the user's own", async () => {
  const tile = await dragBy(60);
  // Lets a timer pass, after which the drag has to be forgotten even though no click followed it.
  await new Promise((resolve) => setTimeout(resolve, 1));
  expect(didDrag?.()).toBe(false);
  tile.click();
  expect(onPress).toHaveBeenCalledTimes(1);
});
