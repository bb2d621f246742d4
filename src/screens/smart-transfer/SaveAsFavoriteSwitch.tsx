/*
 * Shows a labelled switch whose whole row can be pressed to flip a boolean form field.
 */
import { useController } from "react-hook-form";
import { Pressable } from "react-native";
import { Switch } from "@/design/controls/Switch";
import { vs } from "@/design/scale";
import { Body1 } from "@/design/text";

/** Binds the field "saveAsFavorite" of the form around it. */
export function SaveAsFavoriteSwitch({ label = "ذخیره مقصد در علاقه‌مندی‌ها" }: { label?: string }) {
  // No control is passed, so the form comes from context and a FormProvider must stand above.
  // Until the form has a value, the field is false.
  const { field } = useController({ name: "saveAsFavorite", defaultValue: false });
  const flip = () => field.onChange(!field.value);
  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={field.value}
      onPress={flip}
      style={{ flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: vs(48) }}
    >
      <Body1>{label}</Body1>
      <Switch value={field.value} />
    </Pressable>
  );
}
