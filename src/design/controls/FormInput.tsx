/*
 * Draws the lighter of the two form field styles, with its label, message, clear button and
 * loading placeholders. FormInput chooses between the placeholders and BoundInput, which ties the
 * text box to the form through useController. A typed text passes the shared rules in acceptText,
 * then the formatter, the validator and the length cut before it is stored; a refusal on the way
 * leaves the stored value as it was. The box shows the stored value again, grouped if a separator
 * is given, so what is displayed and what is stored can differ. An error comes from the form's
 * field state, and storing a new text does not itself clear it.
 */
import { useState, type ReactNode, type Ref } from "react";
import { useController } from "react-hook-form";
import {
  Pressable,
  TextInput,
  View,
  type PressableProps,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from "react-native";
import { groupDigits } from "@/core/format/numbers";
import { forgetPress } from "@/core/press-rest";
import { Close } from "@/icons/Close";
import { Search } from "@/icons/Search";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body2Semibold, Caption, type TextStyleProps } from "@/design/text";
import { fonts, tokens } from "@/design/theme";
import { AFTER_RETURN_KEY, BOX_NAME, boxAccessibility, FIELD_ROLE, useBoxFocus, useMessageId } from "./box-props";
import { useSteadyCaret } from "./steady-caret";
import { acceptText, type TextRules } from "./text-box";

interface BaseInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** The bare text box. */
export function BaseInput({ style, ...props }: BaseInputProps) {
  // Props are spread after the defaults, so a caller can replace the placeholder colour, as
  // SearchInput does, while a given style is merged over the box style.
  const styles = useStyles();
  const theme = useTheme();
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={theme.secondary600}
      {...AFTER_RETURN_KEY}
      {...props}
      style={[styles.box, style]}
    />
  );
}

/**
 * The ref is left out because the form supplies it. maxLength is declared anew since it is applied
 * to the formatted text and not by the native box, which would count characters that the rules
 * drop: of "0912 345 6789 10" a native limit of 11 would keep "0912 345 67", two digits short of
 * the eleven wanted.
 */
export interface FormInputProps extends Omit<BaseInputProps, "ref" | "onChange" | "maxLength">, TextRules {
  name: string;
  label?: ReactNode;
  helperText?: string;
  disableHelperText?: boolean;
  isLoading?: boolean;
  disabled?: boolean;
  disableClearable?: boolean;
  /** A longer text is cut. */
  maxLength?: number;
  /** Stands between groups of three digits of the shown text. */
  numberSeparator?: string;
  /** Applied to each change; what it returns is stored. */
  formatter?: (text: string) => string;
  /** At the left. */
  endIcon?: ReactNode;
  enableLtr?: boolean;
  enableCenter?: boolean;
  children?: ReactNode;
  /** Receives each text just before it is stored. */
  onChangeText?: (text: string) => void;
}

/** A field bound to `name` of the form around it, in the lighter of the two field styles. */
export function FormInput({ label, isLoading = false, ...props }: FormInputProps) {
  // BoundInput is mounted only when loading is over, so its hooks and the binding to the form
  // don't run before that. It gets the label too, for the accessible name of the box.
  const styles = useStyles();
  return (
    <View role={FIELD_ROLE} style={styles.field}>
      {label ? isLoading ? <FormInputLabelSkeleton /> : <FormInputLabel {...BOX_NAME}>{label}</FormInputLabel> : null}
      {isLoading ? <FormInputSkeleton /> : <BoundInput label={label} {...props} />}
    </View>
  );
}

