/*
 * Shows the text fields in their variants. Those bound to the form find their value and error by
 * name, while the plain `Input`s get theirs from props, several of them from the single `text`
 * state. The same form value is shown by different kinds of field, which makes them easy to
 * compare.
 */
import { useState } from "react";
import { FormProvider } from "react-hook-form";
import { formatNumberWithSeparator, sanitizeNumbers } from "@/core/format/numbers";
import { useAppForm } from "@/design/controls/form";
import { FormInput, SearchInput } from "@/design/controls/FormInput";
import { Input, InputController, PasswordInputController } from "@/design/controls/Input";
import { Rial } from "@/icons/Rial";
import { Search } from "@/icons/Search";

export default function FieldsGallery() {
  // `amount` is held without separators, and each of its two fields groups the digits in its own
  // way. `failing` is a string because a number would lose the leading zeros of "0012"; its error
  // is set from the start and belongs to both fields of that name.
  const form = useAppForm({
    defaultValues: { mobile: "", amount: "1250000", password: "secret", failing: "0012" },
    errors: { failing: { type: "validate", message: "کد ملی معتبر نیست." } },
  });
  // Shared by the search, disabled and multi-line inputs, so typing in one, or clearing the
  // search, changes all three.
  const [text, setText] = useState("متن نوشته شده");
  // `onChange` receives an event with `target.value`, as in a browser, and not the bare string
  // that React Native's `onChangeText` gives.
  const plain = { value: text, onChange: (event: { target: { value: string } }) => setText(event.target.value) };
  // The inputs with a fixed `value` have no `onChange`, so what is typed there isn't kept by this
  // page; `disableClearable` goes with them, as there is nothing to clear.
  return (
    <FormProvider {...form}>
      <InputController
        name="mobile"
        label="شماره همراه"
        placeholder="شماره همراه خود را وارد کنید"
        helperText="مثال: ۰۹۱۲۳۴۵۶۷۸۹"
        onlyNumbers
        maxLength={11}
        keyboardType="number-pad"
      />
      <InputController
        name="amount"
        label="مبلغ (ریال)"
        onlyNumbers
        maxNumber={2_000_000_000}
        formatValue={formatNumberWithSeparator}
        transformValue={sanitizeNumbers}
      />
      <PasswordInputController name="password" label="رمز عبور" />
      <InputController name="failing" label="کد ملی" onlyNumbers maxLength={10} />
      <Input name="search" label="جستجو" {...plain} onClear={() => setText("")} startIcon={<Search />} />
      <Input name="off" label="غیرفعال" {...plain} disabled />
      <Input name="latin" label="شناسه" value="IR-1234" enableLtr disableClearable />
      <Input name="centered" accessibilityLabel="وسط‌چین" value="1234" enableCenter disableClearable />
      <Input name="area" label="توضیحات" {...plain} rows={3} />
      <Input isLoading label="در حال بارگذاری" helperText="راهنما" />
      <FormInput
        name="gift"
        label="کد هدیه"
        placeholder="کد هدیه را وارد کنید"
        helperText="روی کارت هدیه نوشته شده است."
      />
      <FormInput name="amount" label="مبلغ" onlyNumbers numberSeparator="," endIcon={<Rial />} />
      <FormInput name="failing" label="کد ملی" />
      <FormInput name="profile" label="نام" value="سارا محمدی" disabled />
      <FormInput name="loading" label="نام" isLoading />
      <SearchInput placeholder="جستجو..." />
    </FormProvider>
  );
}
