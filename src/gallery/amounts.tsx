/*
 * Shows the currency fields and texts with empty, ordinary, huge, failing and zero amounts, all
 * bound to one form by their names.
 */
import { FormProvider, useForm } from "react-hook-form";
import { CurrencyInput, CurrencyInputController, CurrencyText } from "@/design/controls/CurrencyInput";

export default function AmountsGallery() {
  // Amounts are kept as strings: `large` has 21 digits, while a JavaScript number is exact only up
  // to about 16. `errors` puts the message on `wrong` from the start, without a validation run.
  const form = useForm({
    defaultValues: {
      empty: "",
      filled: "12500005",
      large: "123456789012345678901",
      wrong: "500",
      light: "1234567",
      zero: "0",
    },
    errors: { wrong: { type: "min", message: "حداقل مبلغ باید بیشتر از ۱۰٬۰۰۰ ریال باشد." } },
  });
  // Two fields are called `filled`, so the disabled one shows the same form value as the one that
  // can be edited.
  return (
    <FormProvider {...form}>
      <CurrencyInputController
        name="empty"
        label="مبلغ (حداکثر ۱۰٬۰۰۰ ریال)"
        placeholder="مبلغ به ریال"
        maxNumber={10000}
      />
      <CurrencyInputController name="filled" label="مبلغ" />
      <CurrencyInputController name="large" label="مبلغ بسیار بزرگ" />
      <CurrencyInputController name="wrong" label="مبلغ با خطا" />
      <CurrencyInputController name="filled" label="مبلغ غیرفعال" disabled helperText="راهنمای فیلد" />
      <CurrencyInput name="light" label="مبلغ انتقال" />
      <CurrencyInput name="zero" label="مبلغ صفر" />
      <CurrencyText value={15} showRialPart={false} />
      <CurrencyText value={25_500_000} compact />
    </FormProvider>
  );
}
