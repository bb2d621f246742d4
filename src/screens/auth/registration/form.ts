import { useFormContext } from "react-hook-form";
import type { Id } from "@/core/format/records";

/** What the pages of the registration share: whom the last code was sent to. */
export interface RegistrationFormValues {
  phone?: string;
  nationalId?: string;
  userId?: Id;
}

export const useRegistrationForm = () => useFormContext<RegistrationFormValues>();
