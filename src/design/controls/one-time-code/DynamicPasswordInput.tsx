import { useState } from "react";
import { useFormContext } from "react-hook-form";
import { useCountdown } from "@/core/countdown";
import { formatCountDownTimer } from "@/core/format/dates";
import { useOnePress } from "@/core/one-press";
import { vs } from "@/design/scale";
import { PrimaryGradientButton } from "@/design/controls/Button";
import { FormInput, type FormInputProps } from "@/design/controls/FormInput";
import { AutoFillOTP } from "./AutoFillOTP";
import { getSendAgainDate } from "./code";

interface DynamicPasswordInputProps extends FormInputProps {
  /** Asks the bank to send a password. */
  onSubmit: () => Promise<unknown>;
  isLoading?: boolean;
}

/** A field for the password that comes by SMS, with the button that asks for it. */
export function DynamicPasswordInput({ onSubmit, isLoading = false, ...props }: DynamicPasswordInputProps) {
  const { setValue } = useFormContext();
  const [deadline, setDeadline] = useState(0);
  const timeLeft = useCountdown(deadline);
  const onePress = useOnePress();

  const request = async () => {
    try {
      await onSubmit();
    } catch {
      // The user has been told; the button stays for another try.
      return;
    }
    setDeadline(getSendAgainDate());
  };

  return (
    <>
      <AutoFillOTP
        onChange={(code) => setValue(props.name, code, { shouldValidate: true, shouldTouch: true, shouldDirty: true })}
      />
      <FormInput
        inputMode="numeric"
        maxLength={16}
        onlyNumbers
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
            onPress={() => onePress(request)}
          >
            {timeLeft > 0 ? formatCountDownTimer(timeLeft) : "رمز پویا"}
          </PrimaryGradientButton>
        }
        {...props}
      />
    </>
  );
}
