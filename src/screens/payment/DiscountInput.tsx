import { useWatch } from "react-hook-form";
import { t } from "@/core/translations";
import { type ButtonProps, PrimaryGradientButton } from "@/design/controls/Button";
import { FormInput } from "@/design/controls/FormInput";
import { vs } from "@/design/scale";

interface DiscountInputProps {
  name: string;
  onPress: () => void;
  isLoading?: boolean;
  buttonProps?: ButtonProps;
}

/** A field for a coupon and the button that redeems it. */
export function DiscountInput({ name, onPress, isLoading = false, buttonProps }: DiscountInputProps) {
  const code: unknown = useWatch({ name });
  return (
    <FormInput
      name={name}
      label="کد تخفیف دارید؟"
      placeholder="کد تخفیف خود را وارد کنید"
      autoCapitalize="none"
      autoCorrect={false}
      isLoading={isLoading}
      disabled={isLoading}
      endIcon={
        <PrimaryGradientButton
          height={vs(36)}
          disabled={!code}
          onPress={onPress}
          {...buttonProps}
          style={{ minWidth: 100 }}
        >
          {t("common:buttons.inquire")}
        </PrimaryGradientButton>
      }
    />
  );
}
