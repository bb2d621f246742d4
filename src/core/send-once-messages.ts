import { type Href, router } from "expo-router";
import { getErrorDetail } from "./api/client";
import { confirm } from "./confirm";
import { replaceAll } from "./navigation";
import { toastService } from "./toast";
import { forgetUnanswered } from "./unanswered";

/* What the customer is told of a request that can't be taken back, and the way to where they can see it. */

const DONE = "تراکنش شما ثبت شد. رسید آن در «بایگانی» است.";
// The bank may still be at work when its gateway gives up.
const LOOK_FIRST =
  "ممکن است تراکنش انجام شده باشد یا کمی بعد انجام شود. پیش از تکرار آن، موجودی و «بایگانی» را ببینید.";
// Also of what moves no money.
const NOT_DONE = "درخواست شما هنوز انجام نشده است. اگر از همین صفحه دوباره تلاش کنید، فقط یک بار انجام می‌شود.";
const STILL_RUNNING = "درخواست قبلی شما هنوز در حال انجام است. لطفاً تا پایان آن صبر کنید.";
const STILL_UNKNOWN = "هنوز معلوم نیست درخواست شما انجام شده است یا نه. تا روشن شدن نتیجه، آن را تکرار نکنید.";
const LEFT_BEHIND = "ممکن است آخرین درخواست شما انجام شده باشد. پیش از تکرار آن، موجودی و «بایگانی» را ببینید.";

const NO_ANSWER = "پاسخ بانک نرسید";
const UNDERSTOOD = "متوجه شدم";

/** A page, and what its button is called. */
export interface ShownAt {
  name: string;
  href: Href;
}

const archive: ShownAt = { name: "بایگانی", href: "/archive" };

interface Pressed {
  ends: { shownAt?: ShownAt; doneText?: string; wayOn?: string; isNameless?: true; movesNoMoney?: true };
  isInFront: () => boolean;
}

const pageOf = ({ ends }: Pressed) => ends.shownAt ?? archive;

/** Nothing may stay behind that could be sent a second time; but who is elsewhere by now comes back to that. */
export async function openPageOf(press: Pressed) {
  const { href } = pageOf(press);
  if (press.isInFront()) await replaceAll(href);
  else router.navigate(href);
}

/** Says what the customer must not miss, and offers the way to where they can see it. */
async function pointTo(press: Pressed, title: string, description: string) {
  const answer = confirm({
    title,
    description,
    confirmationText: pageOf(press).name,
    cancellationText: UNDERSTOOD,
  });
  // A payment may still be running beside what moves no money.
  if (!press.ends.movesNoMoney) void forgetUnanswered();
  const { confirmed } = await answer;
  if (confirmed) await openPageOf(press);
}

export const tellDone = ({ ends }: Pressed) => toastService.success(ends.doneText ?? DONE);

/** Of what only a later question has shown. */
export async function showDone(press: Pressed) {
  tellDone(press);
  if (press.isInFront()) await openPageOf(press);
}

export const tellStillRunning = () => toastService.warning(STILL_RUNNING);

/** Whoever has left would begin anew, and that is another request, as each press is that the bank knows by no id. */
export const tellNotDone = (press: Pressed) =>
  press.isInFront() && !press.ends.isNameless ? toastService.info(NOT_DONE) : pointTo(press, NO_ANSWER, STILL_UNKNOWN);

/** After a doubt a refusal may say that it has been done before: an answer, and nothing that went wrong. */
export const passOn = (press: Pressed, refusal: unknown) =>
  pointTo(press, "پاسخ بانک", [getErrorDetail(refusal) ?? STILL_UNKNOWN, press.ends.wayOn].filter(Boolean).join("\n"));

/** Whether to ask the bank once more; else the customer would rather look for themselves. */
export async function offerToAskAgain(press: Pressed): Promise<boolean> {
  const { confirmed } = await confirm({
    title: NO_ANSWER,
    description: STILL_UNKNOWN,
    confirmationText: "بررسی نتیجه",
    cancellationText: pageOf(press).name,
    allowClose: false,
  });
  return confirmed;
}

/** For what the bank can't be asked about. */
export const adviseToLook = (press: Pressed, advice: string | undefined) =>
  advice
    ? confirm({ title: NO_ANSWER, description: advice, confirmationText: UNDERSTOOD, hideCancelButton: true })
    : pointTo(press, NO_ANSWER, LOOK_FIRST);

export const tellLeftBehind = () => pointTo({ ends: {}, isInFront: () => false }, NO_ANSWER, LEFT_BEHIND);
