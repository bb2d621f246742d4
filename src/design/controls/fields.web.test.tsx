import { act, type ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { FormProvider } from "react-hook-form";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { ChipButton } from "@/design/frames/ChipButton";
import { ChipTabs } from "@/design/frames/ChipTabs";
import { TypeItem } from "@/design/frames/TypeItem";
import { Autocomplete, FormAutocomplete } from "./Autocomplete";
import { WheelDatePicker } from "./date-picker/WheelDatePicker";
import { useAppForm } from "./form";
import { FormInput } from "./FormInput";
import { readCode } from "./one-time-code/code";

jest.mock("react-native-worklets", () => require("react-native-worklets/lib/module/mock"));
jest.mock("react-native-reanimated", () => {
  Object.assign(globalThis, { matchMedia: () => ({ matches: false }) });
  return require("react-native-reanimated/mock");
});
jest.mock("@/design/frames/CommonBottomSheet");
jest.mock("@/design/frames/sheet-scroll", () => ({}));

beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true }));

const problem = { type: "required", message: "این گزینه را انتخاب کنید." };

function Form({ children }: { children: ReactNode }) {
  const form = useAppForm<Record<string, string>>({
    defaultValues: { amount: "1234" },
    resolver: () => ({ values: {}, errors: { day: problem, cityLabel: problem } }),
  });
  return (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <FormProvider {...form}>
        <form onSubmit={form.handleSubmit(() => {})}>{children}</form>
      </FormProvider>
    </SafeAreaInsetsContext>
  );
}

async function show(children: ReactNode) {
  document.body.innerHTML = "<div></div>";
  await act(async () => createRoot(document.body.firstElementChild!).render(<Form>{children}</Form>));
}

const find = <Found extends Element = Element>(selector: string) => document.querySelector<Found>(selector)!;

const write = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")!.set!;

test.each([
  ["a digit", "1,239|4", "insertText", "12,39|4"],
  ["a Persian digit", "1,234۵|", "insertText", "12,345|"],
  ["backspace at a separator", "1|234", "deleteContentBackward", "1|,234"],
  ["delete at a separator", "1|234", "deleteContentForward", "1,|234"],
])("%s leaves the caret where the next key works on", async (_name, typed, inputType, expected) => {
  await show(<FormInput name="amount" numberSeparator="," onlyNumbers />);
  const box = find<HTMLInputElement>("input");
  await act(async () => {
    write.call(box, typed.replace("|", ""));
    box.setSelectionRange(typed.indexOf("|"), typed.indexOf("|"));
    box.dispatchEvent(new InputEvent("input", { inputType, bubbles: true }));
  });
  const caret = box.selectionStart!;
  expect(`${box.value.slice(0, caret)}|${box.value.slice(caret)}`).toBe(expected);
});

test("a word that the keyboard puts in the place of the typed one stays, also when the browser tells it late", async () => {
  await show(<FormInput name="amount" />);
  const box = find<HTMLInputElement>("input");
  const change = (text: string, event: Event) =>
    act(async () => {
      write.call(box, text);
      box.dispatchEvent(event);
    });
  await change("خان", new InputEvent("input", { isComposing: true, bubbles: true }));
  await change("خانه ۱۲", new CompositionEvent("compositionend", { bubbles: true }));
  await act(async () => void box.dispatchEvent(new InputEvent("input", { bubbles: true })));
  expect(box.value).toBe("خانه 12");
});

test("a pasted code takes the place of the digits typed before it", async () => {
  await show(<FormInput name="amount" onlyNumbers normalizeText={readCode} />);
  const box = find<HTMLInputElement>("input");
  await act(async () => {
    write.call(box, "1234۵۶۷۸۹۰");
    box.dispatchEvent(new InputEvent("input", { inputType: "insertFromPaste", data: "۵۶۷۸۹۰", bubbles: true }));
  });
  expect(box.value).toBe("567890");
});

test.each([
  ["a date", () => <WheelDatePicker name="day" defaultDate={{ jy: 1405, jm: 1, jd: 1 }} />],
  ["a choice", () => <Autocomplete name="city" options={[]} />],
  ["a choice in the lighter field", () => <FormAutocomplete name="city" options={[]} />],
])("%s that is wrong has the focus once the form was sent, and tells why", async (_name, draw) => {
  await show(draw());
  await act(async () => find<HTMLFormElement>("form").requestSubmit());
  const field = find('[role="combobox"][aria-invalid="true"]');
  expect(document.getElementById(field.getAttribute("aria-describedby")!)?.textContent).toBe(problem.message);
  expect(document.activeElement).toBe(field);
});

test("a browser learns which card, chip and tab is chosen, and of no choice where there is none", async () => {
  await show(
    <>
      <TypeItem open onPress={() => {}} />
      <ChipButton selected={false} />
      <ChipTabs label="مدت" items={[{ value: "all", title: "همه" }]} value="all" onValueChange={() => {}} />
      <TypeItem onPress={() => {}} />
    </>,
  );
  const buttons = Array.from(document.querySelectorAll('button, [role="tab"]'));
  const states = buttons.map((button) => [button.getAttribute("aria-pressed"), button.getAttribute("aria-selected")]);
  expect(states).toEqual([
    ["true", null],
    ["false", null],
    [null, "true"],
    [null, null],
  ]);
});
