/*
 * Draws a label whose text, icon and edge button are parts that the caller puts inside it as
 * children. `Chip` hands its size down through a context, from which the icon and the button work
 * out their own measures, so the size is given once. A part outside a chip falls back to the
 * default of that context.
 */
import { createContext, useContext, type ComponentType } from "react";
import { Pressable, View, type PressableProps, type StyleProp, type ViewProps, type ViewStyle } from "react-native";
import { createStyles, type Color } from "@/design/styles";
import { Body, type TextStyleProps } from "@/design/text";
import { tokens } from "@/design/theme";

const SizeContext = createContext<number>(tokens.space["3"]);

interface ChipProps extends ViewProps {
  rounded?: boolean;
  /** The space beside the text; icon and button grow with it. */
  size?: number;
  onPress?: PressableProps["onPress"];
}

/** A small label. Its colour is the caller's: `style={{ backgroundColor }}`. */
export function Chip({ rounded = false, size, onPress, style, ...props }: ChipProps) {
  const styles = useStyles();
  // Later entries win, so `style` can replace any of the looks before it. A `size` of 10 gives a
  // padding of 10 at the sides and 2 above and below.
  const look: StyleProp<ViewStyle> = [
    styles.chip,
    rounded && styles.rounded,
    size !== undefined && { paddingHorizontal: size, paddingVertical: 0.2 * size },
    style,
  ];
  return (
    <SizeContext value={size ?? tokens.space["3"]}>
      {onPress ? (
        <Pressable role="button" {...props} onPress={onPress} style={look} />
      ) : (
        <View {...props} style={look} />
      )}
    </SizeContext>
  );
}

function ChipText(props: TextStyleProps) {
  return <Body numberOfLines={1} {...props} />;
}

interface ChipIconProps {
  icon: ComponentType<{ size?: number; color?: Color }>;
  color?: Color;
}

function ChipIcon({ icon: Icon, color }: ChipIconProps) {
  // With a size of 10 the icon is 10 wide and has 2.5 around it, which makes a box of 15.
  const size = useContext(SizeContext);
  return (
    <View style={{ padding: 0.25 * size }}>
      <Icon size={size} color={color} />
    </View>
  );
}

/** A button on the chip's edge. */
function ChipEdgeButton({
  align,
  style,
  ...props
}: Omit<PressableProps, "style"> & { align?: "left" | "right"; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  // With a size of 10 the button moves by 5.5 to the side it is aligned to, and stays in place
  // without `align`.
  const shift = useContext(SizeContext) * 0.55 * (align === "left" ? -1 : align === "right" ? 1 : 0);
  return <Pressable role="button" {...props} style={[styles.button, { transform: [{ translateX: shift }] }, style]} />;
}

Chip.Text = ChipText;
Chip.Icon = ChipIcon;
Chip.Button = ChipEdgeButton;

const useStyles = createStyles((theme) => ({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: tokens.space["3"],
    borderRadius: 5,
    backgroundColor: theme.color6,
  },
  rounded: { borderRadius: 1000 },
  button: { alignItems: "center", justifyContent: "center", borderRadius: 1000, backgroundColor: theme.background },
}));
