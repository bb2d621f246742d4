import { BaseButton, type ButtonProps, DisabledButton, useButtonTextProps } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

/** The outlined counterpart of `PrimaryButton`. */
export function PrimaryOutlinedButton({ style, textStyle, ...props }: ButtonProps) {
  const styles = useStyles();
  const text = useButtonTextProps();
  if (props.disabled || props.isLoading) {
    return <DisabledButton {...props} style={[styles.size, style]} textStyle={textStyle} />;
  }
  return (
    <BaseButton
      color="$primaryNormal"
      {...props}
      style={[styles.size, styles.line, style]}
      textStyle={[text, textStyle]}
      hoverStyle={styles.touched}
      pressStyle={styles.touched}
      focusStyle={styles.touched}
    />
  );
}

const useStyles = createStyles((theme) => ({
  size: { height: vs(50), borderRadius: vs(12) },
  line: { borderWidth: 1, borderColor: theme.primaryNormal },
  touched: { borderColor: theme.primary700 },
}));
