import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { fonts } from "@/design/theme";
import { BaseButton, choiceState, type ButtonProps } from "./Button";

interface SelectorProps extends ButtonProps {
  selected?: boolean;
}

/** An outlined chip; its owner decides what a press selects. */
export function Selector({ selected = false, style, textStyle, ...props }: SelectorProps) {
  const styles = useStyles();
  return (
    <BaseButton
      {...choiceState(selected, props.role)}
      color={selected ? "$P200" : "$textColorPrimary"}
      {...props}
      style={[styles.chip, selected && styles.selected, style]}
      textStyle={[styles.text, textStyle]}
    />
  );
}

const useStyles = createStyles((theme) => ({
  chip: { height: vs(40), paddingHorizontal: vs(4), borderRadius: vs(8), borderWidth: 1, borderColor: theme.B800 },
  selected: { borderWidth: 2, borderColor: theme.P600 },
  text: { fontFamily: fonts.heading, fontSize: vs(12), fontWeight: "600" },
}));
