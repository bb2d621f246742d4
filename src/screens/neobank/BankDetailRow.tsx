import { useGetFullName } from "@/core/iam/queries";
import { shareText } from "@/core/share";
import { CopyableRow } from "@/design/frames/CopyableRow";

interface BankDetail {
  fullName: string;
  label: string;
  value: string | undefined;
}

/** Shares an account number, an IBAN or a card number in a form that a friend can read. */
export function shareBankDetail({ fullName, label, value }: BankDetail) {
  if (!value) return;
  void shareText({ title: "", text: [fullName, "", label, value, "", "تیکسابانک"].join("\n") });
}

interface BankDetailRowProps {
  title: string;
  /** Blanks in it are only for the eye: copied and shared it has none. */
  value: string | undefined;
  /** Names the number to a friend, who sees no list around it. */
  sharedTitle?: string;
  isLoading?: boolean;
}

/** A number by which the customer can be paid. */
export function BankDetailRow({ title, value, sharedTitle = title, isLoading }: BankDetailRowProps) {
  const fullName = useGetFullName();
  return (
    <CopyableRow
      variant="dark"
      title={title}
      value={value}
      direction="ltr"
      isLoading={isLoading}
      onSharePress={() => shareBankDetail({ fullName, label: sharedTitle, value: value?.replaceAll(" ", "") })}
    />
  );
}
