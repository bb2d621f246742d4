import { useFormContext, useFormState } from "react-hook-form";
import { useMessageId } from "@/design/controls/box-props";
import { FieldErrorText } from "@/design/controls/FormInput";

/** One error line for a pair of date fields; inside a `MessageIdContext` the fields are described by it. */
export function DateRangeFieldError({ fromName, toName }: { fromName: string; toName: string }) {
  const { getFieldState } = useFormContext();
  const state = useFormState({ name: [fromName, toName] });
  const error = getFieldState(toName, state).error ?? getFieldState(fromName, state).error;
  const messageId = useMessageId();
  return error?.message ? <FieldErrorText id={messageId}>{error.message}</FieldErrorText> : null;
}
