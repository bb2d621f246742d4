import { yupResolver } from "@hookform/resolvers/yup";
import { Stack } from "expo-router";
import { useRef } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { CurrencyInputController } from "@/design/controls/CurrencyInput";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { IFavoriteType } from "@/screens/favorites/api";
import type { TransferTypeEnum } from "@/screens/smart-transfer/api";
import { useTransferInitiateMutation, useTransferTypeMutation } from "@/screens/smart-transfer/queries";
import { useRecipientIdentifierLookup } from "@/screens/smart-transfer/useRecipientIdentifierLookup";
import { CopiedDestinationSheet } from "./CopiedDestinationSheet";
import { DestinationField } from "./DestinationField";
import { TypesSheet } from "./TypesSheet";

const schema = yup.object({
  recipientIdentifier: yup.string().required().label("مقصد انتقال"),
  amount: yup.string().minPrice(1).required().label("مبلغ انتقال"),
});

const byUser = { shouldDirty: true, shouldValidate: true };

/** Starts a transfer from the account: to whom, how much, and by which method. */
export function Banking() {
  const form = useAppForm({ defaultValues: { recipientIdentifier: "", amount: "" }, resolver: yupResolver(schema) });
  const recipientIdentifier = useWatch({ control: form.control, name: "recipientIdentifier" });
  const recipient = useRecipientIdentifierLookup();
  const methodsSheet = useRef<CommonBottomSheetRef>(null);
  const { onePress, nextStep } = usePress();
  const initiate = useTransferInitiateMutation();
  const chooseType = useTransferTypeMutation();
  const { trackingId = "", types = [] } = initiate.data?.data.data ?? {};

  const start = async ({ recipientIdentifier: typed, amount }: yup.InferType<typeof schema>) => {
    // What was typed before the configuration arrived still lacks its normal form.
    const destination = recipient.normalizeRecipientText(typed) ?? typed;
    await initiate.mutateAsync({ payload: { recipientIdentifier: destination, amount } });
    nextStep(() => methodsSheet.current?.present());
  };
  const submit = () => void onePress(form.handleSubmit(start));

  const choose = async (type: TransferTypeEnum) => {
    const { data } = await chooseType.mutateAsync({ payload: { trackingId, type } });
    const isFav = String(data.data?.recipientInfo?.saveAsFavorite === true);
    methodsSheet.current?.dismiss();
    nextStep({ pathname: "/smart-transfer/banking/transfer", params: { trackingId, type, isFav } });
  };

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "انتقال هوشمند" }} />
      <ScrollableYStack>
        <LockedWhile busy={initiate.isPending} style={styles.page}>
          <DestinationField
            lookup={recipient}
            label="مقصد انتقال"
            placeholder="کارت، شبا یا حساب مقصد را وارد کنید"
            types={[IFavoriteType.ACCOUNT, IFavoriteType.CARD, IFavoriteType.IBAN]}
            onPressFavorite={({ value, bankInfo }) => {
              if (!value) return;
              form.setValue("recipientIdentifier", value, byUser);
              recipient.applyBankInfo(value, bankInfo);
            }}
          />
          <CurrencyInputController
            name="amount"
            label="مبلغ انتقال"
            placeholder="مبلغ مورد نظر خود را وارد کنید"
            onSubmitEditing={submit}
          />
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton isLoading={initiate.isPending} onPress={submit}>
          {t("common:buttons.submitAndContinue")}
        </PrimaryButton>
      </ScreenFooter>
      <TypesSheet
        ref={methodsSheet}
        types={types}
        pendingType={chooseType.isPending ? chooseType.variables.payload.type : undefined}
        onChoose={(type) => void onePress(() => choose(type))}
      />
      <CopiedDestinationSheet
        currentIdentifier={recipientIdentifier}
        isBusy={initiate.isPending}
        onConfirm={({ identifier, queryInfo }) => {
          form.setValue("recipientIdentifier", identifier, byUser);
          recipient.applyQueryInfo(queryInfo);
        }}
      />
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(16) },
});
