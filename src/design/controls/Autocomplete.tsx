import { useRef } from "react";
import { useFormContext, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { ChevronDown } from "@/icons/ChevronDown";
import { Clear } from "@/icons/Clear";
import { Close } from "@/icons/Close";
import { AnimatedLoader } from "@/design/frames/Loaders";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { useTheme } from "@/design/styles";
import { BottomSheetList, type BottomSheetListProps, type SelectOption } from "./BottomSheetList";
import { IconButton } from "./Button";
import { FormInput, PressableIcon } from "./FormInput";
import { InputController } from "./Input";
import { PickerArea } from "./PickerArea";

export interface FormAutocompleteProps extends Pick<
  BottomSheetListProps,
  "options" | "disableSearchable" | "renderItem"
> {
  /** The form field of the chosen value; the field `${name}Label` holds its label, and its errors are the ones shown. */
  name: string;
  label?: string;
  placeholder?: string;
  disabled?: boolean;
  isLoading?: boolean;
  onValueChange?: (option: SelectOption) => void;
}

export interface AutocompleteProps extends FormAutocompleteProps {
  disableClearable?: boolean;
  enabledContentSize?: boolean;
}

const byUser = { shouldValidate: true, shouldTouch: true, shouldDirty: true };

/** A field whose value is chosen from a list in a sheet. */
export function Autocomplete({
  name,
  label,
  options,
  placeholder = "انتخاب کنید",
  disabled = false,
  isLoading = false,
  disableSearchable,
  disableClearable = false,
  enabledContentSize,
  onValueChange,
  renderItem,
}: AutocompleteProps) {
  const { setValue, clearErrors } = useFormContext();
  const { labelName, chosenLabel, clear } = useChosen(name);
  const sheet = useRef<CommonBottomSheetRef>(null);

  const choose = (option: SelectOption) => {
    setValue(name, option.value, byUser);
    setValue(labelName, option.label);
    clearErrors(labelName);
    onValueChange?.(option);
    sheet.current?.dismiss();
  };

  const icons = isLoading ? (
    <IconButton>
      <AnimatedLoader mode="dark" size={4} />
    </IconButton>
  ) : disabled ? null : (
    <View style={styles.icons}>
      {chosenLabel && !disableClearable ? (
        <IconButton aria-label="پاک کردن" tabIndex={-1} onPress={clear}>
          <Clear />
        </IconButton>
      ) : null}
      <IconButton>
        <ChevronDown />
      </IconButton>
    </View>
  );

  return (
    <>
      <PickerArea
        label={label ?? placeholder}
        value={chosenLabel}
        disabled={disabled}
        onPress={() => sheet.current?.present()}
      >
        <InputController
          name={labelName}
          label={label}
          placeholder={placeholder}
          disabled={disabled}
          disablePointerEvents
          disableClearable
          endIcon={icons}
        />
      </PickerArea>
      {isLoading ? null : (
        <BottomSheetList
          ref={sheet}
          title={label}
          options={options}
          disableSearchable={disableSearchable}
          enabledContentSize={enabledContentSize}
          renderItem={renderItem}
          onChange={choose}
        />
      )}
    </>
  );
}

/** The same field in the lighter of the two field styles. */
export function FormAutocomplete({
  name,
  label,
  options,
  placeholder = "انتخاب کنید",
  disabled = false,
  isLoading = false,
  disableSearchable,
  onValueChange,
  renderItem,
}: FormAutocompleteProps) {
  const theme = useTheme();
  const { setValue } = useFormContext();
  const { labelName, chosenLabel, clear } = useChosen(name);
  const sheet = useRef<CommonBottomSheetRef>(null);

  const choose = (option: SelectOption) => {
    setValue(name, option.value, byUser);
    setValue(labelName, option.label, byUser);
    onValueChange?.(option);
    sheet.current?.dismiss();
  };

  return (
    <>
      <PickerArea
        label={label ?? placeholder}
        value={chosenLabel}
        disabled={disabled || isLoading}
        onPress={() => sheet.current?.present()}
      >
        <FormInput
          name={labelName}
          label={label}
          placeholder={placeholder}
          disabled={disabled}
          isLoading={isLoading}
          disableClearable
          editable={false}
          pointerEvents="none"
          endIcon={
            disabled ? null : (
              <View style={styles.icons}>
                {chosenLabel ? (
                  <PressableIcon aria-label="پاک کردن" tabIndex={-1} onPress={clear}>
                    <Close color={theme.secondaryNormal} />
                  </PressableIcon>
                ) : null}
                <ChevronDown color={theme.secondaryNormal} />
              </View>
            )
          }
        />
      </PickerArea>
      <BottomSheetList
        ref={sheet}
        options={options}
        disableSearchable={disableSearchable}
        renderItem={renderItem}
        onChange={choose}
      />
    </>
  );
}

function useChosen(name: string) {
  const { setValue } = useFormContext();
  const labelName = `${name}Label`;
  const chosenLabel: string | undefined = useWatch({ name: labelName });
  const clear = () => {
    setValue(name, "", byUser);
    setValue(labelName, "", byUser);
  };
  return { labelName, chosenLabel, clear };
}

const styles = StyleSheet.create({ icons: { flexDirection: "row", alignItems: "center" } });
