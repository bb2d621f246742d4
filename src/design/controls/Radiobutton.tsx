import { Pressable, StyleSheet, View, type PressableProps } from "react-native";
import { vs } from "@/design/scale";
import { RadioButtonOff, RadioButtonOffDisabled, RadioButtonOn, RadioButtonOnDisabled } from "@/icons/RadioButton";

interface RadiobuttonProps extends Pick<PressableProps, "aria-label"> {
  checked?: boolean;
  disabled?: boolean;
  /** Without it a press goes to whatever lies around the mark. */
  onChange?: () => void;
}

export function Radiobutton({ checked = false, disabled = false, onChange, ...props }: RadiobuttonProps) {
  const On = disabled ? RadioButtonOnDisabled : RadioButtonOn;
  const Off = disabled ? RadioButtonOffDisabled : RadioButtonOff;
  const mark = checked ? <On /> : <Off />;
  if (!onChange) return <View style={styles.radio}>{mark}</View>;
  return (
    <Pressable
      role="radio"
      aria-checked={checked}
      disabled={disabled}
      hitSlop={12}
      onPress={onChange}
      style={styles.radio}
      {...props}
    >
      {mark}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  radio: { width: vs(24), height: vs(24), alignItems: "center", justifyContent: "center" },
});
