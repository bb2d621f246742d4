import type { RefObject } from "react";
import { useFormContext } from "react-hook-form";
import { doubtIfLost } from "@/core/api/client";
import { useOfferEnd } from "@/core/countdown";
import { useShowReceipt } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import { useStandsHere } from "@/core/place";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import type { ClubInitiateConversionRecord } from "./api";
import type { useClubConvertMutation } from "./queries";

interface ConfirmConversionSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  quote?: ClubInitiateConversionRecord;
  conversion: ReturnType<typeof useClubConvertMutation>;
}

/** Closes when its quote runs out; the customer then asks for a new one. */
export function ConfirmConversionSheet({ ref, quote, conversion }: ConfirmConversionSheetProps) {
  const { mutateAsync, isPending } = conversion;
  const { reset } = useFormContext();
  const onePress = useOnePress();
  const showReceipt = useShowReceipt();
  const standsHere = useStandsHere();

  const { trackingId = "", expireDateTime = 0 } = quote ?? {};
  // What is being converted no longer runs out.
  useOfferEnd(isPending ? 0 : expireDateTime * 1000, () => ref.current?.dismiss());

  const convert = async () => {
    try {
      const { data } = await doubtIfLost(mutateAsync({ payload: { trackingId } }), reset);
      await showReceipt(data.data.archiveId);
    } catch (error) {
      if (standsHere()) ref.current?.dismiss();
      throw error;
    }
  };

  return (
    <SummaryBottomSheet
      ref={ref}
      title="تایید تبدیل"
      summary={quote}
      confirmText="تایید و تبدیل"
      isConfirming={isPending}
      onConfirm={() => void onePress(convert)}
    />
  );
}
