import { useFormContext } from "react-hook-form";

/** What the pages of the registration share: whom the last code was sent to. */
export interface RegistrationFormValues {
  phone?: string;
  nationalId?: string;
  userId?: string;
}

export const useRegistrationForm = () => useFormContext<RegistrationFormValues>();
