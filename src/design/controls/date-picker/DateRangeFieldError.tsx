import { useFormContext, useFormState } from "react-hook-form";
import { FieldErrorText } from "@/design/controls/FormInput";

/** One error line for a pair of date fields. */
export function DateRangeFieldError({ fromName, toName }: { fromName: string; toName: string }) {
  const { getFieldState } = useFormContext();
  const state = useFormState({ name: [fromName, toName] });
  const error = getFieldState(toName, state).error ?? getFieldState(fromName, state).error;
  return error?.message ? <FieldErrorText>{error.message}</FieldErrorText> : null;
}
