import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { NavigationContext } from "expo-router/react-navigation";
import { createRef, useImperativeHandle, useState, type ComponentType, type ReactNode, type Ref } from "react";
import { BackHandler, View, type ViewProps } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import * as announcing from "@/core/announce";
import { markPlace } from "@/core/place";
import { Body } from "@/design/text";
import { BottomSheetFooter } from "./BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetProps, type CommonBottomSheetRef } from "./CommonBottomSheet";

interface PlatformSheet {
  snapPoints: (number | string)[];
  onAnimate: (from: number, to: number) => void;
  onChange: (index: number) => void;
  onDismiss: () => void;
  present: jest.Mock;
  dismiss: jest.Mock;
  /**
   * Set by `dismiss` and cleared by `isGone`; in between the props stay frozen.
   */
  isLeaving: boolean;
}

/** The platform's sheets in the order of their drawing; a test reports for them when they move and close. */
const mockSheets: PlatformSheet[] = [];

interface ModalProps {
  ref: Ref<unknown>;
  containerComponent: ComponentType<{ children: ReactNode }>;
  children: ReactNode;
}

function Modal({ ref, containerComponent: Container, children, ...props }: ModalProps) {
  // State keeps one object for the whole life of the modal, so the `platform` that a test took at
  // the start stays the right one through every later render.
  const [sheet] = useState(() => {
    const created = {
      present: jest.fn(),
      dismiss: jest.fn(() => (created.isLeaving = true)),
    } as unknown as PlatformSheet;
    mockSheets.push(created);
    return created;
  });
  // One that slides away keeps the props it had.
  if (!sheet.isLeaving) Object.assign(sheet, props);
  // The component gets the very object that the test holds, so its calls can be counted there.
  useImperativeHandle(ref, () => sheet);
  return <Container>{children}</Container>;
}
const mockModal = (props: ModalProps) => <Modal {...props} />;
const mockBox = (props: ViewProps) => <View {...props} />;

// Jest lifts this call above the imports and lets its factory name only outer variables that begin
// with `mock`. The arrows put off reading them until a render, when they have their values.
jest.mock("@gorhom/bottom-sheet", () => ({
  BottomSheetModal: (props: ModalProps) => mockModal(props),
  BottomSheetScrollView: (props: ViewProps) => mockBox(props),
  BottomSheetFooter: (props: ViewProps) => mockBox(props),
  BottomSheetFooterContainer: ({ footerComponent }: { footerComponent: (props: object) => ReactNode }) =>
    footerComponent({}),
  useBottomSheetInternal: () => ({}),
}));

const backListeners: (() => unknown)[] = [];
/**
 * Asks from the newest listener to the oldest and stops at the first one that returns true, as the
 * platform does with its back key.
 */
const pressBack = () => act(async () => backListeners.findLast((listener) => listener()));

beforeEach(() => {
  // Emptied in place, because the modal and the helpers hold on to this same array.
  mockSheets.length = 0;
  backListeners.length = 0;
  jest.spyOn(BackHandler, "addEventListener").mockImplementation((_event, listener) => {
    const ask = () => listener({} as Parameters<typeof listener>[0]);
    backListeners.push(ask);
    return { remove: () => void backListeners.splice(backListeners.indexOf(ask), 1) };
  });
});

async function renderSheet(props: CommonBottomSheetProps = {}) {
  let onBlur = () => {};
  const addListener = (_event: "blur", listener: () => void) => {
    // Keeps the listener, so that `isCovered` can play the page losing its focus.
    onBlur = listener;
    return () => {};
  };
  const ref = createRef<CommonBottomSheetRef>();
  const onClose = jest.fn();
  const draw = (now: CommonBottomSheetProps) => (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <NavigationContext value={{ addListener } as never}>
        <CommonBottomSheet ref={ref} onClose={onClose} {...now} />
      </NavigationContext>
    </SafeAreaInsetsContext>
  );
  const view = await render(draw(props));
  const platform = mockSheets.at(-1);
  if (!ref.current || !platform) throw new Error("no sheet");
  const { current: sheet } = ref;
  return {
    sheet,
    onClose,
    platform,
    view,
    // Replaces the props as a whole: one that is not given again is dropped, apart from `ref` and
    // the default `onClose`.
    rerender: (now: CommonBottomSheetProps) => view.rerender(draw(now)),
    isCovered: () => act(async () => onBlur()),
    rises: () => act(async () => platform.onAnimate(-1, 0)),
    isDraggedAway: () => act(async () => platform.onAnimate(0, -1)),
    isGone: () =>
      act(async () => {
        // Cleared before the report, so that a render caused by it can hand over new props. After
        // a `dismiss`, the `onDismiss` called next is still the one from before the sheet left.
        platform.isLeaving = false;
        platform.onDismiss();
      }),
  };
}

test.each([{ title: "استان" }, { "aria-label": "استان" }])(
  "a screen reader hears which sheet opens: %j",
  async (props) => {
    const say = jest.spyOn(announcing, "announce").mockReturnValue();
    const { sheet } = await renderSheet(props);
    expect(say).not.toHaveBeenCalled();
    await act(async () => sheet.present());
    expect(say.mock.calls).toEqual([["استان", "assertive"]]);
    say.mockRestore();
  },
);

