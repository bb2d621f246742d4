import { isAxiosError } from "axios";
import { useFocusEffect } from "expo-router";
import { useCallback, useEffect, useRef, useState } from "react";
import { fileToBase64 } from "@/capture/file-to-base64";
import { toastService } from "@/core/toast";
import { useSpeechToTextMutation } from "./queries";
import { useVoiceRecorder } from "./recorder";
import { deleteRecording } from "./recorder-device";

const isTimeout = (error: unknown) => isAxiosError(error) && ["ECONNABORTED", "ETIMEDOUT"].includes(String(error.code));

/** Turns speech into text. A recording is kept until that has worked, or the customer records anew or leaves. */
export function useDictation(onText: (text: string) => void) {
  const recorder = useVoiceRecorder();
  const { mutateAsync: speechToText } = useSpeechToTextMutation();
  const [isTranscribing, setIsTranscribing] = useState(false);
  const [canRetry, setCanRetry] = useState(false);
  const kept = useRef<string>(undefined);
  /** Grows when the customer leaves: what was asked for before comes too late. */
  const visit = useRef(0);

  const forget = useCallback(() => {
    if (kept.current) deleteRecording(kept.current);
    kept.current = undefined;
    setCanRetry(false);
  }, []);

  const leave = useCallback(() => {
    visit.current++;
    setIsTranscribing(false);
    forget();
  }, [forget]);
  useFocusEffect(useCallback(() => leave, [leave]));

  useEffect(() => {
    if (recorder.error) toastService.error(recorder.error);
  }, [recorder.error]);

  const transcribe = async () => {
    const mine = visit.current;
    const isCurrent = () => visit.current === mine;
    setIsTranscribing(true);
    setCanRetry(false);
    try {
      const { base64 } = await fileToBase64(kept.current);
      if (!isCurrent()) return;
      const [, sound = ""] = base64.split(";base64,");
      const answer = await speechToText({ payload: { base64Data: `data:${recorder.mimeType};base64,${sound}` } });
      if (!isCurrent()) return;
      const text = answer.data.data?.text?.trim();
      if (text) {
        onText(text);
        forget();
      } else {
        toastService.error("گفتاری تشخیص داده نشد. دوباره ضبط کنید یا پیامتان را بنویسید.");
      }
    } catch (error) {
      if (!isCurrent()) return;
      toastService.error(
        isTimeout(error)
          ? "تبدیل صدا بیش از حد طول کشید. با دکمهٔ تلاش دوباره، مجدداً امتحان کنید."
          : "تبدیل صدا به متن انجام نشد. دوباره تلاش کنید.",
      );
    } finally {
      if (isCurrent()) {
        setIsTranscribing(false);
        setCanRetry(kept.current !== undefined);
      }
    }
  };

  const start = () => {
    forget();
    return recorder.start();
  };
  const finish = async () => {
    const uri = await recorder.stop();
    if (!uri) return;
    kept.current = uri;
    await transcribe();
  };
  return { recorder, isTranscribing, canRetry, start, finish, retry: transcribe };
}
