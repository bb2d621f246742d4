import type { ReactNode } from "react";
import { Pressable, type StyleProp, type ViewStyle } from "react-native";
import { boxAccessibility, MessageIdContext, useMessageId } from "./box-props";
import { useFieldError } from "./form";

interface PickerAreaProps {
  /** The form field that shows the choice. */
  name: string;
  label?: string;
  /** What the field shows. */
  value?: string;
  helperText?: string;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** The field. It takes no touches itself, so that they reach this area. */
  children: ReactNode;
}

/** Makes a field that only shows a choice open its sheet by a press anywhere on it. */
export function PickerArea({
  name,
  label,
  value,
  helperText,
  disabled = false,
  onPress,
  style,
  children,
}: PickerAreaProps) {
  const messageId = useMessageId();
  const error = useFieldError(name);
  return (
    <Pressable
      role="combobox"
      {...boxAccessibility({
        label: [label, value].filter(Boolean).join("، "),
        message: error ?? helperText,
        messageId,
        error: Boolean(error),
        disabled,
        inert: false,
      })}
      aria-haspopup="dialog"
      // While the sheet is open, nobody reaches what lies behind it.
      aria-expanded={false}
      disabled={disabled}
      onPress={onPress}
      style={style}
    >
      <MessageIdContext value={messageId}>{children}</MessageIdContext>
    </Pressable>
  );
}
