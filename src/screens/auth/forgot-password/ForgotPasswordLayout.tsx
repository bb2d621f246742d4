import { useEffect } from "react";
import { useForgetPasswordStore } from "@/core/iam/forget-password-store";
import { SectionLayout } from "@/shell/SectionLayout";

/** Whoever leaves the flow leaves nothing of it behind. */
export function ForgotPasswordLayout() {
  useEffect(() => useForgetPasswordStore.getState().clearSession, []);
  return <SectionLayout />;
}
