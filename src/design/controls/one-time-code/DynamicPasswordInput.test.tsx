import { act, fireEvent, screen } from "@testing-library/react-native";
import { AxiosError } from "axios";
import { renderInForm } from "@/design/controls/test-form";
import { DynamicPasswordInput } from "./DynamicPasswordInput";
import { listenForSms } from "./sms";

jest.mock("./sms", () => ({ listenForSms: jest.fn(() => () => {}) }));

test("a password can be asked for at once, and again two minutes after one was sent", async () => {
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask"] });
  const request = jest.fn().mockRejectedValueOnce(new AxiosError("refused")).mockResolvedValue(undefined);
  await renderInForm({}, <DynamicPasswordInput name="password" label="رمز" onSubmit={request} />);
  const ask = () => fireEvent.press(screen.getByRole("button", { name: "رمز پویا" }));
  await ask();
  await ask();
  expect(screen.getByRole("button", { name: "02:00" })).toBeDisabled();

  await act(async () => jest.mocked(listenForSms).mock.lastCall?.[0]("رمز پویا: 12345678"));
  expect(screen.getByLabelText("رمز")).toHaveDisplayValue("12345678");

  await act(async () => jest.advanceTimersByTime(120_000));
  await ask();
  expect(request).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
