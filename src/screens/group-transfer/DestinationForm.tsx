import { yupResolver } from "@hookform/resolvers/yup";
import { useRef } from "react";
import { FormProvider, useFormState } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import { faLocale, TRANSACTION_DEPOSIT_ID_MAX_LENGTH } from "@/core/validation";
import { PrimaryButton, PrimaryGradientButton } from "@/design/controls/Button";
import { CurrencyInput } from "@/design/controls/CurrencyInput";
import { useAppForm } from "@/design/controls/form";
import { FormInput } from "@/design/controls/FormInput";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { vs } from "@/design/scale";
import { PlusTile } from "@/icons/PlusTile";
import { useAddGroupTransferRecipientMutation } from "./queries";
import { ReasonsField } from "./ReasonsField";

const TITLE = "افزودن مقصد";

const schema = yup.object({
  recipientIdentifier: yup.string().required().label("مقصد"),
  amount: yup.string().required(faLocale.mixed.notType).minPrice(10).label("مبلغ تراکنش"),
  reasonCode: yup.string().required().label("بابت"),
  reasonCodeLabel: yup.string().required().label("بابت"),
  depositId: yup.string().nullable().label("شناسه واریز"),
});

const emptyForm = { recipientIdentifier: "", amount: "", reasonCode: "", reasonCodeLabel: "", depositId: "" };

/** The button that adds a recipient, with the sheet that asks for the details. */
export function DestinationForm({ trackingId }: { trackingId: string }) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const form = useAppForm({
    mode: "all",
    reValidateMode: "onChange",
    defaultValues: emptyForm,
    resolver: yupResolver(schema),
  });
  const { isValid } = useFormState({ control: form.control });
  const { mutateAsync: add, isPending } = useAddGroupTransferRecipientMutation();
  const { onePress, nextStep } = usePress();

  const save = async (recipient: yup.InferType<typeof schema>) => {
    await add({ payload: { trackingId, ...recipient } });
    form.reset(emptyForm);
    nextStep(() => sheet.current?.dismiss());
  };

  return (
    <>
      <PrimaryGradientButton
        fullWidth
        iconAfter={<PlusTile size={vs(36)} color="white" disabledBackground />}
        onPress={() => sheet.current?.present()}
      >
        {TITLE}
      </PrimaryGradientButton>
      <CommonBottomSheet
        ref={sheet}
        title={TITLE}
        enabledContentSize
        containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
        footerComponent={(props) => (
          <BottomSheetFooter {...props}>
            <PrimaryButton
              disabled={!isValid}
              isLoading={isPending}
              onPress={() => void onePress(form.handleSubmit(save))}
              style={styles.submit}
            >
              {t("common:buttons.submit")}
            </PrimaryButton>
          </BottomSheetFooter>
        )}
      >
        <LockedWhile busy={isPending} style={styles.fields}>
          <FormInput
            name="recipientIdentifier"
            label="مقصد"
            placeholder="شماره شبا"
            onlyNumbers
            inputMode="numeric"
            autoComplete="off"
          />
          <CurrencyInput name="amount" label="مبلغ تراکنش" />
          <ReasonsField name="reasonCode" label="بابت*" />
          <FormInput
            name="depositId"
            label="شناسه واریز"
            placeholder="اختیاری"
            maxLength={TRANSACTION_DEPOSIT_ID_MAX_LENGTH}
          />
        </LockedWhile>
      </CommonBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  fields: { gap: vs(12) },
  submit: { width: "100%" },
});
