/*
 * Draws the standard text field and binds it to a form. Input is controlled: it shows the value it
 * is given, runs typed text through acceptText and reports only accepted text to onChange, so a
 * refused change leaves the value alone. InputController puts the form around it, turning stored
 * values into shown text and accepted text into stored values, and clears the field's error after
 * an accepted change. The password variants add a switch that reveals the text. Focus, the
 * measured icon width and the revealed state are local; the text itself belongs to the caller or
 * the form.
 */
import { useState, type ReactNode, type Ref } from "react";
import { useController, useFormContext } from "react-hook-form";
import { TextInput, View, type TextInputProps, type ViewStyle } from "react-native";
import { forgetPress } from "@/core/press-rest";
import { Clear } from "@/icons/Clear";
import { VisibilityOff } from "@/icons/VisibilityOff";
import { VisibilityOn } from "@/icons/VisibilityOn";
import { vs } from "@/design/scale";
import { createStyles, resolveColor, useTheme, type Color } from "@/design/styles";
import { fonts } from "@/design/theme";
import { AFTER_RETURN_KEY, BOX_NAME, boxAccessibility, FIELD_ROLE, useBoxFocus, useMessageId } from "./box-props";
import { IconButton } from "./Button";
import { ErrorHelperText, HelperText, HelperTextSkeleton, InputLabel, InputSkeleton } from "./HelperText";
import { useSteadyCaret } from "./steady-caret";
import { acceptText, type TextRules } from "./text-box";

/**
 * Just enough of a change event for handlers that read the text from either place; both hold the
 * same accepted text.
 */
interface InputChangeEvent {
  target: { value: string };
  nativeEvent: { text: string };
}

/**
 * Unlike the native prop, value may be a number or null; it is shown through String, so 0 appears
 * as "0" and null as an empty box.
 */
export interface InputProps extends Omit<TextInputProps, "onChange" | "value" | "maxLength">, TextRules {
  ref?: Ref<TextInput>;
  name?: string;
  label?: ReactNode;
  value?: string | number | null;
  /** Receives each text that the field's rules let pass; `onChangeText` receives what was typed. */
  onChange?: (event: InputChangeEvent) => void;
  helperText?: string;
  error?: boolean;
  disabled?: boolean;
  /** Touches pass to what lies around the text box, which keeps its normal look. */
  disablePointerEvents?: boolean;
  disableHelperText?: boolean;
  disableClearable?: boolean;
  onClear?: () => void;
  isLoading?: boolean;
  /** At the right. */
  startIcon?: ReactNode;
  /** At the left, beside the clear button. */
  endIcon?: ReactNode;
  enableLtr?: boolean;
  enableCenter?: boolean;
  /** Makes it a text area. */
  rows?: number;
  flex?: number;
  width?: ViewStyle["width"];
  children?: ReactNode;
  color?: Color;
}

