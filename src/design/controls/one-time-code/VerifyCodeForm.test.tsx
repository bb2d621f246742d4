import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AxiosError, AxiosHeaders, type AxiosResponse } from "axios";
import { StrictMode } from "react";
import { Pressable, Text } from "react-native";
import { listenForSms } from "./sms";
import { VerifyCodeForm, type VerifyCodeFormProps } from "./VerifyCodeForm";

jest.mock("./sms", () => ({ listenForSms: jest.fn(() => () => {}) }));

const onSubmit = jest.fn<Promise<unknown>, [{ code: string }]>();
const onPressSendAgain = jest.fn<Promise<unknown>, []>();

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask"] });
  jest.resetAllMocks();
  onSubmit.mockResolvedValue(undefined);
  jest.mocked(listenForSms).mockReturnValue(() => {});
});
afterEach(() => jest.useRealTimers());

const show = (props: Partial<VerifyCodeFormProps> = {}) =>
  render(
    <StrictMode>
      <VerifyCodeForm
        onSubmit={onSubmit}
        onPressSendAgain={onPressSendAgain}
        footerComponent={(submit) => (
          <Pressable role="button" onPress={submit}>
            <Text>ادامه</Text>
          </Pressable>
        )}
        {...props}
      />
    </StrictMode>,
  );

const box = () => screen.getByLabelText("کد");
const submit = () => fireEvent.press(screen.getByRole("button", { name: "ادامه" }));
const receive = (message: string) => act(async () => jest.mocked(listenForSms).mock.lastCall?.[0](message));
const refusal = (body: object) => {
  const config = { headers: new AxiosHeaders() };
  return new AxiosError("", "", config, {}, { status: 400, data: body, config } as AxiosResponse);
};

test("the last digit sends the code, and nothing sends it again while it is on its way", async () => {
  let finish = () => {};
  onSubmit.mockReturnValue(new Promise<void>((resolve) => (finish = resolve)));
  await show();
  await fireEvent.changeText(box(), "۱۲۳45");
  expect(onSubmit).not.toHaveBeenCalled();
  await fireEvent.changeText(box(), "۱۲۳4567");
  await submit();
  await fireEvent(box(), "submitEditing");
  expect(onSubmit.mock.calls).toEqual([[{ code: "123456" }]]);

  await act(async () => finish());
  await submit();
  expect(onSubmit).toHaveBeenCalledTimes(2);
});

test("a given code goes out once, also where effects run twice", async () => {
  await show({ defaultValue: "۱۲۳۴۵۶" });
  expect(onSubmit.mock.calls).toEqual([[{ code: "123456" }]]);
});

test.each<[string, unknown, string | null]>([
  ["the server's words", refusal({ detail: "کد نادرست است." }), "کد نادرست است."],
  ["the common words", refusal({}), "خطایی رخ داده است"],
  ["nothing", new Error("closed"), null],
])("a refused code shows %s, and can be corrected", async (_name, error, message) => {
  onSubmit.mockRejectedValueOnce(error);
  await show();
  await fireEvent.changeText(box(), "111111");
  expect(box()).toHaveDisplayValue("111111");
  if (message) expect(screen.getByText(message)).toBeOnTheScreen();

  await fireEvent.changeText(box(), "11111");
  if (message) expect(screen.queryByText(message)).toBeNull();
  await fireEvent.changeText(box(), "111112");
  expect(onSubmit).toHaveBeenLastCalledWith({ code: "111112" });
});

test("behind a refused code another begins, typed or pasted, but not while the first is on its way", async () => {
  let refuse = () => {};
  onSubmit.mockReturnValueOnce(new Promise((_, reject) => (refuse = () => reject(refusal({})))));
  await show();
  await fireEvent.changeText(box(), "111112");
  await fireEvent.changeText(box(), "1111129");
  await fireEvent.changeText(box(), "111112987654");
  expect(box()).toHaveDisplayValue("111112");

  await act(async () => refuse());
  await fireEvent.changeText(box(), "111112۹");
  expect(box()).toHaveDisplayValue("9");
  onSubmit.mockRejectedValueOnce(refusal({}));
  await fireEvent.changeText(box(), "987654");
  await fireEvent.changeText(box(), "987654123456");
  expect(onSubmit.mock.calls.map(([{ code }]) => code)).toEqual(["111112", "987654", "123456"]);
});

