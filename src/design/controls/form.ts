import { useForm, useFormContext, useFormState, type FieldValues, type UseFormProps } from "react-hook-form";

/** A form that checks itself on submit only: while the user mends a field, no new error comes up. */
export function useAppForm<Values extends FieldValues = FieldValues, Context = unknown, Transformed = Values>(
  options?: UseFormProps<Values, Context, Transformed>,
) {
  return useForm<Values, Context, Transformed>({ reValidateMode: "onSubmit", ...options });
}

/** What is wrong with one field of the form around it. */
export function useFieldError(name: string): string | undefined {
  const { getFieldState } = useFormContext();
  return getFieldState(name, useFormState({ name })).error?.message;
}
