import { yupResolver } from "@hookform/resolvers/yup";
import { useWatch } from "react-hook-form";
import * as yup from "yup";
import { getMobileProvider, normalizeMobileNumber } from "@/core/format/numbers";
import { useParams } from "@/core/navigation";
import "@/core/validation";
import { useAppForm } from "@/design/controls/form";
import { Body4 } from "@/design/text";
import { type FavoriteItem, IFavoriteType } from "@/screens/favorites/api";
import { FavoriteInput } from "@/screens/favorites/FavoriteInput";
import { OperatorSelectors } from "@/screens/top-up/OperatorSelectors";
import { SIM_OPERATORS } from "@/screens/top-up/operators";
import { BillHeader } from "./BillHeader";
import { BillInquiryLayout } from "./BillInquiryLayout";
import {
  getMobileBillType,
  IBillPhoneType,
  isMobileBillType,
  MOBILE_BILL_SUB_TYPES,
  type MobileBillType,
} from "./kinds";
import { openBillFavorite, requestOfFavorite } from "./open-bill-favorite";

const OPERATORS = SIM_OPERATORS.map(({ name, title }) => ({
  id: IBillPhoneType[`MOBILE_${name}`],
  name,
  persianName: title,
}));
const FAVORITE_TYPES = [IFavoriteType.BILL, IFavoriteType.PHONE];

const schema = yup.object({
  type: yup.mixed<MobileBillType>().required(),
  phoneNumber: yup.string().required().label("شماره تلفن همراه"),
});

/** The bills of the smaller operators come from the second one. */
const guessType = (phoneNumber: string) =>
  getMobileBillType(phoneNumber) ?? (getMobileProvider(phoneNumber) ? IBillPhoneType.MOBILE_MTN : undefined);

export function MobileBillPage() {
  const params = useParams();
  const number = params.phoneNumber ?? "";
  // Saved numbers lead here from other pages, and then have to show in the form.
  return <MobileBill key={number} givenNumber={number} givenType={params.type} />;
}

function MobileBill({ givenNumber, givenType }: { givenNumber: string; givenType?: string }) {
  const form = useAppForm({
    defaultValues: {
      phoneNumber: normalizeMobileNumber(givenNumber),
      type: isMobileBillType(givenType) ? givenType : (guessType(givenNumber) ?? IBillPhoneType.MOBILE_MCI),
    },
    resolver: yupResolver(schema),
  });
  const chosen = useWatch({ control: form.control, name: "type" });

  const followNumber = (phoneNumber: string) => {
    const type = guessType(phoneNumber);
    if (type) form.setValue("type", type);
  };
  const takeFavorite = ({ type, subType, value }: FavoriteItem) => {
    if (type !== IFavoriteType.PHONE && !isMobileBillType(subType)) return;
    form.setValue("phoneNumber", normalizeMobileNumber(value), { shouldDirty: true, shouldValidate: true });
    // A number may have moved to another network since it was given out.
    if (isMobileBillType(subType)) form.setValue("type", subType);
    else followNumber(value);
  };

  return (
    <>
      <BillHeader title="پرداخت قبض تلفن همراه" />
      <BillInquiryLayout
        form={form}
        toRequest={({ type, phoneNumber }) => ({ type, phoneNumber: normalizeMobileNumber(phoneNumber) })}
        subTypes={MOBILE_BILL_SUB_TYPES}
        favoriteTypes={FAVORITE_TYPES}
        onPressFavorite={(item) => (requestOfFavorite(item) ? openBillFavorite(item) : takeFavorite(item))}
      >
        {(submit) => (
          <>
            <FavoriteInput
              name="phoneNumber"
              label="تلفن همراه"
              placeholder="شماره تلفن همراه را وارد کنید"
              types={FAVORITE_TYPES}
              subTypes={MOBILE_BILL_SUB_TYPES}
              onPressFavorite={takeFavorite}
              onChangeText={followNumber}
              onlyNumbers
              inputMode="numeric"
              maxLength={12}
              enableLtr
              returnKeyType="done"
              onSubmitEditing={submit}
            />
            <Body4 color="$textColorLight">در صورت ترابرد، اپراتور جدید خود را انتخاب کنید.</Body4>
            <OperatorSelectors
              operators={OPERATORS}
              value={chosen}
              onSelect={(type) => form.setValue("type", type as MobileBillType)}
            />
          </>
        )}
      </BillInquiryLayout>
    </>
  );
}
