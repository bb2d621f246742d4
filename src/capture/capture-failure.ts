import { reportException } from "@/core/crash-reports";

/** For a camera or a gallery that gave nothing: the customer can try again. */
export function reportCaptureFailure(error: unknown, context?: Parameters<typeof reportException>[1]) {
  console.warn("capture error", error);
  reportException(error, context);
}
