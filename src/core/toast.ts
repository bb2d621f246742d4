export interface ToastOptions {
  /** Travels with the toast; only the title is drawn. */
  message?: string;
  variant?: "success" | "error" | "info" | "warning";
  /** How long the toast stays, in ms. */
  duration?: number;
  /** Below the header instead of over it. */
  viewportName?: "top";
  /** What has failed, by a name of its own; once that goes well, nobody needs the toast any more. */
  about?: string;
}

export type ToastChoice = Pick<ToastOptions, "variant" | "about">;

type ShowToast = (title: string, options?: ToastOptions) => void;

/** Sends away what shows, if it is the toast that is meant. */
type HideToast = (which?: ToastChoice) => void;

let showToast: ShowToast | null = null;
let hideToast: HideToast = () => {};
let waiting: Parameters<ShowToast>[] = [];

function show(title: string, options?: ToastOptions) {
  if (showToast) showToast(title, options);
  else waiting.push([title, options]);
}

/** Raises toasts from anywhere, also before the app has drawn anything: those wait for the toast host. */
export const toastService = {
  /** Returns how to give the toasts back to the host before. */
  setShowToast(next: ShowToast, hide = hideToast) {
    const before = { showToast, hideToast };
    showToast = next;
    hideToast = hide;
    const raised = waiting;
    waiting = [];
    raised.forEach((toast) => next(...toast));
    return () => {
      ({ showToast, hideToast } = before);
    };
  },
  show,
  /** For an operation that has succeeded after all: its last failure no longer matters. */
  hideError: () => hideToast({ variant: "error" }),
  /** Also for what was said in doubt; the bank's word of the success itself stays. */
  hideTrouble: () => (["error", "warning", "info"] as const).forEach((variant) => hideToast({ variant })),
  hideAbout: (about: string) => hideToast({ about }),
  /** For what covers the whole screen: a toast from before would lie over its header. */
  hide: () => hideToast(),
  success: (title: string, message?: string) => show(title, { message, variant: "success" }),
  error: (title: string, message?: string) => show(title, { message, variant: "error" }),
  warning: (title: string, message?: string) => show(title, { message, variant: "warning" }),
  info: (title: string, message?: string, extra?: ToastOptions) => show(title, { message, variant: "info", ...extra }),
};