export function Input({
  name,
  label,
  value,
  onChange,
  onChangeText,
  helperText,
  error = false,
  disabled = false,
  disablePointerEvents = false,
  disableHelperText = false,
  disableClearable = false,
  onClear,
  isLoading = false,
  onlyNumbers,
  isAmount,
  maxLength,
  maxNumber,
  validator,
  normalizeText,
  startIcon,
  endIcon,
  enableLtr = false,
  enableCenter = false,
  rows,
  flex,
  width = "100%",
  children,
  color,
  style,
  onFocus,
  onBlur,
  ...props
}: InputProps) {
  const styles = useStyles();
  const theme = useTheme();
  const messageId = useMessageId();
  const { focused, hovered, handlers } = useBoxFocus({ onFocus, onBlur });
  // A guess for the first frame, corrected by onLayout once the end icon has been measured.
  const [endIconWidth, setEndIconWidth] = useState(vs(48));
  const shown = String(value ?? "");
  const steady = useSteadyCaret(shown);

  // Without flex the field refuses to shrink in a crowded row; with it, it shares the space.
  const field = [{ width }, flex === undefined ? styles.rigid : { flex }];
  // This return has to stay below the hooks above, since React needs the same hooks to run in both
  // states.
  if (isLoading) {
    return (
      <View style={field}>
        <InputLabel isLoading>{label}</InputLabel>
        <InputSkeleton />
        {helperText ? <HelperTextSkeleton /> : null}
      </View>
    );
  }

  // Tested on the shown text, so a value of 0 can be cleared. Unlike in FormInput, the room for
  // the button is taken only while there is something to clear.
  const clearable = !disabled && !disableClearable && shown !== "";
  // With disablePointerEvents the box can't be edited either, but only disabled changes its
  // colours.
  const inactive = disabled || disablePointerEvents;
  const message = disableHelperText ? undefined : helperText;

  // onChangeText gets the raw text even if the rules then refuse it; onChange gets the accepted
  // text, which may differ from what was typed.
  const handleChange = (typed: string) => {
    forgetPress();
    onChangeText?.(typed);
    const text = acceptText(typed, shown, { onlyNumbers, isAmount, maxLength, maxNumber, validator, normalizeText });
    // An empty text is a valid change, hence the comparison with undefined.
    if (text !== undefined) onChange?.({ target: { value: text }, nativeEvent: { text } });
  };

  // The border grows inwards, so the text would shift by its width.
  const border = error || focused ? 2 : 1;
  // These are distances from the outer edge to the text. With no icon and a border of 1, the
  // padding is vs(16) - 1; on focus the border is 2 and the padding vs(16) - 2, so the sum stays
  // vs(16).
  const right = startIcon ? vs(40) : vs(16);
  // With a clear button and an end icon measured at 60, the text starts vs(48) + 60 from the left
  // edge. If both are absent, the sum is 0 and the plain inset applies.
  const iconsWidth = (endIcon ? endIconWidth : 0) + (clearable ? vs(48) : 0);
  const left = iconsWidth || vs(16);
  // Centred text takes the larger inset on both sides, as unequal ones would move its middle away
  // from that of the box.
  const insets = enableCenter
    ? { paddingHorizontal: Math.max(right, left) - border }
    : { paddingRight: right - border, paddingLeft: left - border };
  const grey = disabled || !hovered ? theme.textColorLighter : theme.textColorLight;

  // The native maxLength is set only if the text isn't going to be rewritten: with onlyNumbers or
  // normalizeText it would count characters that are dropped later, so acceptText does the
  // limiting alone. The error text colour comes after the caller's style and wins over it, while
  // the error border comes before and can be overridden.
  return (
    <View role={FIELD_ROLE} style={field}>
      <InputLabel {...BOX_NAME} color={error ? "$error" : disabled ? "$B800" : undefined}>
        {label}
      </InputLabel>
      <View>
        <TextInput
          id={name}
          allowFontScaling={false}
          placeholderTextColor={error ? theme.error : grey}
          multiline={rows !== undefined}
          numberOfLines={rows}
          {...AFTER_RETURN_KEY}
          {...boxAccessibility({
            label: label ?? props.placeholder,
            message,
            messageId,
            error,
            disabled,
            inert: disablePointerEvents,
          })}
          {...props}
          {...steady}
          maxLength={normalizeText || onlyNumbers || maxLength === Infinity ? undefined : maxLength}
          editable={!inactive && props.editable !== false}
          pointerEvents={disablePointerEvents ? "none" : props.pointerEvents}
          onChangeText={handleChange}
          {...handlers}
          style={[
            styles.box,
            rows === undefined ? styles.line : { ...styles.area, minHeight: rows * vs(24) + vs(21) },
            { borderWidth: border },
            insets,
            (hovered || focused) && styles.active,
            enableLtr && styles.leftToRight,
            enableCenter && styles.centered,
            color ? { color: resolveColor(theme, color) } : null,
            disabled && styles.disabled,
            error && styles.errorBorder,
            style,
            error && styles.errorText,
          ]}
        />
        {children}
        {startIcon ? <View style={[styles.slot, styles.startSlot]}>{startIcon}</View> : null}
        {clearable ? (
          <View style={[styles.slot, styles.endSlot]}>
            <IconButton aria-label="پاک کردن" tabIndex={-1} onPress={() => onClear?.()}>
              <Clear color={theme.B600} />
            </IconButton>
          </View>
        ) : null}
        {endIcon ? (
          <View
            style={[styles.slot, styles.endSlot, clearable && styles.besideClear]}
            onLayout={(event) => setEndIconWidth(event.nativeEvent.layout.width)}
          >
            {endIcon}
          </View>
        ) : null}
      </View>
      {message ? (
        error ? (
          <ErrorHelperText id={messageId}>{message}</ErrorHelperText>
        ) : (
          <HelperText id={messageId}>{message}</HelperText>
        )
      ) : null}
    </View>
  );
}

/**
 * Value, error, ref and clearing are left out because the form provides them. onChangeText is
 * declared anew since its meaning changes from raw typed text to the stored value.
 */
export interface InputControllerProps extends Omit<InputProps, "value" | "error" | "onClear" | "ref" | "onChangeText"> {
  name: string;
  /** The shown text for a stored value, and the value to store for an accepted text. */
  formatValue?: (value: string) => string;
  /**
   * Its result is stored and then goes through formatValue for display, so the two must fit
   * together: an amount typed as "0123" is stored as "123" and shown from that.
   */
  transformValue?: (text: string) => string;
  /** Receives each value after it was stored. */
  onChangeText?: (value: string) => void;
}

