/*
 * Puts the shared amount fields and a submit button straight on the page, for a gift to a charity
 * and not to one of its campaigns. One form and one mutation serve the card: pressing the button
 * and finishing in the keyboard both call the same `submit`, and while the request is pending the
 * fields are locked.
 */
import { FormProvider } from "react-hook-form";
import { PrimaryButton } from "@/design/controls/Button";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1 } from "@/design/text";
import type { CharityRecord } from "./api";
import { DonateAmountFields } from "./DonateAmountFields";
import { useDonateAmountForm } from "./donate-amount";
import { useInitiateDirectDonationMutation, useQuickAmounts } from "./queries";
import { useDonation } from "./useDonation";

interface DirectDonateCardProps {
  charity: CharityRecord;
  quickAmounts?: number[];
}

/** Takes a gift to the charity itself. */
export function DirectDonateCard({ charity, quickAmounts }: DirectDonateCardProps) {
  const styles = useStyles();
  const presets = useQuickAmounts(quickAmounts);
  // Limits come from the charity's record and apply to direct gifts only; campaigns carry their
  // own.
  const form = useDonateAmountForm({ minAmount: charity.minDirectDonation, maxAmount: charity.maxDirectDonation });
  const mutation = useInitiateDirectDonationMutation();
  // Joins form, mutation and charity id into the one function that both ways of submitting use.
  const submit = useDonation({ form, mutation, id: charity.id });
  return (
    <FormProvider {...form}>
      <LockedWhile busy={mutation.isPending} style={styles.card}>
        <Body1 isHeading>کمک مستقیم به خیریه</Body1>
        <DonateAmountFields presets={presets} onSubmit={submit} />
        <PrimaryButton isLoading={mutation.isPending} onPress={submit} style={styles.button}>
          ادامه
        </PrimaryButton>
      </LockedWhile>
    </FormProvider>
  );
}

/**
 * There is no bottom padding, as the button's margin makes that space. Above the button the margin
 * adds to the gap: 16 + 16 = 32 before scaling.
 */
const useStyles = createStyles((theme) => ({
  card: {
    gap: vs(16),
    marginHorizontal: PAGE_PX,
    paddingTop: vs(12),
    paddingHorizontal: PAGE_PX,
    borderWidth: 1,
    borderColor: theme.B800,
    borderRadius: vs(12),
  },
  button: { marginVertical: vs(16) },
}));
