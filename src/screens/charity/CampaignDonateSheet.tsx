/*
 * Wraps the shared amount fields in a bottom sheet and sends the gift to a campaign. The form, the
 * mutation and the submit function are made here, outside the sheet's content, because the fields
 * and the footer's button both need them.
 */
import type { RefObject } from "react";
import { FormProvider } from "react-hook-form";
import { PrimaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { DonateAmountFields } from "./DonateAmountFields";
import { useDonateAmountForm } from "./donate-amount";
import { useInitiateCampaignDonationMutation } from "./queries";
import { useDonation } from "./useDonation";

interface CampaignDonateSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  campaignId: string;
  presets: number[];
  minAmount?: number;
  maxAmount?: number;
}

/** Asks how much to give to a campaign. */
export function CampaignDonateSheet({ ref, campaignId, presets, minAmount, maxAmount }: CampaignDonateSheetProps) {
  // The limits are the campaign's own and either may be undefined.
  const form = useDonateAmountForm({ minAmount, maxAmount });
  const mutation = useInitiateCampaignDonationMutation();
  // The ref is read when the callback runs, not at render, when the sheet may not have filled it
  // yet. `DirectDonateCard` passes no such callback, as it has nothing to close.
  const submit = useDonation({ form, mutation, id: campaignId, beforePayment: () => ref.current?.dismiss() });
  // The provider goes in through `containerComponent`, so that it wraps what the sheet renders and
  // `DonateAmountFields` finds the form in its context. The footer doesn't depend on that: it
  // takes `submit` and `mutation` from this scope.
  return (
    <CommonBottomSheet
      ref={ref}
      title="مشارکت در پویش"
      enabledContentSize
      containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <PrimaryButton isLoading={mutation.isPending} onPress={submit} style={{ width: "100%" }}>
            ادامه
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      <LockedWhile busy={mutation.isPending}>
        <DonateAmountFields presets={presets} onSubmit={submit} />
      </LockedWhile>
    </CommonBottomSheet>
  );
}
