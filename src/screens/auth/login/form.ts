import { useFormContext } from "react-hook-form";
import type { Id } from "@/core/format/records";

/** What the login screen and its code screen share. */
export interface LoginFormValues {
  tab: "username" | "otp";
  /** Of the last code that was sent. */
  phone?: string;
  nationalId?: string;
  userId?: Id;
}

export const useLoginForm = () => useFormContext<LoginFormValues>();
