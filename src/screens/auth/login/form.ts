import { useFormContext } from "react-hook-form";

/** What the login screen and its code screen share. */
export interface LoginFormValues {
  tab: "username" | "otp";
  /** Of the last code that was sent. */
  phone?: string;
  nationalId?: string;
  userId?: string;
}

export const useLoginForm = () => useFormContext<LoginFormValues>();
