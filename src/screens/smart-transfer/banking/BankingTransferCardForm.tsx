import { yupResolver } from "@hookform/resolvers/yup";
import { useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import * as yup from "yup";
import { getExpirationDate } from "@/core/format/numbers";
import "@/core/validation";
import { useAppForm } from "@/design/controls/form";
import { InputController, type InputControllerProps, PasswordInputController } from "@/design/controls/Input";
import { vs } from "@/design/scale";
import { useGetCardListQuery } from "@/screens/cards/queries";
import { TransferForm } from "@/screens/smart-transfer/TransferForm";

const isMonth = (text: string) => !text || (Number(text) >= 1 && Number(text) <= 12);

const schema = yup
  .object({
    expirationMonth: yup.string().required().test("month", "ماه انقضای کارت معتبر نیست", isMonth).label("ماه"),
    expirationYear: yup.string().required().label("سال"),
    cvv2: yup.string().required().label("CVV2"),
    description: yup.string().defined(),
    saveAsFavorite: yup.boolean().required(),
  })
  .noUnknown();

type CardValues = yup.InferType<typeof schema>;

interface BankingTransferCardFormProps {
  onSubmit: (
    values: Omit<CardValues, "expirationMonth" | "expirationYear"> & { expirationDate: string },
  ) => Promise<unknown>;
  saveAsFavorite?: boolean;
  isLoading?: boolean;
}

/** The details of a transfer that is drawn on the customer's card. */
export function BankingTransferCardForm({ onSubmit, saveAsFavorite = false, isLoading }: BankingTransferCardFormProps) {
  const form = useAppForm({
    mode: "onChange",
    reValidateMode: "onChange",
    defaultValues: { expirationMonth: "", expirationYear: "", cvv2: "", description: "", saveAsFavorite },
    resolver: yupResolver(schema),
  });
  useCardExpiry((year, month) => {
    if (isLoading) return;
    if (year) form.setValue("expirationYear", year, { shouldValidate: true });
    if (month) form.setValue("expirationMonth", month, { shouldValidate: true });
  });

  const goOnTo = (next: keyof CardValues) => (text: string) => {
    if (text.length === 2) form.setFocus(next);
  };
  return (
    <TransferForm
      form={form}
      isLoading={isLoading}
      onSubmit={({ expirationYear, expirationMonth, ...values }) =>
        onSubmit({ ...values, expirationDate: getExpirationDate(expirationYear, expirationMonth) })
      }
    >
      <View style={styles.expiry}>
        <ExpiryInput
          name="expirationMonth"
          label="تاریخ انقضا"
          accessibilityLabel="ماه انقضا"
          placeholder="ماه"
          onChangeText={goOnTo("expirationYear")}
        />
        <ExpiryInput
          name="expirationYear"
          label=" "
          accessibilityLabel="سال انقضا"
          placeholder="سال"
          onChangeText={goOnTo("cvv2")}
        />
      </View>
      <PasswordInputController
        name="cvv2"
        label="CVV2*"
        placeholder="CVV2"
        inputMode="numeric"
        // Named as what it is: a browser would offer to keep a password.
        autoComplete="cc-csc"
      />
    </TransferForm>
  );
}

const ExpiryInput = (props: InputControllerProps) => (
  <InputController
    {...props}
    flex={1}
    onlyNumbers
    maxLength={2}
    inputMode="numeric"
    enableCenter
    enableLtr
    disableClearable
  />
);

/** Fills in the expiry of the customer's own card once it is known, and again when it has changed. */
function useCardExpiry(fill: (year?: string, month?: string) => void) {
  const expirationDate = useGetCardListQuery().data?.[0]?.expirationDate;
  const filledIn = useRef<string>(undefined);
  const fillIn = useEffectEvent((date: string) => {
    // The query forgets while another screen is in front; what the customer typed meanwhile must outlive that.
    if (date === filledIn.current) return;
    filledIn.current = date;
    const [year, month] = date.split("/");
    fill(year, month);
  });
  useEffect(() => {
    if (expirationDate) fillIn(expirationDate);
  }, [expirationDate]);
}

const styles = StyleSheet.create({ expiry: { flexDirection: "row", gap: vs(16) } });
