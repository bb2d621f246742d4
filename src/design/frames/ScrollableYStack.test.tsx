/*
 * Lays out a `ScrollableYStack` with a faked focused field and checks whether, and how far, the
 * page scrolls to show it.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView, Text, TextInput } from "react-native";
import { ScrollableYStack } from "./ScrollableYStack";

const FIELD_HEIGHT = 50;

// The visible height is 300, so the first field needs 500 + 50 + 16 - 300 = 266. The second gives
// -34, no more than the 0 scrolled so far, so `scrollTo` is never called.
test.each([
  ["below the keyboard that opens comes into sight", 500, [{ y: 266 }]],
  ["in sight stays where it is", 200, undefined],
])("a field %s", async (_case, top, position) => {
  const page = ScrollView.prototype as unknown as { getInnerViewRef: () => object; scrollTo: () => void };
  jest.spyOn(page, "getInnerViewRef").mockReturnValue({});
  const scrollTo = jest.spyOn(page, "scrollTo").mockClear();
  jest.spyOn(TextInput.State, "currentlyFocusedInput").mockReturnValue({
    measureLayout: (_page: object, done: (...box: number[]) => void) => done(0, top, 300, FIELD_HEIGHT),
  } as never);

  await render(
    <ScrollableYStack>
      <Text>form</Text>
    </ScrollableYStack>,
  );
  await fireEvent(screen.getByText("form"), "layout", { nativeEvent: { layout: { height: 300 } } });
  expect(scrollTo.mock.calls[0]).toEqual(position);
});
