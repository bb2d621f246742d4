import { CancelledError, onlineManager, QueryObserver } from "@tanstack/react-query";
import { AxiosError, AxiosHeaders } from "axios";
import { type Href, router, Stack } from "expo-router";
import { act, renderRouter } from "expo-router/testing-library";
import { useEffect } from "react";
import { Unsent } from "./api/client";
import { useAuthStore } from "./auth-store";
import { useConfirmStore } from "./confirm";
import { openReceipt } from "./navigation";
import { usePlaceHost, useSheetVisit } from "./place";
import { HOLDS_BALANCE, queryClient } from "./query-client";
import { tellOfUnanswered, useSendOnce } from "./send-once";
import { answerOf } from "./testing/answer";
import { toastService } from "./toast";

const success = jest.spyOn(toastService, "success").mockReturnValue();
const warning = jest.spyOn(toastService, "warning").mockReturnValue();
const error = jest.spyOn(toastService, "error").mockReturnValue();

const config = { headers: new AxiosHeaders() };
const lost = () => Promise.reject(new AxiosError("lost"));
const refused = () =>
  Promise.reject(
    new AxiosError("refused", AxiosError.ERR_BAD_REQUEST, config, undefined, {
      status: 409,
      data: { detail: "پیش از این انجام شده است." },
      statusText: "",
      headers: {},
      config,
    }),
  );
const paid = () => Promise.resolve(answerOf({ receiptId: "7" }));

/** How the bank answers one call after the other. */
const answer = jest.fn<Promise<never>, []>();
const forget = jest.fn();
const failed = jest.fn();
const isDone = jest.fn<Promise<boolean>, []>();
const payment = () => new Unsent<{ receiptId: string }>(answer);

const invitation = () => new Unsent(answer);
const forgetInvitation = jest.fn();

let page: Record<"repeatable" | "askable" | "blind" | "invite", ReturnType<typeof useSendOnce>["sendOnce"]> & {
  sheet: ReturnType<typeof useSheetVisit>;
};

function PayPage() {
  const repeatable = useSendOnce(payment, { done: openReceipt, isDone: "again" }).sendOnce;
  const askable = useSendOnce(payment, { done: openReceipt, isDone }).sendOnce;
  const blind = useSendOnce(payment, { done: openReceipt, failed, forget }).sendOnce;
  const invite = useSendOnce(invitation, { forget: forgetInvitation, movesNoMoney: true }).sendOnce;
  const sheet = useSheetVisit();
  useEffect(() => {
    page = { repeatable, askable, blind, invite, sheet };
  });
  return null;
}

function Root() {
  usePlaceHost();
  return <Stack />;
}

const empty = () => null;
const go = (action: () => unknown) => act(async () => void action());

async function openPage() {
  const app = renderRouter(
    { _layout: Root, home: empty, pay: PayPage, "archive/index": empty, "archive/[id]": empty },
    { initialUrl: "/home" },
  );
  await app;
  await go(() => router.push("/pay" as Href));
  return { path: () => app.getPathname() };
}

const question = () => {
  const { isOpen, options } = useConfirmStore.getState();
  return isOpen ? options.description : undefined;
};
const reply = (choice: "handleConfirm" | "handleCancel") =>
  go(() => useConfirmStore.getState()[choice](useConfirmStore.getState().requestId));

/** Lets a call end only when the test says so. */
function held(end: () => Promise<never>) {
  let release = () => {};
  answer.mockReturnValueOnce(new Promise<void>((resolve) => (release = resolve)).then(end));
  return () => go(() => release());
}

beforeEach(() => {
  jest.clearAllMocks();
  answer.mockReset();
});

test("what is done opens its receipt, also when the sheet was closed meanwhile", async () => {
  const { path } = await openPage();
  const arrive = held(paid);
  await go(() => page.sheet.begin());
  await go(() => page.blind(undefined));
  await go(() => page.sheet.end({ byHand: true }));
  await arrive();
  expect(path()).toBe("/archive/7");
});

test("whoever has left is told, and pays no second time until then", async () => {
  const { path } = await openPage();
  const arrive = held(paid);
  await go(() => page.blind(undefined));
  await go(() => page.blind(undefined));
  await go(() => router.back());
  await go(() => router.push("/pay" as Href));
  await go(() => page.blind(undefined));
  expect(warning).toHaveBeenCalledTimes(1);
  expect(answer).toHaveBeenCalledTimes(1);
  await arrive();
  expect(success).toHaveBeenCalledTimes(1);
  expect(path()).toBe("/pay");

  answer.mockImplementation(paid);
  await go(() => page.blind(undefined));
  expect(path()).toBe("/archive/7");
});

test("where the bank can't be asked, nothing stays that could be sent again, and the customer knows where to look", async () => {
  const { path } = await openPage();
  answer.mockImplementation(lost);
  await go(() => page.blind(undefined));
  expect([forget.mock.calls.length, failed.mock.calls.length]).toEqual([1, 1]);
  expect(question()).toContain("ممکن است تراکنش انجام شده باشد");
  await reply("handleConfirm");
  expect(path()).toBe("/archive");
});

test("the balance by which the customer judges is from after they have read that the answer got lost", async () => {
  const ask = jest.fn().mockResolvedValue("1000");
  const account = { queryKey: ["account"], queryFn: ask, meta: HOLDS_BALANCE };
  const stop = new QueryObserver(queryClient, account).subscribe(() => {});
  await openPage();
  answer.mockImplementation(lost);
  await go(() => page.blind(undefined));
  expect(ask).toHaveBeenCalledTimes(1);
  await reply("handleCancel");
  expect(ask).toHaveBeenCalledTimes(2);
  stop();
});

