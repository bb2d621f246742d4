import { useWatch } from "react-hook-form";
import { View } from "react-native";
import { en2fa, groupDigits, num2persian, parseFormattedNumber, toFaNum, wholeRials } from "@/core/format/numbers";
import { useMaxInputValue } from "@/core/remote-config";
import { vs } from "@/design/scale";
import { Body } from "@/design/text";
import { Rial } from "@/icons/Rial";
import { useFieldError } from "./form";
import { FormInput, type FormInputProps } from "./FormInput";
import { InputController, type InputControllerProps } from "./Input";

type Amount = string | number | undefined;

/** Amounts stay texts of digits on their way to the screen: a large one would change as a number. */
const digitsOf = (rials: Amount) => (parseFormattedNumber(rials) && wholeRials(rials)).replace(/^0+(?=\d)/, "");

/** Rials in words, a toman being ten of them; nothing for no amount. */
function amountInWords(rials: Amount, showRialPart = true): string {
  const digits = digitsOf(rials);
  const toman = digits.slice(0, -1);
  const rial = Number(digits.slice(-1));
  if (!toman) return rial ? `${num2persian(rial)} ریال` : "";
  const words = `${num2persian(toman)} تومان`;
  return rial && showRialPart ? `${words} و ${num2persian(rial)} ریال` : words;
}

interface AmountLimits {
  /** In rials; without it the limit that the server sets for all amounts. */
  maxNumber?: number;
  /** The amount is sent as a number, which past some 16 digits would be another one. */
  sentAsNumber?: boolean;
}

export function useLargestAmount({ maxNumber, sentAsNumber = false }: AmountLimits) {
  const commonLimit = useMaxInputValue();
  return Math.min(maxNumber ?? commonLimit ?? Infinity, sentAsNumber ? Number.MAX_SAFE_INTEGER : Infinity);
}

type CurrencyInputControllerProps = InputControllerProps & AmountLimits;

/** An amount in rials for one field of the form around it, with the amount in words below. */
export function CurrencyInputController({
  name,
  maxNumber,
  sentAsNumber,
  helperText,
  ...props
}: CurrencyInputControllerProps) {
  const amount: Amount = useWatch({ name });
  const error = useFieldError(name);
  return (
    <InputController
      {...props}
      name={name}
      onlyNumbers
      isAmount
      maxNumber={useLargestAmount({ maxNumber, sentAsNumber })}
      inputMode="numeric"
      transformValue={digitsOf}
      formatValue={(value) => en2fa(groupDigits(digitsOf(value), "٬"))}
      helperText={helperText ?? (amountInWords(amount) || " ")}
      endIcon={
        <View style={{ width: vs(48), alignItems: "center" }}>
          <Rial color={error ? "$error" : undefined} />
        </View>
      }
    />
  );
}

interface CurrencyInputProps extends FormInputProps, AmountLimits {
  /** Stands between groups of three digits. */
  separator?: string;
}

/** The same in the lighter of the two field styles. */
export function CurrencyInput({ separator = ",", maxNumber, sentAsNumber, ...props }: CurrencyInputProps) {
  const amount: Amount = useWatch({ name: props.name });
  return (
    <View>
      <FormInput
        numberSeparator={separator}
        placeholder="مبلغ به ریال"
        inputMode="numeric"
        onlyNumbers
        isAmount
        formatter={digitsOf}
        endIcon={<Body>ریال</Body>}
        {...props}
        maxNumber={useLargestAmount({ maxNumber, sentAsNumber })}
      />
      {amount ? <CurrencyText value={amount} /> : null}
    </View>
  );
}

interface CurrencyTextProps {
  /** In rials. */
  value: string | number;
  showRialPart?: boolean;
  /** Millions of toman as a number: ۱٫۵ میلیون تومان. */
  compact?: boolean;
}

/** An amount in words on a line of its own. */
export function CurrencyText({ value, showRialPart, compact = false }: CurrencyTextProps) {
  const isShort = compact && Number(value) >= 1_000_000;
  return (
    <Body color="$secondary400" style={{ marginTop: vs(4), textAlign: "center" }}>
      {isShort
        ? `${toFaNum((Number(value) / 10_000_000).toFixed(1))} میلیون تومان`
        : amountInWords(value, showRialPart) || "صفر تومان"}
    </Body>
  );
}
