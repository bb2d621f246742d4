import { useForm, type FieldValues, type UseFormProps } from "react-hook-form";

/** A form that checks itself on submit only: while the user mends a field, no new error comes up. */
export function useAppForm<Values extends FieldValues = FieldValues, Context = unknown, Transformed = Values>(
  options?: UseFormProps<Values, Context, Transformed>,
) {
  return useForm<Values, Context, Transformed>({ reValidateMode: "onSubmit", ...options });
}
