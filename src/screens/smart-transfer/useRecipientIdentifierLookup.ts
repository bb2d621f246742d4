import { useEffect, useState } from "react";
import { useConfig } from "@/core/remote-config";
import type { IdentifierInquiryResult } from "@/screens/info/api";
import { resolveLocalBankName } from "./banks";
import { type DestinationType, extractDestination, normalizeDestination, type ParsedDestination } from "./destination";
import { useLookupCopiedDestinationMutation } from "./queries";

type BankInfo = IdentifierInquiryResult["bankInfo"];

interface Recipient {
  bank?: BankInfo;
  /** Of the text before; it stays in view until the new one's lookup has ended. */
  formerBank?: BankInfo;
  owner?: string;
}

const STILL_FOR_MS = 500;
/** From here on a card number tells its bank. */
const SHORTEST_NAMED = 6;

export const usePaymentIdentifierPattern = () => useConfig()?.common?.pattern?.paymentIdentifierPattern;

/** Finds out, while a destination is being typed, whose it is and at which bank. */
export function useRecipientIdentifierLookup({ allowedTypes }: { allowedTypes?: DestinationType[] } = {}) {
  const pattern = usePaymentIdentifierPattern();
  const { mutateAsync: lookUp } = useLookupCopiedDestinationMutation();
  const [recipient, setRecipient] = useState<Recipient>({});
  /** The text whose owner isn't known yet, a new record with each change of the field. */
  const [pending, setPending] = useState<{ text: string }>();

  const ifAllowed = (destination: ParsedDestination | undefined) =>
    destination && (!allowedTypes?.length || allowedTypes.includes(destination.type)) ? destination : undefined;
  const show = (known: Recipient, unknownText?: string) => {
    setRecipient(known);
    setPending(unknownText ? { text: unknownText } : undefined);
  };
  // Read anew when the pattern arrives after the text.
  const value = ifAllowed(extractDestination(pending?.text ?? "", pattern))?.value;

  useEffect(() => {
    if (!pending || !value) return;
    let isLatest = true;
    const timer = setTimeout(async () => {
      const answer = await lookUp({ payload: { value } }).catch(() => undefined);
      if (!isLatest) return;
      const { owners, bankInfo } = answer?.data.data ?? {};
      if (owners?.length) setRecipient({ bank: bankInfo, owner: owners[0] });
      setPending(undefined);
    }, STILL_FOR_MS);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [pending, value, lookUp]);

  const isLookingUp = value !== undefined;
  const bankInfo = recipient.bank ?? (isLookingUp ? recipient.formerBank : undefined);
  const recipientName = recipient.owner;

  return {
    bankInfo,
    recipientName,
    isLookingUp,
    bankHelperText: [bankInfo?.persianName, recipientName].filter(Boolean).join(" - "),

    normalizeRecipientText: (text: string) => {
      // Words are never typed into the field: they come with a pasted message that names the destination.
      const isMessage = /\p{L}{3}/u.test(text);
      const find = isMessage ? extractDestination : normalizeDestination;
      return ifAllowed(find(text, pattern))?.value;
    },

    onChangeRecipientIdentifier: (text: string) => {
      const bankName = resolveLocalBankName(text, allowedTypes);
      const known = {
        bank: bankName ? { persianName: bankName } : undefined,
        formerBank: text.length < SHORTEST_NAMED ? undefined : bankInfo,
      };
      show(known, text);
    },
    applyQueryInfo: ({ bankInfo: bank, owners }: IdentifierInquiryResult) => show({ bank, owner: owners?.[0] }),
    applyBankInfo: (text: string, bank: BankInfo) => show({ bank }, text),
    clearRecipientInfo: () => show({}),
  };
}
