import type { RefObject } from "react";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { vs } from "@/design/scale";
import { ISimTypeEnum } from "./api";

export const SIM_TYPE_SHEET_TITLE = "نوع سیم‌کارت";

const SIM_TYPE_OPTIONS = [
  { title: "اعتباری", value: ISimTypeEnum.Credit },
  { title: "دائمی", value: ISimTypeEnum.Permanent },
  { title: "دیتا", value: ISimTypeEnum.TDLTE },
];

interface SimTypeMenuProps {
  onSelect: (simType: ISimTypeEnum) => void;
}

export function SimTypeMenu({ onSelect }: SimTypeMenuProps) {
  return (
    <BottomSheetMenu items={SIM_TYPE_OPTIONS.map(({ title, value }) => ({ title, onPress: () => onSelect(value) }))} />
  );
}

interface SimTypeBottomSheetProps extends SimTypeMenuProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  onDismiss: () => void;
}

/** Asks for what the number alone doesn't tell. */
export function SimTypeBottomSheet({ ref, onSelect, onDismiss }: SimTypeBottomSheetProps) {
  return (
    <CommonBottomSheet ref={ref} title={SIM_TYPE_SHEET_TITLE} snapPoints={[vs(300)]} px={0} onClose={onDismiss}>
      <SimTypeMenu
        onSelect={(simType) => {
          onSelect(simType);
          ref.current?.dismiss();
        }}
      />
    </CommonBottomSheet>
  );
}
