import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef, useImperativeHandle, useState, type ReactNode, type Ref } from "react";
import { BackHandler, View, type ViewProps } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { markPlace } from "@/core/place";
import { Body } from "@/design/text";
import { BottomSheetFooter } from "./BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetProps, type CommonBottomSheetRef } from "./CommonBottomSheet";

interface PlatformSheet {
  snapPoints: (number | string)[];
  onAnimate: () => void;
  onDismiss: () => void;
  present: jest.Mock;
  dismiss: jest.Mock;
}

/** The platform's sheets in the order of their drawing; a test reports for them when they move and close. */
const mockSheets: PlatformSheet[] = [];

interface ModalProps {
  ref: Ref<unknown>;
  children: ReactNode;
}

function Modal({ ref, children, ...props }: ModalProps) {
  const [sheet] = useState(() => {
    const created = { present: jest.fn(), dismiss: jest.fn() } as unknown as PlatformSheet;
    mockSheets.push(created);
    return created;
  });
  Object.assign(sheet, props);
  useImperativeHandle(ref, () => sheet);
  return children;
}
const mockModal = (props: ModalProps) => <Modal {...props} />;
const mockBox = (props: ViewProps) => <View {...props} />;

jest.mock("@gorhom/bottom-sheet", () => ({
  BottomSheetModal: (props: ModalProps) => mockModal(props),
  BottomSheetScrollView: (props: ViewProps) => mockBox(props),
  BottomSheetFooter: (props: ViewProps) => mockBox(props),
  BottomSheetFooterContainer: ({ footerComponent }: { footerComponent: (props: object) => ReactNode }) =>
    footerComponent({}),
  useBottomSheetInternal: () => ({}),
}));

const backListeners: (() => unknown)[] = [];
const pressBack = () => act(async () => backListeners.findLast((listener) => listener()));

beforeEach(() => {
  mockSheets.length = 0;
  backListeners.length = 0;
  jest.spyOn(BackHandler, "addEventListener").mockImplementation((_event, listener) => {
    const ask = () => listener({} as Parameters<typeof listener>[0]);
    backListeners.push(ask);
    return { remove: () => void backListeners.splice(backListeners.indexOf(ask), 1) };
  });
});

async function renderSheet(props: CommonBottomSheetProps = {}) {
  const ref = createRef<CommonBottomSheetRef>();
  const onClose = jest.fn();
  const view = await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <CommonBottomSheet ref={ref} onClose={onClose} {...props} />
    </SafeAreaInsetsContext>,
  );
  const platform = mockSheets.at(-1);
  if (!ref.current || !platform) throw new Error("no sheet");
  const { current: sheet } = ref;
  return {
    sheet,
    onClose,
    platform,
    view,
    report: (event: "onAnimate" | "onDismiss") => act(async () => platform[event]()),
  };
}

test("a sheet dismissed before it has come up still goes", async () => {
  const { sheet, onClose, platform, report } = await renderSheet();
  await act(async () => {
    sheet.present();
    sheet.dismiss();
  });
  expect(platform.dismiss).not.toHaveBeenCalled();
  await report("onAnimate");
  expect(platform.dismiss).toHaveBeenCalledTimes(1);
  await report("onDismiss");
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("a sheet presented while it slides away closes once and opens again", async () => {
  const { sheet, onClose, platform, report } = await renderSheet();
  await act(async () => sheet.present());
  await report("onAnimate");
  await act(async () => {
    sheet.dismiss();
    sheet.present();
  });
  expect(onClose).toHaveBeenCalledTimes(1);
  await report("onDismiss");
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(platform.present).toHaveBeenCalledTimes(2);
});

test("unmounting closes without a word to the screen that is gone", async () => {
  const { sheet, onClose, view, report } = await renderSheet();
  await act(async () => sheet.present());
  await report("onAnimate");
  await view.unmount();
  await report("onDismiss");
  expect(onClose).not.toHaveBeenCalled();
});

test("the hardware back key closes the sheet presented last, and only open ones", async () => {
  const dialog = await renderSheet({ disableClose: true });
  const screenSheet = await renderSheet();
  await pressBack();
  for (const { sheet, report } of [screenSheet, dialog]) {
    await act(async () => sheet.present());
    await report("onAnimate");
  }
  await pressBack();
  expect(dialog.platform.dismiss).toHaveBeenCalledTimes(1);
  expect(screenSheet.platform.dismiss).not.toHaveBeenCalled();
});

test("what runs in a sheet ends with it only when the customer closes it", async () => {
  const { sheet, report } = await renderSheet();
  const closings = [() => act(async () => sheet.dismiss()), () => report("onDismiss"), pressBack];
  const stands = [];
  for (const close of closings) {
    await act(async () => sheet.present());
    await report("onAnimate");
    const standsHere = markPlace();
    await close();
    await report("onDismiss");
    stands.push(standsHere());
  }
  expect(stands).toEqual([true, false, false]);
});

test("an open sheet follows growing content from 8 points on, never shrinks, and starts anew", async () => {
  const { sheet, platform, report } = await renderSheet({
    children: <Body>متن</Body>,
    footerComponent: (props) => (
      <BottomSheetFooter {...props} bottomInset={0}>
        <Body>پا</Body>
      </BottomSheetFooter>
    ),
  });
  const measure = async (text: string, height: number) => {
    const box = screen.getByText(text).parent;
    if (box) await fireEvent(box, "layout", { nativeEvent: { layout: { height } } });
  };
  await act(async () => sheet.present());
  await report("onAnimate");
  expect(platform.snapPoints).toEqual([176]);

  await measure("پا", 80);
  const heights = [];
  for (const height of [200, 205, 208, 100]) {
    await measure("متن", height);
    heights.push(platform.snapPoints);
  }
  expect(heights).toEqual([[356], [356], [364], [364]]);

  await act(async () => sheet.dismiss());
  await report("onDismiss");
  expect(platform.snapPoints).toEqual([176]);
});
