import { act } from "react";
import { createRoot } from "react-dom/client";
import { Pressable, TextInput } from "react-native";
import { LockedWhile } from "./LockedWhile";

beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true }));

test("what was sent can be neither pressed nor focused until the answer is there", async () => {
  const onPress = jest.fn();
  document.body.innerHTML = "<div></div>";
  const root = createRoot(document.body.firstElementChild!);
  const draw = (busy: boolean) =>
    act(() =>
      root.render(
        <LockedWhile busy={busy}>
          <TextInput value="۱۲۳" />
          <Pressable role="switch" onPress={onPress} />
        </LockedWhile>,
      ),
    );
  const use = () => {
    const targets = ["input", "[role=switch]"].map((name) => document.querySelector<HTMLElement>(name));
    return targets.map((target) => {
      act(() => {
        target?.click();
        target?.focus();
      });
      return document.activeElement === target;
    });
  };

  await draw(false);
  expect([use(), onPress.mock.calls.length]).toEqual([[true, true], 1]);
  await draw(true);
  expect(document.activeElement).toBe(document.body);
  expect([use(), onPress.mock.calls.length]).toEqual([[false, false], 1]);
  await draw(false);
  expect([use(), onPress.mock.calls.length]).toEqual([[true, true], 2]);
});
