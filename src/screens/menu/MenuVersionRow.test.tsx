import { fireEvent, render, screen } from "@testing-library/react-native";
import { ToastAndroid } from "react-native";
import { getReleaseStoreLetter } from "@/core/app-facts";
import { MenuVersionRow } from "./MenuVersionRow";

jest.mock("@/core/app-facts", () => ({ getVersion: () => "2.3.9", getReleaseStoreLetter: jest.fn() }));
jest.mock("react-native/Libraries/Components/ToastAndroid/ToastAndroid", () => ({
  __esModule: true,
  default: { show: jest.fn(), SHORT: 0 },
}));
jest.useFakeTimers();

test("eight taps in a row show the store's letter, none of them more than three seconds after the last", async () => {
  const shown = jest.mocked(ToastAndroid.show);
  const tap = async (times: number, pause: number) => {
    for (let tapped = 0; tapped < times; tapped++) {
      jest.setSystemTime(Date.now() + pause);
      await fireEvent.press(screen.getByText("2.3.9"));
    }
  };
  await render(<MenuVersionRow />);
  await tap(8, 10);
  expect(shown).not.toHaveBeenCalled();

  jest.mocked(getReleaseStoreLetter).mockReturnValue("M");
  await tap(7, 3000);
  await tap(1, 3001);
  expect(shown).not.toHaveBeenCalled();
  await tap(7, 3000);
  expect(shown).toHaveBeenCalledWith("M", 0);
  await tap(7, 10);
  expect(shown).toHaveBeenCalledTimes(1);
});