test("a sheet goes when another page covers its own", async () => {
  const { sheet, platform, rises, isCovered } = await renderSheet();
  await act(async () => sheet.present());
  await rises();
  await isCovered();
  expect(platform.dismiss).toHaveBeenCalledTimes(1);
});

test("a sheet dismissed before it has come up still goes", async () => {
  const { sheet, onClose, platform, rises, isGone } = await renderSheet();
  await act(async () => {
    sheet.present();
    sheet.dismiss();
  });
  // The request is held back while the sheet has not begun to rise, and passed on once it does.
  expect(platform.dismiss).not.toHaveBeenCalled();
  await rises();
  expect(platform.dismiss).toHaveBeenCalledTimes(1);
  await isGone();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("a sheet presented while it slides away closes once and opens again", async () => {
  const { sheet, onClose, platform, rises, isGone } = await renderSheet();
  await act(async () => sheet.present());
  await rises();
  await act(async () => {
    sheet.dismiss();
    sheet.present();
  });
  // The caller hears of the closing before the platform has finished it, and the end of the slide
  // must not tell it a second time.
  expect(onClose).toHaveBeenCalledTimes(1);
  await isGone();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(platform.present).toHaveBeenCalledTimes(2);
});

test("unmounting closes without a word to the screen that is gone", async () => {
  const { sheet, onClose, platform, view, rises, isGone } = await renderSheet();
  await act(async () => sheet.present());
  await rises();
  await view.unmount();
  expect(platform.dismiss).toHaveBeenCalledTimes(1);
  await isGone();
  expect(onClose).not.toHaveBeenCalled();
});

test("a sheet on a phone that reduces motion closes too", async () => {
  const { sheet, platform } = await renderSheet();
  await act(async () => sheet.present());
  // Here `onChange` alone reports that the sheet is up, with no `onAnimate` before it. A component
  // that waited for `onAnimate` would hold the dismissal back for good.
  await act(async () => platform.onChange(0));
  await act(async () => sheet.dismiss());
  expect(platform.dismiss).toHaveBeenCalledTimes(1);
});

test("a sheet that slides away takes no presses, and tells those that listen now", async () => {
  const onPress = jest.fn();
  const onDismiss = jest.fn();
  const { sheet, isGone, rises, rerender } = await renderSheet({ children: <Body onPress={onPress}>ذخیره</Body> });
  await act(async () => sheet.present());
  await rises();
  const save = screen.getByText("ذخیره");
  await fireEvent.press(save);
  await act(async () => sheet.dismiss());
  // The same element is pressed again after the dismissal, so the count of 1 below belongs to the
  // first press.
  await fireEvent.press(save);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByText("ذخیره", { includeHiddenElements: false })).toBeNull();

  await rerender({ onDismiss });
  await isGone();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test("the hardware back key closes the sheet presented last, and only open ones", async () => {
  const dialog = await renderSheet({ disableClose: true });
  const screenSheet = await renderSheet();
  // Nothing is open yet. Had this press closed a sheet, the counts at the end would not be 1 and
  // 0.
  await pressBack();
  // Presented in the reverse order of drawing, to show that the order of presenting decides.
  // `disableClose` does not keep the back key from closing the dialog.
  for (const { sheet, rises } of [screenSheet, dialog]) {
    await act(async () => sheet.present());
    await rises();
  }
  await pressBack();
  expect(dialog.platform.dismiss).toHaveBeenCalledTimes(1);
  expect(screenSheet.platform.dismiss).not.toHaveBeenCalled();
});

test("what runs in a sheet ends with it only when the customer closes it", async () => {
  const { sheet, rises, isDraggedAway, isGone } = await renderSheet();
  // In the order of the results expected below: closed by code, dragged away, dismissed by the
  // platform, closed with the back key. Only the first leaves the mark standing.
  const closings = [() => act(async () => sheet.dismiss()), isDraggedAway, isGone, pressBack];
  const stands = [];
  for (const close of closings) {
    await act(async () => sheet.present());
    await rises();
    const standsHere = markPlace();
    await close();
    await isGone();
    stands.push(standsHere());
  }
  expect(stands).toEqual([true, false, false, false]);
});

test("an open sheet follows growing content from 8 points on, never shrinks, and starts anew", async () => {
  const { sheet, platform, rises, isGone } = await renderSheet({
    children: <Body>متن</Body>,
    footerComponent: (props) => (
      <BottomSheetFooter {...props} bottomInset={0}>
        <Body>پا</Body>
      </BottomSheetFooter>
    ),
  });
  const measure = async (text: string, height: number) => {
    const box = screen.getByText(text).parent;
    // Nothing is laid out in a test, so the height is reported by hand to the box around the text.
    if (box) await fireEvent(box, "layout", { nativeEvent: { layout: { height } } });
  };
  await act(async () => sheet.present());
  await rises();
  expect(platform.snapPoints).toEqual([176]);

  await measure("پا", 80);
  const heights = [];
  for (const height of [200, 205, 208, 100]) {
    await measure("متن", height);
    heights.push(platform.snapPoints);
  }
  // The height is that of the content plus 156, of which the foot takes 80: 200 gives 356. At 205
  // the content has grown by 5, too little to follow; at 208 it has grown by 8, which gives 364.
  // The drop to 100 changes nothing.
  expect(heights).toEqual([[356], [356], [364], [364]]);

  await act(async () => sheet.dismiss());
  await isGone();
  expect(platform.snapPoints).toEqual([176]);
});
