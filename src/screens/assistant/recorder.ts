import { useFocusEffect } from "expo-router";
import { useCallback, useEffect, useRef, useState } from "react";
import * as device from "./recorder-device";

type Phase = "idle" | "starting" | "recording" | "stopping";

/** How many levels the waveform shows. */
export const LEVELS = 32;
const LISTEN_EVERY_MS = 100;
const SILENCE = { durationMillis: 0, samples: [] as number[] };

/** Decibels relative to full scale as a level from 0 to 1. */
const levelOf = (metering = -60) => Math.min(1, Math.max(0, (metering + 60) / 60));

/** There is one microphone: whatever was begun with it ends, and is cleaned up, before the next begins. */
let lastTurn: Promise<unknown> = Promise.resolve();
function takeTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(() => undefined);
  return turn;
}

/** Records one spoken question at a time. Whoever leaves the screen has recorded nothing. */
export function useVoiceRecorder() {
  const [phase, setPhase] = useState<Phase>("idle");
  const [error, setError] = useState("");
  const [sound, setSound] = useState(SILENCE);
  /** The phase without waiting for a render, and a number that a start and a cancel change. */
  const now = useRef({ phase: "idle" as Phase, attempt: 0 });

  const enter = useCallback((next: Phase) => {
    now.current.phase = next;
    setPhase(next);
  }, []);

  useEffect(() => {
    if (phase !== "recording") return;
    const listen = () => {
      const { durationMillis, metering } = device.listen();
      setSound(({ samples }) => ({ durationMillis, samples: [...samples, levelOf(metering)].slice(-LEVELS) }));
    };
    listen();
    const timer = setInterval(listen, LISTEN_EVERY_MS);
    return () => clearInterval(timer);
  }, [phase]);

  const start = async () => {
    if (now.current.phase !== "idle") return;
    const mine = ++now.current.attempt;
    const isCurrent = () => now.current.attempt === mine;
    const fail = (text: string) => {
      if (!isCurrent()) return;
      enter("idle");
      setError(text);
    };
    enter("starting");
    setError("");
    setSound(SILENCE);
    await takeTurn(async () => {
      try {
        if (!isCurrent()) return;
        const isAllowed = await device.askForMicrophone();
        if (!isAllowed) return fail("برای ضبط، دسترسی میکروفون را در تنظیمات فعال کنید.");
        if (isCurrent()) await device.prepareRecorder();
        // Whatever a cancel overtakes, the cancel's own turn clears away.
        if (!isCurrent()) return;
        device.record();
        enter("recording");
      } catch {
        await device.discardRecording().catch(() => undefined);
        fail("ضبط صدا شروع نشد. دوباره تلاش کنید.");
      }
    });
  };

  /** Gives the file of the recording. */
  const stop = async (): Promise<string | undefined> => {
    if (now.current.phase !== "recording") return undefined;
    const { attempt } = now.current;
    const isCurrent = () => now.current.attempt === attempt;
    enter("stopping");
    try {
      return await takeTurn(async () => {
        const uri = await device.finishRecording();
        if (isCurrent()) return uri;
        device.deleteRecording(uri);
        return undefined;
      });
    } catch {
      if (isCurrent()) setError("ذخیرهٔ صدا انجام نشد. دوباره ضبط کنید.");
      return undefined;
    } finally {
      if (isCurrent()) enter("idle");
    }
  };

  const cancel = useCallback(async () => {
    now.current.attempt++;
    if (now.current.phase === "idle") return;
    enter("idle");
    setSound(SILENCE);
    await takeTurn(device.discardRecording);
  }, [enter]);
  useFocusEffect(useCallback(() => () => void cancel().catch(() => undefined), [cancel]));

  return { phase, ...sound, mimeType: "video/mp4", error, start, stop, cancel };
}
