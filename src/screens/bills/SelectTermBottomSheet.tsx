import type { RefObject } from "react";
import { PrimaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import type { BillTerm } from "./api";
import { BillTermRow } from "./BillTermRow";

interface SelectTermBottomSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  options: BillTerm[];
  /** The place of the chosen one. */
  value: number;
  onChange: (index: number) => void;
  onConfirm: () => void;
  isPending: boolean;
}

/** Asks which period of a bill to pay. */
export function SelectTermBottomSheet({
  ref,
  options,
  value,
  onChange,
  onConfirm,
  isPending,
}: SelectTermBottomSheetProps) {
  return (
    <CommonBottomSheet
      ref={ref}
      title="انتخاب دوره پرداخت"
      enabledContentSize
      px={0}
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <PrimaryButton isLoading={isPending} onPress={onConfirm} style={{ width: "100%" }}>
            تایید و ادامه
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      <LockedWhile busy={isPending} role="radiogroup" aria-label="انتخاب دوره پرداخت">
        {options.map(({ item, payable }, index) => (
          <BillTermRow
            key={index}
            title={item?.persianName ?? ""}
            amount={item?.value ?? ""}
            checked={index === value}
            payable={payable}
            onPress={() => onChange(index)}
            isLast={index === options.length - 1}
          />
        ))}
      </LockedWhile>
    </CommonBottomSheet>
  );
}
