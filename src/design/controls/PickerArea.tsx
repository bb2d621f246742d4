import type { ReactNode } from "react";
import { Pressable, type StyleProp, type ViewStyle } from "react-native";
import { pressBySpaceBar } from "./space-bar";

interface PickerAreaProps {
  label?: string;
  /** What the field shows. */
  value?: string;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** A field that leaves its touches to this area. */
  children: ReactNode;
}

/** Makes a field that only shows a choice open its sheet by a press anywhere on it. */
export function PickerArea({ label, value, disabled = false, onPress, style, children }: PickerAreaProps) {
  return (
    <Pressable
      role="combobox"
      aria-label={[label, value].filter(Boolean).join("، ")}
      aria-haspopup="dialog"
      // While the sheet is open, nobody reaches what lies behind it.
      aria-expanded={false}
      disabled={disabled}
      onPress={onPress}
      style={style}
      {...pressBySpaceBar(onPress)}
    >
      {children}
    </Pressable>
  );
}
