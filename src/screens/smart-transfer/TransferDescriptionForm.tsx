import type { ReactNode } from "react";
import { useAppForm } from "@/design/controls/form";
import { TransferForm } from "./TransferForm";

interface DescriptionValues {
  description: string;
  saveAsFavorite: boolean;
}

interface TransferDescriptionFormProps {
  onSubmit: (values: DescriptionValues) => Promise<unknown>;
  saveAsFavorite?: boolean;
  isLoading?: boolean;
  /** Stands above the button. */
  footer?: ReactNode;
}

/** For transfers that need nothing more than the customer's own words. */
export function TransferDescriptionForm({ saveAsFavorite = false, ...props }: TransferDescriptionFormProps) {
  const form = useAppForm<DescriptionValues>({ defaultValues: { description: "", saveAsFavorite } });
  return <TransferForm form={form} {...props} />;
}
