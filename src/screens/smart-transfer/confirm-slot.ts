import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import type { ApiResponse } from "@/core/api/client";
import { toPayload } from "@/core/api/error-state";
import { queryClient } from "@/core/query-client";
import type { TransferConfirmRecord } from "./api";

const KEPT_FOR_MS = 300_000;
const FORGOTTEN_AFTER_MS = 500;

type ConfirmResponse = ApiResponse<TransferConfirmRecord>;

/**
 * Hands the answer of a confirm call to the screen that shows it, through the query cache. It waits long enough
 * for a slow phone to open that screen, goes soon after it, and is never asked for again: confirming is a step,
 * not a look.
 */
export function confirmSlot(name: string, missing: string) {
  const keyOf = (trackingId: string) => [name, trackingId];
  queryClient.setQueryDefaults([name], { gcTime: KEPT_FOR_MS });

  return {
    keyOf,
    keep: (trackingId: string, response: ConfirmResponse) => queryClient.setQueryData(keyOf(trackingId), response),
    useRecord: (trackingId: string) => {
      useEffect(() => {
        const forget = () => queryClient.removeQueries({ queryKey: keyOf(trackingId), type: "inactive" });
        return () => void setTimeout(forget, FORGOTTEN_AFTER_MS);
      }, [trackingId]);

      return useQuery({
        queryKey: keyOf(trackingId),
        queryFn: () => {
          const kept = queryClient.getQueryData<ConfirmResponse>(keyOf(trackingId));
          if (!kept) throw new Error(missing);
          return kept;
        },
        select: toPayload,
        enabled: Boolean(trackingId),
        staleTime: KEPT_FOR_MS,
        refetchOnMount: false,
      });
    },
  };
}