test.each([
  ["behind the first digits", "12345678", { codeLength: 6 }],
  ["in their place", "345678", { codeLength: 6 }],
  ["behind the first digits", "1234567", { codeLength: 5 }],
])("a whole code that the keyboard writes %s goes out once", async (_name, text, props) => {
  await show(props);
  await fireEvent.changeText(box(), "12");
  await fireEvent.changeText(box(), text);
  expect(onSubmit.mock.calls).toEqual([[{ code: text.slice(-props.codeLength) }]]);
});

test.each<[Partial<VerifyCodeFormProps>, string, string]>([
  [{}, "", "وارد کردن کد اجباری است."],
  [{}, "123", "کد باید 6 کاراکتر باشد."],
  [{ minCodeLength: 4, maxCodeLength: 16 }, "123", "کد باید بین 4 تا 16 کاراکتر باشد."],
])("%p refuses the code %p", async (props, code, message) => {
  await show(props);
  if (code) await fireEvent.changeText(box(), code);
  await submit();
  expect(screen.getByText(message)).toBeOnTheScreen();
  expect(onSubmit).not.toHaveBeenCalled();
});

test.each<Partial<VerifyCodeFormProps>>([{ codeLength: 5 }, { minCodeLength: 4, maxCodeLength: 16 }])(
  "with %p a message fills in its code, not another number in it, and sends it",
  async (props) => {
    await show(props);
    await receive("مبلغ 500000 ریال کد شما 12345");
    expect(onSubmit).not.toHaveBeenCalled();
    await receive("انتقال 500000 ریال، کد تایید: ۱۲۳۴۵");
    expect(onSubmit.mock.calls).toEqual([[{ code: "12345" }]]);
    expect(box()).toHaveDisplayValue("12345");
  },
);

test.each<[string, Partial<VerifyCodeFormProps>, string, string]>([
  ["an amount before the code", {}, "مبلغ 1,500,000 ریال کد: ۳۴۵۶۷۸", "345678"],
  ["no colon", {}, "برداشت 250000 ریال\nرمز پویا ۳۴۵۶۷۸\nاعتبار تا 12:30:05", "345678"],
  ["the code at first", {}, "345678 is your code", "345678"],
  ["an amount alone", {}, "مبلغ 1,500,000 ریال", ""],
  ["a code in groups", {}, " 345 - 678 ", "345678"],
  ["a plain field", { minCodeLength: 4, maxCodeLength: 16 }, "مبلغ 1,500,000 ریال کد: 34567", "34567"],
])("of a pasted message with %s only the code is taken", async (_name, props, message, code) => {
  await show(props);
  await fireEvent.changeText(box(), message);
  expect(box()).toHaveDisplayValue(code);
});

test("after a lost answer another code can be asked for at once, after a refusal not", async () => {
  await show();
  onSubmit.mockRejectedValueOnce(refusal({}));
  await fireEvent.changeText(box(), "111111");
  expect(screen.getByText("02:00")).toBeOnTheScreen();
  onSubmit.mockRejectedValueOnce(new AxiosError("Network Error"));
  await fireEvent.changeText(box(), "111112");
  await fireEvent.press(screen.getByRole("button", { name: "ارسال مجدد کد" }));
  expect(onPressSendAgain).toHaveBeenCalledTimes(1);
  expect(screen.getByText("02:00")).toBeOnTheScreen();
});

test("another code can be asked for after two minutes, and again only after a success", async () => {
  await show();
  const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
  expect(screen.getByText("02:00")).toBeOnTheScreen();
  await wait(119_000);
  expect(screen.getByText("00:01")).toBeOnTheScreen();
  await wait(60_000);

  const resend = () => fireEvent.press(screen.getByRole("button", { name: "ارسال مجدد کد" }));
  onPressSendAgain.mockRejectedValueOnce(refusal({}));
  await resend();
  onPressSendAgain.mockResolvedValueOnce(undefined);
  await resend();
  expect(onPressSendAgain).toHaveBeenCalledTimes(2);
  expect(screen.getByText("02:00")).toBeOnTheScreen();
});
