import { normalizeContact } from "@/core/format/numbers";
import { InputController } from "@/design/controls/Input";
import { MAX_DESCRIPTION_LENGTH } from "./form";

export function Phone() {
  return (
    <>
      <InputController
        name="description"
        label="نام کاربر"
        placeholder="نام کاربر را وارد کنید"
        maxLength={MAX_DESCRIPTION_LENGTH}
      />
      <InputController
        name="value"
        label="شماره همراه"
        placeholder="شماره همراه خود را وارد کنید"
        helperText="مثال: 09123456789"
        onlyNumbers
        normalizeText={normalizeContact}
        maxLength={11}
        inputMode="numeric"
        enableLtr
      />
    </>
  );
}
