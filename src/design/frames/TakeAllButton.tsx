import { wholeRials } from "@/core/format/numbers";
import { SecondaryButton } from "@/design/controls/Button";

interface TakeAllButtonProps {
  /** Where the balance comes from. */
  query: { isFetching: boolean; refetch: () => unknown };
  balance: string | number | undefined;
  /** Gets all that there is, in whole rials. */
  onTake: (worth: string) => void;
}

/** Puts the whole balance into an amount, once it is known: not known is not nothing. */
export const TakeAllButton = ({ query, balance, onTake }: TakeAllButtonProps) => (
  <SecondaryButton
    isLoading={query.isFetching}
    onPress={() => (balance === undefined ? void query.refetch() : onTake(wholeRials(balance)))}
  >
    انتخاب کل دارایی
  </SecondaryButton>
);
