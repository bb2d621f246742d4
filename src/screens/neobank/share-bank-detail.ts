import { shareText } from "@/core/share";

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
