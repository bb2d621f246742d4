/*
 * Presses the setting rows, idle and loading, and counts how often their callbacks run.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { SecondaryLink, SecondarySwitch } from "./SettingRows";

test("one press anywhere on a switch row counts once, and none while it loads", async () => {
  const flip = jest.fn();
  const row = { label: "پرداخت امن", checked: true, onCheckedChange: flip };
  await render(<SecondarySwitch {...row} />);
  // The `Switch` drawn inside the row must not count as a second one, or a screen reader would
  // meet the same setting twice.
  expect(screen.getAllByRole("switch")).toHaveLength(1);
  await fireEvent.press(screen.getByRole("switch", { name: "پرداخت امن" }));
  expect(flip).toHaveBeenCalledTimes(1);
  expect(screen.getByRole("switch")).toBeChecked();

  await screen.rerender(<SecondarySwitch {...row} isLoading />);
  await fireEvent.press(screen.getByText("پرداخت امن"));
  // Still the one call from before the rerender: a loading row is disabled, so the second press
  // adds none.
  expect(flip).toHaveBeenCalledTimes(1);
  expect(screen.getByRole("switch", { busy: true })).toBeOnTheScreen();
});

test("a link row opens its choice, but not while it loads", async () => {
  const open = jest.fn();
  await render(<SecondaryLink label="لحن" value="رسمی" onPress={open} />);
  await fireEvent.press(screen.getByText("رسمی"));
  await screen.rerender(<SecondaryLink label="لحن" value="رسمی" onPress={open} isLoading />);
  await fireEvent.press(screen.getByText("رسمی"));
  expect(open).toHaveBeenCalledTimes(1);
});
