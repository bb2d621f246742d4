/*
 * Draws a pressable box that flips its own state and reports the new value to the caller.
 */
import { useState } from "react";
import { Pressable, type PressableProps } from "react-native";
import { vs } from "@/design/scale";
import {
  CheckboxOff,
  CheckboxOffDisabled,
  CheckboxOn,
  CheckboxOnDisabled,
  CheckboxPartial,
  CheckboxPartialDisabled,
} from "@/icons/Checkbox";

interface CheckboxProps extends Pick<PressableProps, "aria-label"> {
  /**
   * Read on the first render only; a later change does not move the box.
   */
  defaultChecked?: boolean;
  onChange?: (checked: boolean) => void;
  /** "partial" marks a choice of some of the things below it. */
  variant?: "normal" | "partial";
  disabled?: boolean;
}

const icons = { off: CheckboxOff, normal: CheckboxOn, partial: CheckboxPartial };
const disabledIcons = { off: CheckboxOffDisabled, normal: CheckboxOnDisabled, partial: CheckboxPartialDisabled };

/** A box that keeps its own state. */
export function Checkbox({
  defaultChecked = false,
  onChange,
  variant = "normal",
  disabled = false,
  ...props
}: CheckboxProps) {
  const [checked, setChecked] = useState(defaultChecked);
  // State and caller get the same value, taken from the current render: an unchecked box stores
  // and reports true.
  const flip = () => {
    setChecked(!checked);
    onChange?.(!checked);
  };
  // The variant counts only while checked. A "partial" box is announced as mixed, and a press on
  // it reports false and shows it empty.
  const look = checked ? variant : "off";
  const Icon = disabled ? disabledIcons[look] : icons[look];
  return (
    <Pressable
      role="checkbox"
      aria-checked={look === "partial" ? "mixed" : checked}
      disabled={disabled}
      hitSlop={vs(8)}
      onPress={flip}
      style={{ width: vs(24), height: vs(24), alignItems: "center", justifyContent: "center" }}
      {...props}
    >
      <Icon />
    </Pressable>
  );
}
