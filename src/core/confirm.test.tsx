import { renderHook } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { act, renderRouter } from "expo-router/testing-library";
import { useEffect } from "react";
import { confirm, confirmDelete, useConfirm, useConfirmStore } from "./confirm";

const store = useConfirmStore.getState;

test("a button's answer settles the question once; the dialog keeps its look until it has closed", async () => {
  const answer = confirmDelete("کارت حذف می‌شود", { title: "حذف کارت" });
  const { requestId } = store();
  store().handleConfirm(requestId);
  expect(store()).toMatchObject({ isOpen: false, options: { title: "حذف کارت", confirmationText: "تایید حذف" } });
  store().onSheetClosed(requestId);
  expect(await answer).toEqual({ confirmed: true, reason: "confirm" });
  expect(store().options.type).toBe("default");
});

test("a new question takes the dialog over and the earlier one is refused", async () => {
  const first = confirm({});
  const second = confirm({});
  expect(await first).toMatchObject({ confirmed: false });
  store().handleCancel(store().requestId);
  expect(await second).toEqual({ confirmed: false, reason: "cancel" });
});

test.each(["handleConfirm", "handleCancel", "onSheetClosed"] as const)(
  "%s that comes late does not answer the next question",
  async (report) => {
    void confirm({ title: "پرداخت نخست" });
    const { requestId } = store();
    store().onSheetClosed(requestId);
    const next = confirm({ title: "پرداخت بعدی" });
    store()[report](requestId);
    expect(store().isOpen).toBe(true);
    store().onSheetClosed(store().requestId);
    expect(await next).toEqual({ confirmed: false, reason: "natural" });
  },
);

test("a question goes with the component that asked it, and with no other", async () => {
  const asking = await renderHook(useConfirm);
  const other = await renderHook(useConfirm);
  const answer = asking.result.current({});
  await other.unmount();
  expect(store().isOpen).toBe(true);
  await asking.unmount();
  expect(await answer).toEqual({ confirmed: false, reason: "unmount" });
  expect(store().isOpen).toBe(false);
});

test("a page's question goes when a link covers the page, and keeps its look meanwhile; another one stays", async () => {
  let ask = confirm;
  function CardPage() {
    const askHere = useConfirm();
    useEffect(() => {
      ask = askHere;
    });
    return null;
  }
  await renderRouter({ _layout: () => <Stack />, index: CardPage, "archive/[id]": () => null });
  const answer = ask({ title: "حذف کارت" });
  await act(async () => router.push("/archive/1"));
  expect(store()).toMatchObject({ isOpen: false, options: { title: "حذف کارت" } });
  expect(await answer).toMatchObject({ confirmed: false });

  await act(async () => router.back());
  void confirm({ title: "پاسخ بانک نرسید" });
  await act(async () => router.push("/archive/1"));
  expect(store().isOpen).toBe(true);
});
