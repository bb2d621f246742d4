import { useFormContext, useWatch } from "react-hook-form";
import { IconButton } from "@/design/controls/Button";
import { InputController } from "@/design/controls/Input";
import { PickerArea } from "@/design/controls/PickerArea";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import { ChevronDown } from "@/icons/ChevronDown";
import { Drop } from "@/icons/Drop";
import { Electricity } from "@/icons/Electricity";
import { Gas } from "@/icons/Gas";
import { Mobile } from "@/icons/Mobile";
import { Landline } from "@/icons/Landline";
import { IBillPhoneType, IBillUtilityType } from "@/screens/bills/kinds";
import { type FavoriteForm, MAX_DESCRIPTION_LENGTH } from "./form";

const BILL_TYPE_OPTIONS = [
  { type: IBillUtilityType.WATER, label: "آب", icon: Drop },
  { type: IBillUtilityType.ELECTRICITY, label: "برق", icon: Electricity },
  { type: IBillUtilityType.GAS, label: "گاز", icon: Gas },
  { type: IBillPhoneType.MOBILE_MCI, label: "تلفن همراه اول", icon: Mobile },
  { type: IBillPhoneType.MOBILE_MTN, label: "تلفن ایرانسل", icon: Mobile },
  { type: IBillPhoneType.MOBILE_RIGHTEL, label: "تلفن رایتل", icon: Mobile },
  { type: IBillPhoneType.PHONE_LANDLINE, label: "تلفن ثابت", icon: Landline },
];

const labelOf = (subType: string) => BILL_TYPE_OPTIONS.find(({ type }) => type === subType)?.label ?? "";

export function Bill({ onOpenBillType }: { onOpenBillType: () => void }) {
  const subType = useWatch<FavoriteForm, "subType">({ name: "subType" });
  return (
    <>
      <PickerArea name="subType" label="نوع قبض" value={labelOf(subType)} onPress={onOpenBillType}>
        <InputController
          name="subType"
          label="نوع قبض"
          placeholder="نوع قبض را انتخاب کنید"
          formatValue={labelOf}
          disablePointerEvents
          disableClearable
          endIcon={
            <IconButton>
              <ChevronDown />
            </IconButton>
          }
        />
      </PickerArea>
      <InputController
        name="value"
        label="شناسه قبض"
        placeholder="شناسه قبض را وارد کنید"
        onlyNumbers
        maxLength={128}
        inputMode="numeric"
        enableLtr
      />
      <InputController
        name="description"
        label="شرح"
        placeholder="شرح را وارد کنید"
        maxLength={MAX_DESCRIPTION_LENGTH}
      />
    </>
  );
}

/** Fills in the kind of the bill. */
export function BillTypeMenu({ onChosen }: { onChosen: () => void }) {
  const { setValue } = useFormContext<FavoriteForm>();
  const choose = (type: string) => {
    setValue("subType", type, { shouldValidate: true });
    onChosen();
  };
  return (
    <BottomSheetMenu
      items={BILL_TYPE_OPTIONS.map(({ type, label, icon }) => ({ title: label, icon, onPress: () => choose(type) }))}
    />
  );
}
