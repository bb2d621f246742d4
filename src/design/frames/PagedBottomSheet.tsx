import { IconButton } from "@/design/controls/Button";
import { ArrowRight } from "@/icons/ArrowRight";
import { CommonBottomSheet, type CommonBottomSheetProps } from "./CommonBottomSheet";

interface PagedBottomSheetProps extends Omit<CommonBottomSheetProps, "iconLead" | "disableBackdropClose"> {
  /** Leads back from an inner page; the first one has none. */
  onBack: (() => void) | undefined;
}

/** A sheet that turns from page to page. A tap beside an inner one closes nothing, lest work in it be lost. */
export function PagedBottomSheet({ onBack, ...sheet }: PagedBottomSheetProps) {
  return (
    <CommonBottomSheet
      {...sheet}
      disableBackdropClose={onBack !== undefined}
      iconLead={
        onBack ? (
          <IconButton aria-label="بازگشت" onPress={onBack}>
            <ArrowRight />
          </IconButton>
        ) : null
      }
    />
  );
}
