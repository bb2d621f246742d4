/*
 * Draws a form field whose value is picked from a sheet, in two looks over one shared core. The
 * core watches the label in the surrounding form, gives it to the look through a render function,
 * and wraps the look in a press area. A press opens the sheet or asks for failed options again; a
 * choice comes back from the list, is written to the form as value and label, and closes the
 * sheet. Nothing chosen is kept in the component itself, so it has to stand inside a form
 * provider.
 */
import { useRef, type ReactNode } from "react";
import { useFormContext, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { IS_WEB } from "@/core/platform";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { useTheme } from "@/design/styles";
import { ChevronDown } from "@/icons/ChevronDown";
import { Clear } from "@/icons/Clear";
import { Close } from "@/icons/Close";
import { BottomSheetList, type BottomSheetListProps, type SelectOption } from "./BottomSheetList";
import { IconButton } from "./Button";
import { FormInput, PressableIcon } from "./FormInput";
import { InputController } from "./Input";
import { PickerArea } from "./PickerArea";

interface FormAutocompleteProps extends Pick<BottomSheetListProps, "options" | "disableSearchable" | "renderItem"> {
  /** The form field of the chosen value; the field `${name}Label` holds its label, and its errors are the ones shown. */
  name: string;
  label?: string;
  placeholder?: string;
  disabled?: boolean;
  /**
   * While set, the field takes no presses and the sheet is not mounted.
   */
  isLoading?: boolean;
  /** Where the options come from: those that failed to load are asked for again by a press on the field. */
  query?: { isError: boolean; refetch: () => unknown };
  onValueChange?: (option: SelectOption) => void;
}

interface AutocompleteProps extends FormAutocompleteProps {
  disableClearable?: boolean;
  enabledContentSize?: boolean;
}

/** A field whose value is chosen from a list in a sheet. */
export function Autocomplete(props: AutocompleteProps) {
  const { disabled, isLoading } = props;
  // The loader wins over the disabled state, which has no icons. The input's own clearing is
  // switched off because the icons here include a clear button that empties both form fields. The
  // chevron's IconButton has no `onPress`, so it is a mere frame and leaves the press to the area
  // around it.
  return (
    <Select {...props} title={props.label}>
      {({ clear, ...field }) => (
        <InputController
          {...field}
          disablePointerEvents
          disableClearable
          endIcon={
            isLoading ? (
              <IconButton>
                <AnimatedLoader mode="dark" size={4} />
              </IconButton>
            ) : disabled ? null : (
              <View style={styles.icons}>
                {clear ? (
                  <IconButton aria-label="پاک کردن" onPress={clear}>
                    <Clear />
                  </IconButton>
                ) : null}
                <IconButton>
                  <ChevronDown />
                </IconButton>
              </View>
            )
          }
        />
      )}
    </Select>
  );
}

/** The same field in the lighter of the two field styles. */
export function FormAutocomplete(props: FormAutocompleteProps) {
  const theme = useTheme();
  // With these flags a choice also validates the label field and marks it as touched and dirty.
  // The other look passes none, so there the label is written quietly and only the value counts as
  // the user's edit.
  return (
    <Select {...props} labelFlags={byUser}>
      {({ clear, ...field }) => (
        <FormInput
          {...field}
          isLoading={props.isLoading}
          disableClearable
          editable={false}
          pointerEvents="none"
          endIcon={
            props.disabled ? null : (
              <View style={styles.icons}>
                {clear ? (
                  <PressableIcon aria-label="پاک کردن" onPress={clear}>
                    <Close color={theme.secondaryNormal} />
                  </PressableIcon>
                ) : null}
                <ChevronDown color={theme.secondaryNormal} />
              </View>
            )
          }
        />
      )}
    </Select>
  );
}

/**
 * React Hook Form's `setValue` does none of these three unless it is asked to.
 */
const byUser = { shouldValidate: true, shouldTouch: true, shouldDirty: true };

interface SelectProps extends AutocompleteProps, Pick<BottomSheetListProps, "title"> {
  /** How the label of a choice is written into the form. */
  labelFlags?: typeof byUser;
  /** Draws the field that shows the choice; `clear` is there while there is one. */
  children: (field: {
    /**
     * The label's field, such as `cityLabel` for `city`, so that the look shows and focuses the
     * readable text and not the raw value.
     */
    name: string;
    label?: string;
    placeholder: string;
    disabled: boolean;
    clear?: () => void;
  }) => ReactNode;
}

/**
 * What is not taken out here, such as `options`, `title` and `renderItem`, goes on to the list
 * unchanged.
 */
function Select({
  name,
  label,
  placeholder = "انتخاب کنید",
  disabled = false,
  isLoading = false,
  disableClearable = false,
  query,
  onValueChange,
  labelFlags,
  children,
  ...list
}: SelectProps) {
  const { setValue, setFocus, clearErrors } = useFormContext();
  const ownName = label ?? placeholder;
  const sheet = useRef<CommonBottomSheetRef>(null);
  const labelName = `${name}Label`;
  // Only the label is watched. A form that is filled from outside must set both fields, or the
  // choice stays invisible and cannot be cleared.
  const chosenLabel: string | undefined = useWatch({ name: labelName });

  // The form is complete before `onValueChange` runs, so the handler can read both new values from
  // it. The label's error is cleared by hand because a write without flags does not validate and
  // would leave it standing.
  const choose = (option: SelectOption) => {
    setValue(name, option.value, byUser);
    setValue(labelName, option.label, labelFlags);
    clearErrors(labelName);
    onValueChange?.(option);
    sheet.current?.dismiss();
  };
  const open = () => {
    // Options that are already there win over a failed query: with 40 options and `isError` set,
    // the sheet still opens. Without a `query`, an empty list opens too.
    if (query && list.options.length === 0 && query.isError) query.refetch();
    else sheet.current?.present();
  };
  // Both fields go back to empty text together, lest a value stay behind without its label.
  // `onValueChange` hears of choices only, not of this.
  const empty = () => {
    setValue(name, "", byUser);
    setValue(labelName, "", byUser);
    // The button that was pressed is gone.
    if (IS_WEB) setFocus(labelName);
  };
  const clear = chosenLabel && !disabled && !disableClearable ? empty : undefined;

  return (
    <>
      <PickerArea
        name={labelName}
        label={ownName}
        value={chosenLabel}
        disabled={disabled || isLoading}
        onPress={open}
        onClear={clear}
      >
        {children({ name: labelName, label, placeholder, disabled, clear })}
      </PickerArea>
      {isLoading ? null : <BottomSheetList ref={sheet} aria-label={ownName} {...list} onChange={choose} />}
    </>
  );
}

const styles = StyleSheet.create({ icons: { flexDirection: "row", alignItems: "center" } });
