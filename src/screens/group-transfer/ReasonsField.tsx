import type { ComponentProps } from "react";
import { FormAutocomplete } from "@/design/controls/Autocomplete";
import { useTransferReasonOptions } from "@/screens/smart-transfer/queries";

type ReasonsFieldProps = Pick<
  ComponentProps<typeof FormAutocomplete>,
  "name" | "label" | "placeholder" | "onValueChange"
>;

/** What the money is for: one of the reasons that the bank knows. */
export function ReasonsField(props: ReasonsFieldProps) {
  return <FormAutocomplete {...props} {...useTransferReasonOptions()} />;
}
