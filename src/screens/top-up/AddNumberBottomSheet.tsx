import { yupResolver } from "@hookform/resolvers/yup";
import { type RefObject, useState } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import * as yup from "yup";
import { normalizeMobileNumber } from "@/core/format/numbers";
import "@/core/validation";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PagedBottomSheet } from "@/design/frames/PagedBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { Body4 } from "@/design/text";
import type { ISimTypeEnum } from "./api";
import { OperatorSelectors } from "./OperatorSelectors";
import { getOperatorIdFromPhone } from "./operators";
import { useGetOperatorListQuery } from "./queries";
import { SIM_TYPE_SHEET_TITLE, SimTypeMenu } from "./SimTypeMenu";

export interface TopUpNumber {
  phone: string;
  operatorId: string;
  /** Only where it was asked for. */
  simType?: ISimTypeEnum;
}

interface AddNumberBottomSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  onSubmit: (number: TopUpNumber) => void;
  phoneLabel?: string;
  showSimType?: boolean;
  /** A number that only lacks its operator. */
  initialValues?: { phone: string };
  onDismiss?: () => void;
}

const schema = yup.object({ phone: yup.string().required().label("شماره همراه") });

/** Asks for a number that is not among the saved ones. */
export function AddNumberBottomSheet({
  ref,
  onSubmit,
  phoneLabel = "مقصد شارژ",
  showSimType = false,
  initialValues,
  onDismiss,
}: AddNumberBottomSheetProps) {
  const [page, setPage] = useState<"PHONE" | "SIM_TYPE">("PHONE");
  const form = useAppForm({
    mode: "onChange",
    values: { phone: initialValues?.phone ?? "" },
    resolver: yupResolver(schema),
  });
  const { data: operators = [], isLoading, refetch } = useGetOperatorListQuery();
  const [chosenId, setChosenId] = useState("");
  const phone = useWatch({ control: form.control, name: "phone" });
  // The list may come after the number was typed.
  const operatorId = chosenId || getOperatorIdFromPhone(operators, phone) || operators[0]?.id || "";

  const submit = (simType?: ISimTypeEnum) => {
    onSubmit({ phone: normalizeMobileNumber(form.getValues("phone")), operatorId, simType });
    ref.current?.dismiss();
  };
  const confirm = async () => {
    if (!(await form.trigger(undefined, { shouldFocus: true })) || !operatorId) return;
    if (showSimType) setPage("SIM_TYPE");
    else submit();
  };

  const isPhonePage = page === "PHONE";
  const backToPhone = () => setPage("PHONE");
  return (
    <PagedBottomSheet
      ref={ref}
      title={isPhonePage ? "شماره جدید" : SIM_TYPE_SHEET_TITLE}
      snapPoints={[vs(384)]}
      px={isPhonePage ? PAGE_PX : 0}
      onBack={isPhonePage ? undefined : backToPhone}
      onClose={() => {
        form.reset({ phone: "" });
        setChosenId("");
        backToPhone();
        onDismiss?.();
      }}
      containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
      footerComponent={
        isPhonePage
          ? (props) => (
              <BottomSheetFooter {...props}>
                <PrimaryButton isLoading={isLoading} style={{ width: "100%" }} onPress={() => void confirm()}>
                  تایید و ادامه
                </PrimaryButton>
              </BottomSheetFooter>
            )
          : undefined
      }
    >
      {isPhonePage ? (
        <>
          <InputController
            name="phone"
            label={phoneLabel}
            placeholder="شماره تلفن همراه مقصد را وارد کنید"
            // Keeps the line that an error takes.
            helperText=" "
            onlyNumbers
            maxLength={12}
            inputMode="numeric"
            enableLtr
            returnKeyType="done"
            onSubmitEditing={() => void confirm()}
            onChangeText={(typed) => {
              const operatorOfNumber = getOperatorIdFromPhone(operators, typed);
              if (operatorOfNumber) setChosenId(operatorOfNumber);
            }}
          />
          <Body4 color="$textColorLight" style={{ paddingBottom: vs(12) }}>
            در صورت ترابرد، اپراتور جدید خود را انتخاب کنید.
          </Body4>
          {!isLoading && operators.length === 0 ? (
            <SecondaryButton onPress={() => void refetch()}>تلاش دوباره</SecondaryButton>
          ) : (
            <OperatorSelectors operators={operators} value={operatorId} onSelect={setChosenId} />
          )}
        </>
      ) : (
        <SimTypeMenu onSelect={submit} />
      )}
    </PagedBottomSheet>
  );
}
