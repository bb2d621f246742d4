/*
 * Draws the two identity inputs of a form. Neither is handed a form object, so they have to stand
 * inside a form provider, as on the forgotten password page.
 */
import { normalizeContact } from "@/core/format/numbers";
import { InputController } from "@/design/controls/Input";

interface IdentityFieldsProps {
  /** Runs for the keyboard's return key in either field. */
  onSubmit: () => void;
  enableLtr?: boolean;
}

/** Mobile number and national id, bound to `phone` and `nationalId`. */
export function IdentityFields({ onSubmit, enableLtr }: IdentityFieldsProps) {
  // Spread first into both inputs, so that a prop written after it wins. `as const` keeps
  // "numeric" a literal type instead of a plain string.
  const field = {
    inputMode: "numeric",
    onlyNumbers: true,
    blurOnSubmit: false,
    onSubmitEditing: onSubmit,
    enableLtr,
  } as const;
  return (
    <>
      <InputController
        {...field}
        name="phone"
        label="شماره همراه"
        placeholder="شماره همراه خود را وارد کنید"
        helperText="مثال: 09123456789"
        normalizeText={normalizeContact}
        maxLength={11}
        returnKeyType="next"
      />
      <InputController
        {...field}
        name="nationalId"
        label="کد ملی"
        placeholder="کد ملی خود را وارد کنید"
        helperText="مثال: 0019999990"
        maxLength={10}
        returnKeyType="done"
      />
    </>
  );
}
