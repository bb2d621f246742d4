import { useEffect, useId, useImperativeHandle, useRef, useState, type ReactNode } from "react";
import { useController, useFormContext, useFormState } from "react-hook-form";
import { StyleSheet, TextInput, View } from "react-native";
import Animated from "react-native-reanimated";
import { IS_WEB, OTP_CODE_LENGTH } from "@/core/platform";
import { AFTER_RETURN_KEY, BOX_NAME, boxAccessibility, FIELD_ROLE } from "@/design/controls/box-props";
import { ErrorHelperText, HelperText, InputLabel } from "@/design/controls/HelperText";
import { useSteadyCaret } from "@/design/controls/steady-caret";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Heading1 } from "@/design/text";
import { AutoFillOTP } from "./AutoFillOTP";
import { readCode, toCodeText } from "./code";

interface OTPInputProps {
  length?: number;
  /** The form field; it holds one text for each box. */
  name: string;
  label?: ReactNode;
  helperText?: string;
  error?: boolean;
  disabled?: boolean;
  /** Each new value puts the focus back into the boxes. */
  focusTrigger?: number;
  onSubmitEditing?: () => void;
}

/** One text box, unseen, lies over the drawn boxes: so a code can be pasted, and a screen reader meets one field. */
export function OTPInput({
  length = OTP_CODE_LENGTH,
  name,
  label,
  helperText = " ",
  error = false,
  disabled = false,
  focusTrigger,
  onSubmitEditing,
}: OTPInputProps) {
  const styles = useStyles();
  const messageId = useId();
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  const { setValue } = useFormContext();
  const { field, fieldState } = useController({ name, defaultValue: "" });
  const { isSubmitted, isSubmitting } = useFormState();
  // The form gives the focus to a code that is wrong.
  useImperativeHandle(field.ref, () => input.current);

  const code = toCodeText(field.value);
  const steady = useSteadyCaret(code);
  const message = fieldState.error?.message;
  const hasError = error || Boolean(message);
  const current = focused && !disabled ? Math.min(code.length, length - 1) : -1;

  const fill = (text: string) => {
    // A message lands behind what stands in the boxes already.
    let digits = readCode(text) || readCode(text.replace(code, ""));
    if (text && !digits) return;
    // Behind a code that was refused, or that another has replaced since, a new one begins. So does a whole one that the
    // keyboard offers, or that is pasted, behind the first digits typed.
    const isOver = code.length === length ? isSubmitted && !isSubmitting : digits.length - code.length >= length;
    if (isOver && digits.length > length) digits = digits.replace(code, "");
    const boxes = Array.from({ length }, (_, at) => digits.charAt(at));
    setValue(name, boxes, { shouldValidate: true, shouldDirty: true });
  };

  useEffect(() => {
    if (disabled) return;
    const timer = setTimeout(() => input.current?.focus());
    return () => clearTimeout(timer);
  }, [disabled, focusTrigger]);

  return (
    <View role={FIELD_ROLE}>
      <AutoFillOTP onChange={fill} />
      <InputLabel {...BOX_NAME}>{label}</InputLabel>
      <View style={[styles.row, { direction: "ltr" }]}>
        {Array.from({ length }, (_, at) => (
          <View
            key={at}
            aria-hidden
            style={[
              styles.box,
              at === current && styles.focusedBox,
              hasError && styles.errorBox,
              disabled && styles.disabledBox,
            ]}
          >
            {at === current && !code[at] ? (
              <Animated.View style={[styles.cursor, hasError && styles.errorCursor, blinking]} />
            ) : (
              <Heading1 disabled={disabled}>{code[at]}</Heading1>
            )}
          </View>
        ))}
        <TextInput
          ref={input}
          {...boxAccessibility({ label: label ?? "کد", message, messageId, error: hasError, disabled, inert: false })}
          {...steady}
          onChangeText={fill}
          onSubmitEditing={onSubmitEditing}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          editable={!disabled}
          inputMode="numeric"
          autoComplete="one-time-code"
          autoCorrect={false}
          caretHidden
          {...AFTER_RETURN_KEY}
          style={styles.input}
        />
      </View>
      {message ? <ErrorHelperText id={messageId}>{message}</ErrorHelperText> : <HelperText>{helperText}</HelperText>}
    </View>
  );
}

/** Short steps, like a real cursor. */
const blinking = {
  animationName: { "0%": { opacity: 1 }, "50%": { opacity: 0 }, "100%": { opacity: 0 } },
  animationDuration: 1000,
  animationTimingFunction: "step-end",
  animationIterationCount: "infinite",
} as const;

const useStyles = createStyles((theme) => ({
  row: { flexDirection: "row", justifyContent: "space-between" },
  box: {
    width: vs(48),
    height: vs(48),
    alignItems: "center",
    justifyContent: "center",
    borderWidth: vs(1),
    borderRadius: vs(8),
    borderColor: theme.B800,
    backgroundColor: theme.white,
  },
  focusedBox: { borderWidth: vs(2), borderColor: theme.B400 },
  errorBox: { borderWidth: vs(2), borderColor: theme.error },
  disabledBox: { borderColor: theme.B800 },
  cursor: { width: vs(2), height: vs(24), backgroundColor: theme.B400 },
  errorCursor: { backgroundColor: theme.error },
  input: {
    ...StyleSheet.absoluteFill,
    padding: 0,
    // The text is so narrow that a tap anywhere puts the caret behind the last digit.
    // Browsers zoom in on text below 16, so there the letters lie on top of each other instead.
    ...(IS_WEB ? { fontSize: 16, letterSpacing: -9 } : { fontSize: 1 }),
    color: "transparent",
    backgroundColor: "transparent",
    outlineStyle: "solid",
    outlineWidth: 0,
  },
}));
