import { useMutation } from "@tanstack/react-query";
import { useRef } from "react";
import { toastService } from "@/core/toast";
import * as api from "./api";

/** An answer belongs to the code that stands in the field: whoever lets that be edited resets the inquiry. */
function useInquiry<Asked, Answer>(ask: (asked: Asked, signal: AbortSignal) => Promise<Answer>) {
  const running = useRef<AbortController>(undefined);
  const inquiry = useMutation({
    mutationFn: (asked: Asked) => {
      running.current = new AbortController();
      return ask(asked, running.current.signal);
    },
  });
  /** Also takes back what was said about the last code, or would still be. */
  const reset = () => {
    running.current?.abort();
    toastService.hideError();
    inquiry.reset();
  };
  return { ...inquiry, reset };
}

export const useInquireGiftCard = () => useInquiry(api.inquireGiftCard);
export const useInquireGiftCardCode = () => useInquiry(api.inquireGiftCardCode);
