import { type ReactNode, useState } from "react";
import { useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { InputController } from "@/design/controls/Input";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body2 } from "@/design/text";
import { fonts } from "@/design/theme";

interface ChatInputFieldProps {
  id: string;
  isTranscribing: boolean;
  disabled: boolean;
  /** The bar under the text. */
  children: ReactNode;
}

/** The text field grows with its text up to a few lines; then the text scrolls in it. */
export function ChatInputField({ id, isTranscribing, disabled, children }: ChatInputFieldProps) {
  const styles = useStyles();
  const theme = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.card, isFocused && styles.focused]}>
      <InputController
        id={id}
        name="message"
        aria-label="متن پیام"
        placeholder={isTranscribing ? "در حال تبدیل صدا به متن…" : "سوال خود را از من بپرسید..."}
        placeholderTextColor={theme.B400}
        rows={1}
        disabled={disabled}
        disableClearable
        disableHelperText
        spellCheck={false}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.text, StyleSheet.absoluteFill, disabled && styles.disabled]}
      >
        <TextHeight />
      </InputController>
      {children}
    </View>
  );
}

/** The same text unseen: it gives the field its height without anybody measuring. */
function TextHeight() {
  const styles = useStyles();
  const message = useWatch<{ message: string }, "message">({ name: "message" });
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.height}>
      {/* A line that was just begun has its height too. */}
      <Body2 style={styles.text}>{`${message ?? ""}\u200b`}</Body2>
    </View>
  );
}

const MIN_HEIGHT = 48;
const LINE = vs(24);

const useStyles = createStyles((theme) => ({
  card: {
    padding: vs(4),
    borderWidth: 1,
    borderColor: theme.B800,
    ...setBorderRadius(12),
    backgroundColor: theme.white,
  },
  focused: { borderColor: theme.B400 },
  text: {
    minHeight: MIN_HEIGHT,
    paddingVertical: (MIN_HEIGHT - LINE - 2) / 2,
    paddingHorizontal: vs(12),
    borderWidth: 1,
    borderColor: "transparent",
    color: theme.textColorPrimary,
    fontFamily: fonts.body,
    fontSize: vs(16),
    fontWeight: "400",
    lineHeight: LINE,
  },
  disabled: { color: theme.B400 },
  height: { minHeight: MIN_HEIGHT, maxHeight: vs(120), overflow: "hidden", opacity: 0, pointerEvents: "none" },
}));