function BoundInput({
  name,
  label,
  helperText,
  disableHelperText = false,
  disabled = false,
  disableClearable = false,
  onlyNumbers,
  isAmount,
  maxNumber,
  maxLength = Infinity,
  numberSeparator,
  formatter,
  validator,
  normalizeText,
  endIcon,
  enableLtr = false,
  enableCenter = false,
  children,
  onChangeText,
  onFocus,
  onBlur,
  style,
  ...props
}: Omit<FormInputProps, "isLoading">) {
  const styles = useStyles();
  const theme = useTheme();
  const messageId = useMessageId();
  const { field, fieldState } = useController({ name, defaultValue: "" });
  // The form's value is untyped, so it is taken as unknown and turned into text below before it is
  // shown.
  const { ref, value, onChange }: { ref: Ref<TextInput>; value: unknown; onChange: (text: string) => void } = field;
  const { focused, hovered, handlers } = useBoxFocus({ onFocus, onBlur });
  // A first guess at the room for the end icon, replaced once the icon is laid out. The measured
  // width gets vs(16) added: vs(12) for the offset of endSlot and the rest as a gap before the
  // text.
  const [endIconSpace, setEndIconSpace] = useState(endIcon ? vs(40) : 0);

  const error = fieldState.error?.message;
  // An error takes the place of the helper text. With disableHelperText neither is written out,
  // but the error border stays.
  const message = disableHelperText ? undefined : error || helperText;
  const clearable = !disabled && !disableClearable;
  // Room for the clear button is kept even while the field is empty and the button hidden, so the
  // text doesn't jump when the first character arrives. The vs(12) applies only when the sum is 0,
  // with neither icon nor clear button.
  const left = endIconSpace + (clearable ? vs(40) : 0) || vs(12);
  const shown = numberSeparator ? groupedText(value, numberSeparator) : String(value ?? "");
  const steady = useSteadyCaret(shown);

  // Shared by typing and the clear button; clearing comes straight here, past the formatter and
  // validator. The callback runs first, so a form value read inside it is still the old one.
  const store = (text: string) => {
    onChangeText?.(text);
    onChange(text);
  };
  const handleChange = (typed: string) => {
    // Comes before the rules, so even a refused text lets a resting button be pressed again.
    forgetPress();
    // maxLength and validator are held back from acceptText because here they must see the
    // formatted text.
    const accepted = acceptText(typed, shown, { onlyNumbers, isAmount, maxNumber, normalizeText });
    // Undefined means refused. An empty text is a valid result, so a plain falsy check would make
    // it impossible to delete the last character.
    if (accepted === undefined) return;
    const text = formatter ? formatter(accepted) : accepted;
    // Only an explicit false refuses. The validator sees the text before the cut.
    if (validator?.(text) === false) return;
    // The cut comes last, so it counts formatted characters: with toUpperCase and a limit of 3,
    // "abcd" becomes "ABCD" and is stored as "ABC".
    store(text.slice(0, maxLength));
  };

  // Order matters in the box below: editable, the change handler and the focus handlers follow the
  // spread props, so those can't replace them. In the style list the caller's style beats the
  // hover and error borders, but the focus border comes after it and appears only without an
  // error.
  return (
    <View style={styles.bound}>
      <View>
        <BaseInput
          ref={ref}
          id={name}
          {...steady}
          {...boxAccessibility({
            label: label ?? props.placeholder,
            message,
            messageId,
            error: Boolean(error),
            disabled,
            inert: props.pointerEvents === "none",
          })}
          {...props}
          editable={!disabled && props.editable !== false}
          onChangeText={handleChange}
          {...handlers}
          style={[
            styles.boundBox,
            enableCenter ? { paddingHorizontal: left } : { paddingLeft: left },
            hovered && styles.hovered,
            error ? styles.error : null,
            disabled && styles.disabled,
            enableCenter && styles.centered,
            enableLtr && styles.leftToRight,
            style,
            focused && !error && styles.focused,
          ]}
        />
        {children}
        {clearable && value ? (
          <View style={[styles.slot, { left: endIconSpace }]}>
            <PressableIcon aria-label="پاک کردن" tabIndex={-1} onPress={() => store("")}>
              <Close color={theme.secondaryNormal} />
            </PressableIcon>
          </View>
        ) : null}
        {endIcon ? (
          <View
            style={[styles.slot, styles.endSlot]}
            onLayout={(event) => setEndIconSpace(event.nativeEvent.layout.width + vs(16))}
          >
            {endIcon}
          </View>
        ) : null}
      </View>
      {message ? (
        error ? (
          <FieldErrorText id={messageId}>{message}</FieldErrorText>
        ) : (
          <Caption id={messageId}>{message}</Caption>
        )
      ) : null}
    </View>
  );
}

