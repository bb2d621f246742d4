import { createContext, useContext, useId, useState, type ReactNode } from "react";
import type { Role, TextInputProps } from "react-native";
import { en2fa } from "@/core/format/numbers";
import { IS_DESKTOP, IS_WEB } from "@/core/platform";

/** Whether a text box has the focus and the pointer, with the handlers that find out. */
export function useBoxFocus({ onFocus, onBlur }: Pick<TextInputProps, "onFocus" | "onBlur">) {
  const [focused, setFocused] = useState(false);
  const [hovered, setHovered] = useState(false);
  const handlers: TextInputProps = {
    onPointerEnter: () => setHovered(true),
    onPointerLeave: () => setHovered(false),
    onFocus: (event) => {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur: (event) => {
      setFocused(false);
      onBlur?.(event);
    },
  };
  return { focused, hovered, handlers };
}

/** In a browser a whole field is a label element: a click on its name or on the line below leads into the box. */
export const FIELD_ROLE = (IS_WEB ? "label" : undefined) as Role | undefined;

/** For the text that names a box: a phone's screen reader hears it from the box itself. */
export const BOX_NAME = IS_WEB ? undefined : ({ "aria-hidden": true } as const);

/** The return key closes a phone's keyboard. On a desktop there is none, and the customer would only lose the place. */
export const AFTER_RETURN_KEY: TextInputProps = { blurOnSubmit: IS_DESKTOP ? false : undefined };

/** Set by what stands for the text box towards a screen reader, to tie the line under the box to itself. */
export const MessageIdContext = createContext<string | undefined>(undefined);

/** The id of the line under a text box. */
export function useMessageId(): string {
  const ownId = useId();
  return useContext(MessageIdContext) ?? ownId;
}

interface BoxAccessibility {
  label: ReactNode;
  message: string | undefined;
  messageId: string;
  error: boolean;
  disabled: boolean;
  /** The box only shows a text; the pressable around it carries the name. */
  inert: boolean;
}

/** Ties a text box to its label and to the line under it, for screen readers and for tests. */
export function boxAccessibility({ label, message, messageId, error, disabled, inert }: BoxAccessibility) {
  if (inert) return { "aria-hidden": true, ...(IS_WEB ? { disabled: true } : { accessible: false }) };
  const name = { accessibilityLabel: typeof label === "string" ? label.trim() : undefined };
  if (!IS_WEB) return { ...name, accessibilityHint: message && en2fa(message).trim() };
  return { ...name, disabled, "aria-invalid": error, "aria-describedby": message ? messageId : undefined };
}
