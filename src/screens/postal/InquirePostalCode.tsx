import { type RefObject, useEffect, useState } from "react";
import { useFormContext, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import * as yup from "yup";
import { ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { getErrorDetail } from "@/core/api/client";
import { RefusedRead } from "@/core/api/failed-read";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import { SecondaryButton } from "@/design/controls/Button";
import { InputController } from "@/design/controls/Input";
import { vs } from "@/design/scale";
import { useInquirePostalCodeMutation } from "@/screens/info/queries";

export const postalCodeInquiredField = "postalCodeInquired";
export const postalCodeInquiredSchema = yup.boolean().default(false);
export const ADDRESS_INPUT_ROWS = 3;
export const POSTAL_CODE_INQUIRY_ERROR = "لطفا ابتدا کد پستی را استعلام کنید";

const INVALID_POSTAL_CODE = "کد پستی وارد شده معتبر نیست.";
const CODE_LENGTH = 10;

/** For forms that need the bank's word for a postal code. It lets everything pass until the form arms it. */
export const createPostalCodeInquiryTest = (armed: RefObject<boolean>): yup.TestConfig<string | undefined> => ({
  name: "postal-inquiry",
  message: POSTAL_CODE_INQUIRY_ERROR,
  test: (code, { parent, createError }) => {
    if (!armed.current || parent[postalCodeInquiredField] === true) return true;
    return code?.length === CODE_LENGTH ? false : createError({ message: INVALID_POSTAL_CODE });
  },
});

/**
 * Asks the bank for the address behind a postal code. It stands in a form with `postalCode`, `postalCodeInquired` and
 * `address`; a code that was asked for stays as it is until the customer clears it.
 */
export function InquirePostalCode({ isLoading = false }: { isLoading?: boolean }) {
  const { getValues, setValue, setError, clearErrors } = useFormContext();
  const { mutateAsync, isPending } = useInquirePostalCodeMutation();
  const { onePress } = usePress();
  const code: string = useWatch({ name: "postalCode" }) ?? "";
  const [inquiredCode, setInquiredCode] = useState("");
  // A form that is filled from elsewhere brings a code that nobody has asked for.
  const isInquired = inquiredCode !== "" && inquiredCode === code;

  useEffect(() => {
    if (Boolean(getValues(postalCodeInquiredField)) === isInquired) return;
    setValue(postalCodeInquiredField, isInquired, { shouldValidate: true });
  }, [isInquired, getValues, setValue]);

  const inquire = async () => {
    try {
      const { data } = await mutateAsync({ postalCode: code });
      void traceIt(ADTRACE_EVENTS.tk_signup_post_code_done);
      if (getValues("postalCode") !== code) return;
      setInquiredCode(code);
      clearErrors("postalCode");
      if (data.data) setValue("address", data.data, { shouldValidate: true });
    } catch (error) {
      void traceFail(ADTRACE_EVENTS.tk_signup_post_code_error, error);
      if (error instanceof RefusedRead && getValues("postalCode") === code)
        setError("postalCode", { message: getErrorDetail(error) ?? INVALID_POSTAL_CODE });
      throw error;
    }
  };
  const clear = () => {
    setInquiredCode("");
    setValue("postalCode", "");
    clearErrors("postalCode");
  };

  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <InputController
          name="postalCode"
          label="کدپستی"
          placeholder="کدپستی خود را وارد کنید"
          helperText="مثال: 1234567890"
          keyboardType="number-pad"
          onlyNumbers
          maxLength={CODE_LENGTH}
          isLoading={isLoading}
          disabled={isPending || isInquired}
        />
      </View>
      {isInquired ? (
        <SecondaryButton onPress={clear} style={styles.button}>
          {t("common:buttons.clear")}
        </SecondaryButton>
      ) : (
        <SecondaryButton
          disabled={code.length !== CODE_LENGTH}
          isLoading={isPending}
          onPress={() => void onePress(inquire)}
          style={styles.button}
        >
          {t("common:buttons.inquire")}
        </SecondaryButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: vs(8) },
  field: { flex: 1 },
  // In line with the box of the field, which stands under its label.
  button: { width: "25%", marginTop: vs(28) },
});