/**
 * Groups each run of digits by itself, so "1234567" becomes "1,234,567" and other characters stay
 * in place. A value that is not a string gives an empty text.
 */
function groupedText(value: unknown, separator: string): string {
  return typeof value === "string" ? value.replace(/\d+/g, (digits) => groupDigits(digits, separator)) : "";
}

/** Binds the field "search" unless it is given another name. */
export function SearchInput({ style, ...props }: Partial<FormInputProps>) {
  // The name and return key can be replaced by the caller; the search icon can't, as it follows
  // the spread props.
  const styles = useStyles();
  const theme = useTheme();
  return (
    <FormInput
      name="search"
      returnKeyType="search"
      {...props}
      placeholderTextColor={theme.secondary700}
      style={[styles.search, style]}
      endIcon={<Search color={theme.secondary800} />}
    />
  );
}

export function FormInputLabel(props: TextStyleProps) {
  return <Body2Semibold {...props} />;
}

/**
 * The polite live region lets a screen reader announce an error that appears while the user is in
 * the field.
 */
export function FieldErrorText(props: TextStyleProps) {
  return <Caption color="$errorNormal" aria-live="polite" {...props} />;
}

export function FormInputLabelSkeleton() {
  return <Skeleton width={80} height={22} />;
}

export function FormInputSkeleton() {
  return <Skeleton fullWidth height={50} />;
}

/**
 * Pressable also takes a function as style; this narrower type allows merging the style into an
 * array.
 */
interface PressableIconProps extends Omit<PressableProps, "style"> {
  style?: StyleProp<ViewStyle>;
}

/** A small press area around an icon; give it an `aria-label`. */
export function PressableIcon({ style, ...props }: PressableIconProps) {
  // Its width of vs(40) is what BoundInput reserves for the clear button, so the two must change
  // together.
  const styles = useStyles();
  return <Pressable role="button" {...props} style={[styles.pressableIcon, style]} />;
}

/**
 * boundBox follows box in the style list and overrides its height. BoundInput's paddingLeft beats
 * paddingHorizontal on that side only, so the right keeps vs(12). The slots are absolute and lie
 * over the box, which is why the text needs that padding.
 */
const useStyles = createStyles((theme) => ({
  field: { gap: vs(2) },
  bound: { gap: vs(4) },
  box: {
    width: "100%",
    height: tokens.size["4"],
    paddingVertical: 0,
    paddingHorizontal: vs(12),
    borderWidth: vs(1),
    borderRadius: tokens.radius.true,
    borderColor: theme.borderColor,
    backgroundColor: theme.grey1,
    color: theme.color,
    fontFamily: fonts.body,
    fontSize: vs(14),
    fontWeight: "400",
    writingDirection: "rtl",
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  boundBox: { height: vs(50), textAlign: "right" },
  hovered: { borderColor: theme.secondary900 },
  focused: { borderColor: theme.B400 },
  error: { borderColor: theme.errorNormal },
  disabled: { backgroundColor: theme.secondary900 },
  centered: { textAlign: "center" },
  leftToRight: { writingDirection: "ltr" },
  slot: { position: "absolute", top: 0, bottom: 0, zIndex: 1, justifyContent: "center" },
  endSlot: { left: vs(12) },
  search: { height: vs(40), borderColor: "transparent", backgroundColor: theme.secondary900 },
  pressableIcon: { width: vs(40), height: vs(40), alignItems: "center", justifyContent: "center" },
}));
