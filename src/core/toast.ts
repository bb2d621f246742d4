export interface ToastOptions {
  /** Travels with the toast; only the title is drawn. */
  message?: string;
  variant?: "success" | "error" | "info" | "warning";
  /** How long the toast stays, in ms. */
  duration?: number;
  /** Below the header instead of over it. */
  viewportName?: "top";
}

type ShowToast = (title: string, options?: ToastOptions) => void;

let showToast: ShowToast | null = null;
let hideError = () => {};
let waiting: Parameters<ShowToast>[] = [];

function show(title: string, options?: ToastOptions) {
  if (showToast) showToast(title, options);
  else waiting.push([title, options]);
}

/** Raises toasts from anywhere, also before the app has drawn anything: those wait for the toast host. */
export const toastService = {
  setShowToast(next: ShowToast, hide = hideError) {
    showToast = next;
    hideError = hide;
    const raised = waiting;
    waiting = [];
    raised.forEach((toast) => next(...toast));
  },
  show,
  /** For an operation that has succeeded after all: its last failure no longer matters. */
  hideError: () => hideError(),
  success: (title: string, message?: string) => show(title, { message, variant: "success" }),
  error: (title: string, message?: string) => show(title, { message, variant: "error" }),
  warning: (title: string, message?: string) => show(title, { message, variant: "warning" }),
  info: (title: string, message?: string, extra?: ToastOptions) => show(title, { message, variant: "info", ...extra }),
};
