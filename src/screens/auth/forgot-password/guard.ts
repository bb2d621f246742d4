import { useForgetPasswordStore } from "@/core/iam/forget-password-store";

export const FORGOT_PASSWORD_START = "/auth/forgot-password";

type Field = "phone" | "userId" | "token" | "trackingId";

/** Where to begin anew when something is missing that a page needs: after a reload, or once the flow's token has run out. */
export const useForgetPasswordGuard = (requiredFields: Field[]) =>
  useForgetPasswordStore((session) => (requiredFields.every((field) => session[field]) ? null : FORGOT_PASSWORD_START));
