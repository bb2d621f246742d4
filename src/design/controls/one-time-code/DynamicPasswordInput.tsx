import { useFormContext } from "react-hook-form";
import { formatCountDownTimer } from "@/core/format/dates";
import { IS_DESKTOP } from "@/core/platform";
import { PrimaryGradientButton } from "@/design/controls/Button";
import { FormInput, type FormInputProps } from "@/design/controls/FormInput";
import { vs } from "@/design/scale";
import { AutoFillOTP } from "./AutoFillOTP";
import { readCode } from "./code";
import { useCodeRequest } from "./code-request";

interface DynamicPasswordInputProps extends FormInputProps {
  /** Asks the bank to send a password. */
  onSubmit: () => Promise<unknown>;
  isLoading?: boolean;
}

/** A field for the password that comes by SMS, with the button that asks for it. */
export function DynamicPasswordInput({ onSubmit, isLoading = false, ...props }: DynamicPasswordInputProps) {
  const { setValue, setFocus } = useFormContext();
  const { timeLeft, request } = useCodeRequest(async () => {
    await onSubmit();
    // The button can't be used again for a while.
    if (IS_DESKTOP) setFocus(props.name);
  });

  return (
    <>
      <AutoFillOTP
        onChange={(code) => setValue(props.name, code, { shouldValidate: true, shouldTouch: true, shouldDirty: true })}
      />
      <FormInput
        inputMode="numeric"
        maxLength={16}
        onlyNumbers
        normalizeText={(text) => readCode(text) || null}
        secureTextEntry
        autoComplete="one-time-code"
        autoCorrect={false}
        autoCapitalize="none"
        endIcon={
          <PrimaryGradientButton
            width={vs(100)}
            height={vs(30)}
            disabled={timeLeft > 0}
            isLoading={isLoading}
            onPress={request}
          >
            {timeLeft > 0 ? formatCountDownTimer(timeLeft) : "رمز پویا"}
          </PrimaryGradientButton>
        }
        {...props}
      />
    </>
  );
}