/** An `Input` for one field of the form around it. */
export function InputController({
  name,
  formatValue,
  transformValue,
  onChangeText,
  onChange,
  onBlur,
  helperText,
  ...props
}: InputControllerProps) {
  const { clearErrors } = useFormContext();
  const { field, fieldState } = useController({ name, defaultValue: "" });
  const { ref, value, onChange: setValue, onBlur: touch } = field;
  // Zero is deliberately not empty. Empty values skip formatValue, which therefore needs no case
  // for null or undefined.
  const isEmpty = value === undefined || value === null || value === "";
  const message = fieldState.error?.message;
  // Used for accepted changes and for clearing. The form is updated first, so onChangeText can
  // already read the new value from it.
  const store = (stored: string) => {
    setValue(stored);
    onChangeText?.(stored);
  };
  return (
    <Input
      {...props}
      ref={ref}
      name={name}
      value={formatValue ? (isEmpty ? "" : formatValue(value)) : value}
      error={Boolean(message)}
      helperText={message || helperText}
      onChange={(event) => {
        // The caller sees the accepted text before transformValue and before it is stored.
        onChange?.(event);
        const text = event.target.value;
        store(transformValue ? transformValue(text) : text);
        // Refused texts don't get this far, so they leave the error standing; so does the clear
        // button, which calls store directly.
        clearErrors(name);
      }}
      onBlur={(event) => {
        // Tells the form that the field was left, which marks it as touched and runs validation if
        // the form's mode asks for it on blur.
        touch();
        onBlur?.(event);
      }}
      onClear={() => store("")}
    />
  );
}

/** An `Input` for secrets; its text can be shown. */
export function PasswordInput(props: InputProps) {
  // Secure entry and the eye are set after the spread props, so a caller can't replace them;
  // clearing and the keyboard settings come before and can be changed. The eye appears only when
  // there is a value to reveal.
  const [shown, setShown] = useState(false);
  const Eye = shown ? VisibilityOff : VisibilityOn;
  return (
    <Input
      disableClearable
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
      secureTextEntry={!shown}
      endIcon={
        props.value ? (
          <IconButton aria-label={shown ? "پنهان کردن" : "نمایش"} onPress={() => setShown(!shown)}>
            <Eye />
          </IconButton>
        ) : null
      }
    />
  );
}

/**
 * The caller's props follow onBlur, error and helperText here, so giving one of them replaces what
 * the form supplies. onChange is taken out and chained instead, so the form still stores the text.
 * No transformation takes place: the accepted text is stored as it is.
 */
export function PasswordInputController({ name, onChange, ...props }: Omit<InputProps, "ref"> & { name: string }) {
  const { clearErrors } = useFormContext();
  const { field, fieldState } = useController({ name, defaultValue: "" });
  const { ref, value, onChange: setValue, onBlur } = field;
  const message = fieldState.error?.message;
  return (
    <PasswordInput
      ref={ref}
      value={value}
      onBlur={onBlur}
      error={Boolean(message)}
      helperText={message}
      {...props}
      name={name}
      onChange={(event) => {
        onChange?.(event);
        setValue(event.target.value);
        clearErrors(name);
      }}
    />
  );
}

/**
 * Several sizes are tied to numbers in Input. The vs(21) added to a text area's minimum height is
 * twice its vertical padding of vs(10.5), so 3 rows get 3 * vs(24) + vs(21). The vs(48) of
 * besideClear equals the room kept for the clear button, and the vs(40) of startSlot equals the
 * right inset used with a start icon.
 */
const useStyles = createStyles((theme) => ({
  rigid: { flexShrink: 0 },
  box: {
    width: "100%",
    borderRadius: vs(8),
    borderColor: theme.borderColor,
    backgroundColor: theme.white,
    color: theme.textColorPrimary,
    fontFamily: fonts.heading,
    fontSize: vs(16),
    fontWeight: "600",
    textAlign: "right",
    writingDirection: "rtl",
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  line: { height: vs(48), paddingVertical: 0 },
  area: { paddingVertical: vs(10.5), textAlignVertical: "top" },
  active: { borderColor: theme.B400 },
  leftToRight: { writingDirection: "ltr" },
  centered: { textAlign: "center" },
  disabled: { borderColor: theme.B800, color: theme.textColorLighter },
  errorBorder: { borderColor: theme.error },
  errorText: { color: theme.error },
  slot: { position: "absolute", top: 0, bottom: 0, zIndex: 1, justifyContent: "center", alignItems: "center" },
  startSlot: { right: 0, width: vs(40) },
  endSlot: { left: 0 },
  besideClear: { left: vs(48) },
}));
