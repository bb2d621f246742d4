import { onlineManager } from "@tanstack/react-query";
import { AxiosError, isAxiosError } from "axios";
import { type RefObject, useId, useRef, useState } from "react";
import { isRefusal, isUnknownEnd, showApiError, type Unsent } from "./api/client";
import { useAuthStore } from "./auth-store";
import { arrival, markPlace, useIsInFront, useStandsHere } from "./place";
import { isToldToUser } from "./press";
import { endPress } from "./press-rest";
import {
  adviseToLook,
  offerToAskAgain,
  openPageOf,
  passOn,
  showDone,
  type ShownAt,
  tellDone,
  tellLeftBehind,
  tellNotDone,
  tellStillRunning,
} from "./send-once-messages";
import { hasLeftUnanswered, noted } from "./unanswered";

/*
 * What moves money, or can't be taken back, has three ends: done, refused, or nobody knows. An answer gets lost, or a
 * gateway gives up waiting while the bank goes on. Whoever then presses again pays twice, and whoever has left the page
 * never learns that they have paid. So all such presses pass here, where the customer is told of each end.
 */

interface Outcome<Answer> {
  /** Opens what follows, such as the receipt. The press lasts until that is in front. Without it the page stays. */
  done?: (answer: Answer) => unknown;
  /** Told to whoever has left the page meanwhile, and when only a later question has shown that it has been done. */
  doneText?: string;
  /** Where to see what has become of it, when that isn't the archive. */
  shownAt?: ShownAt;
}

interface CanAsk<Request> {
  /**
   * Asks the bank what it has done when its answer got lost. "again": it knows the request by an id and does it only
   * once, so the same request is the question.
   */
  isDone: "again" | ((request: Request) => Promise<boolean>);
}

/** The bank can't be asked. */
interface CannotAsk {
  /** Takes away what the next press would send a second time. */
  forget: () => unknown;
  /** What to look at before doing it again, when that isn't the balance and the archive. */
  advice?: string;
}

type Ends<Request, Answer> = Outcome<Answer> & (CanAsk<Request> | CannotAsk);

interface Press<Request, Answer> {
  prepare: (request: Request) => Unsent<Answer> | Promise<Unsent<Answer>>;
  request: Request;
  ends: Ends<Request, Answer>;
  /** Of this and the next customer, whose payment the last one's must not hold up. */
  sessionId: number;
  isInFront: () => boolean;
  /** Whether the answer to an earlier press got lost: the bank may have been slower than its gateway. */
  doubt: RefObject<boolean>;
}

const sessionNow = () => useAuthStore.getState().sessionId;

const ASK_FOR_MS = 20_000;

/** On a line that is half dead a question would hang, and with it everything else that the customer wants to send. */
function inTime<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new AxiosError("No answer")), ASK_FOR_MS);
  });
  return Promise.race([answer, end]).finally(() => clearTimeout(timer));
}

async function finish<Request, Answer>(press: Press<Request, Answer>, answer: Answer) {
  const { ends, isInFront } = press;
  if (!isInFront()) return tellDone(press);
  if (!ends.done) return "forget" in ends ? ends.forget() : undefined;
  const isStillHere = markPlace();
  await ends.done(answer);
  await arrival(() => !isStillHere());
}

/** Asks until the bank answers, or until the customer would rather look for themselves. */
async function findOut<Request, Answer>(
  press: Press<Request, Answer> & { ends: CanAsk<Request> },
  call: Unsent<Answer>,
) {
  const { request, ends, sessionId, doubt } = press;
  doubt.current = true;
  for (;;) {
    try {
      if (ends.isDone === "again") return await finish(press, (await noted(call.send)).data.data);
      if (await inTime(ends.isDone(request))) return await showDone(press);
      return await tellNotDone(press);
    } catch (error) {
      if (!isToldToUser(error)) throw error;
      if (sessionNow() !== sessionId) return;
      if (!isUnknownEnd(error)) return passOn(press, error);
    }
    const asksAgain = await offerToAskAgain(press);
    if (sessionNow() !== sessionId) return;
    if (!asksAgain) return openPageOf(press);
  }
}

/** What was refused may have been done by the press before, whose answer got lost. */
async function explain<Request, Answer>(press: Press<Request, Answer>, refusal: unknown) {
  const { request, ends, sessionId } = press;
  const ask = "isDone" in ends && ends.isDone;
  const isDone = typeof ask === "function" && (await inTime(ask(request)).catch(() => false));
  if (sessionNow() === sessionId) await (isDone ? showDone(press) : passOn(press, refusal));
}

/** Gives the bank's refusal, if there is one. */
async function carryOut<Request, Answer>(press: Press<Request, Answer>): Promise<unknown> {
  const { prepare, request, ends, doubt } = press;
  const call = await prepare(request);
  // Without a network nothing leaves the phone, so that nothing can have been done. But phones tell late that it is back.
  const wasOffline = !onlineManager.isOnline();
  const end = await noted(call.send).then(
    ({ data }) => ({ answer: data.data }),
    (error: unknown) => ({ error }),
  );
  if ("answer" in end) await finish(press, end.answer);
  else if (!isUnknownEnd(end.error))
    return doubt.current && isRefusal(end.error) ? explain(press, end.error) : end.error;
  else if (wasOffline && !onlineManager.isOnline()) showApiError(end.error);
  else if ("isDone" in ends) await findOut({ ...press, ends }, call);
  else {
    ends.forget();
    await adviseToLook(press, ends.advice);
  }
  return undefined;
}

let running: { owner: string; sessionId: number } | undefined;

/** While something is on its way, nothing else may start. A second tap on the same button needs no words. */
export function mustWait(owner?: string): boolean {
  if (running?.sessionId !== sessionNow()) return false;
  if (running.owner !== owner) tellStillRunning();
  return true;
}

/** For whoever has closed the app, or signed out, before the answer came, and is back now. */
export async function tellOfUnanswered() {
  const isRunning = running?.sessionId === sessionNow();
  if (!isRunning && (await hasLeftUnanswered())) await tellLeftBehind();
}

/**
 * For a press that moves money, or does something else that can't be taken back: a screen says what it sends and what
 * follows. As long as such a call runs, no other one starts.
 */
export function useSendOnce<Request, Answer>(prepare: Press<Request, Answer>["prepare"], ends: Ends<Request, Answer>) {
  const owner = useId();
  const isInFront = useIsInFront();
  const standsHere = useStandsHere();
  const doubt = useRef(false);
  const [isSending, setIsSending] = useState(false);

  /** Gives the bank's refusal to whoever still is where they pressed. A toast has said it already. */
  const sendOnce = async (request: Request): Promise<unknown> => {
    if (!isInFront() || mustWait(owner)) return undefined;
    const started = { owner, sessionId: sessionNow() };
    running = started;
    setIsSending(true);
    const refusal = await carryOut({ prepare, request, ends, sessionId: started.sessionId, isInFront, doubt })
      .catch((error: unknown) => error)
      .finally(() => {
        if (running === started) running = undefined;
        endPress();
        setIsSending(false);
      });
    if (refusal && !isToldToUser(refusal)) throw refusal;
    return isAxiosError(refusal) && standsHere() ? refusal : undefined;
  };
  return { sendOnce, isSending };
}
