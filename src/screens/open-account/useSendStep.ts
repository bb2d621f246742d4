import { type AdtraceEvent, traceFail, traceIt } from "@/core/analytics";
import type { ApiResponse } from "@/core/api/client";
import type { ProfileStepsEnum } from "@/core/iam/types";
import { useOnePress } from "@/core/one-press";
import { useStepRouter } from "@/core/profile-steps";

interface Events {
  done?: AdtraceEvent;
  failed?: AdtraceEvent;
}

/**
 * Sends what a step has asked for, once for each press, and goes on with the step that the bank names. It tells whether
 * the bank has accepted it.
 */
export function useSendStep() {
  const onePress = useOnePress();
  const { replace } = useStepRouter();
  return async (send: () => Promise<ApiResponse<{ step?: ProfileStepsEnum }>>, { done, failed }: Events = {}) => {
    let isAccepted = false;
    await onePress(async () => {
      try {
        const { data } = await send();
        isAccepted = true;
        if (done) void traceIt(done);
        replace(data.data.step);
      } catch (error) {
        if (failed) void traceFail(failed, error);
        throw error;
      }
    });
    return isAccepted;
  };
}