test.each([
  ["knows it by now", [lost, paid], undefined, "/archive/7"],
  ["says that it was done before", [lost, refused], "پیش از این انجام شده است.", "/pay"],
])("the same request is the question: the bank %s", async (_case, answers, said, end) => {
  const { path } = await openPage();
  for (const one of answers) answer.mockImplementationOnce(one);
  await go(() => page.repeatable(undefined));
  expect([question(), path()]).toEqual([said, end]);
  await go(() => useConfirmStore.getState().handleCancel(useConfirmStore.getState().requestId));
});

test("as long as the line is down the customer can only ask again, or leave it behind for good", async () => {
  const { path } = await openPage();
  answer.mockImplementation(lost);
  await go(() => page.repeatable(undefined));
  await reply("handleConfirm");
  expect(answer).toHaveBeenCalledTimes(3);
  expect(question()).toContain("هنوز معلوم نیست");
  await reply("handleCancel");
  expect([path(), router.canGoBack()]).toEqual(["/archive", false]);
});

test("what the bank does after its gateway has given up is done, whatever it says to the next press", async () => {
  const { path } = await openPage();
  answer.mockImplementationOnce(lost).mockImplementationOnce(refused);
  isDone.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await go(() => page.askable(undefined));
  expect([path(), success.mock.calls.length]).toEqual(["/pay", 0]);
  await go(() => page.askable(undefined));
  expect([path(), success.mock.calls.length, question()]).toEqual(["/archive", 1, undefined]);
});

test("whoever has left isn't sent to begin anew what may still be done", async () => {
  await openPage();
  const arrive = held(lost);
  isDone.mockResolvedValueOnce(false);
  await go(() => page.askable(undefined));
  await go(() => router.back());
  await arrive();
  expect(question()).toContain("هنوز معلوم نیست");
  await reply("handleCancel");
});

test("who comes back after an end that they weren't told hears of it once, and nobody else does", async () => {
  const { signIn, signOut } = useAuthStore.getState();
  const comeBack = async (userId: string) => {
    await go(() => signIn("token", "FINALIZED", { userId }));
    await go(tellOfUnanswered);
    return question();
  };
  await openPage();
  const calledOff = () => Promise.reject(new CancelledError());
  // The second one leaves the question whether the bank shall be asked again.
  for (const [press, end] of [["blind", calledOff] as const, ["repeatable", lost] as const]) {
    await go(() => signIn("token", "FINALIZED", { userId: "1" }));
    answer.mockImplementation(lost);
    const arrive = held(end);
    await go(() => page[press](undefined));
    // The end of something else isn't this one's.
    await go(() => page.invite(undefined));
    await reply("handleCancel");
    if (end === lost) await arrive();
    await go(signOut);
    await arrive();
    expect(await comeBack("2")).toBeUndefined();
    await go(signOut);
    expect(await comeBack("1")).toContain("ممکن است آخرین درخواست شما");
    await reply("handleCancel");
    expect(await comeBack("1")).toBeUndefined();
  }
});

test("a form that was opened anew while its request runs forgets it too, and what moves no money holds up no payment", async () => {
  await openPage();
  const lose = held(lost);
  await go(() => page.invite(undefined));
  await go(() => router.back());
  await go(() => router.push("/pay" as Href));
  await go(() => page.invite(undefined));
  expect([answer.mock.calls, warning.mock.calls.length]).toEqual([
    [[expect.objectContaining({ movesNoMoney: true })]],
    1,
  ]);
  answer.mockImplementationOnce(paid);
  await go(() => page.blind(undefined));
  expect(answer).toHaveBeenCalledTimes(2);
  await go(() => router.push("/pay" as Href));
  forgetInvitation.mockClear();
  await lose();
  expect(forgetInvitation).toHaveBeenCalledTimes(1);
  await reply("handleCancel");
});

test("the next customer hears nothing of it", async () => {
  await openPage();
  answer.mockImplementation(lost);
  await go(() => page.repeatable(undefined));
  await go(() => useAuthStore.getState().signOut());
  expect([question(), answer.mock.calls.length]).toEqual([undefined, 2]);
});

test("without a network nothing was sent: the form stays as it is", async () => {
  await openPage();
  onlineManager.setOnline(false);
  answer.mockImplementation(lost);
  await go(() => page.blind(undefined));
  onlineManager.setOnline(true);
  expect(error).toHaveBeenCalledWith("مشکل در برقراری ارتباط");
  expect([forget.mock.calls.length, question()]).toEqual([0, undefined]);

  // It was there before the phone has told of it.
  onlineManager.setOnline(false);
  const lose = held(lost);
  await go(() => page.blind(undefined));
  onlineManager.setOnline(true);
  await lose();
  expect(question()).toContain("ممکن است تراکنش انجام شده باشد");
  await reply("handleCancel");
});

test("a refusal goes to whoever still is where they pressed", async () => {
  await openPage();
  answer.mockImplementation(refused);
  const ends: unknown[] = [];
  await go(async () => ends.push(await page.blind(undefined)));
  const arrive = held(refused);
  await go(async () => ends.push(await page.blind(undefined)));
  await go(() => router.back());
  await arrive();
  expect(ends).toEqual([expect.any(AxiosError), undefined]);
  expect(failed).toHaveBeenCalledTimes(2);
});
