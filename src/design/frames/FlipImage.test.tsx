/*
 * Checks which presses turn the card, by faking the clock between finger down and press.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { FlipImage } from "./FlipImage";

async function press(duration: number) {
  const now = jest.spyOn(Date, "now").mockReturnValue(1000);
  const card = screen.getByRole("button");
  await fireEvent(card, "pressIn");
  now.mockReturnValue(1000 + duration);
  await fireEvent.press(card);
  now.mockRestore();
}

test("turns over at a tap and for a screen reader, not at a long press", async () => {
  const onFlip = jest.fn();
  await render(<FlipImage frontUri="front" backUri="back" onFlip={onFlip} />);
  // 300 ms is too long and calls nothing; 100 ms turns to the back; 250 ms, exactly the limit,
  // turns to the front again. The last press has no `pressIn`, like a screen reader's.
  await press(300);
  await press(100);
  await press(250);
  await fireEvent.press(screen.getByRole("button"));
  expect(onFlip.mock.calls).toEqual([[true], [false], [true]]);
});
