import { LinearGradient } from "expo-linear-gradient";
import { createContext, useContext, type ReactNode } from "react";
import { View, type ViewProps } from "react-native";
import { IS_IOS } from "@/core/platform";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body1, Body2 } from "@/design/text";
import { fonts } from "@/design/theme";
import { BaseButton, ButtonText, choiceState, type ButtonProps } from "./Button";

interface Choice {
  value: string | undefined;
  choose: (value: string) => void;
}

const ChoiceContext = createContext<Choice>({ value: undefined, choose: () => {} });

interface ToggleGroupProps<Value extends string> extends ViewProps {
  /** What is chosen here. */
  "aria-label": string;
  value: Value | undefined;
  onValueChange: (value: Value) => void;
  /** The first item stands right, as in a text. Without it the items run from left to right. */
  rightToLeft?: boolean;
}

/** A row of choices of which one is always active. */
export function ToggleGroup<Value extends string>({
  value,
  onValueChange,
  rightToLeft = false,
  style,
  ...props
}: ToggleGroupProps<Value>) {
  const styles = useStyles();
  const choose = (chosen: string) => {
    if (chosen !== value) onValueChange(chosen as Value);
  };
  return (
    <ChoiceContext value={{ value, choose }}>
      <View role="radiogroup" {...props} style={[styles.group, style, { direction: rightToLeft ? "rtl" : "ltr" }]} />
    </ChoiceContext>
  );
}

function useChoice(value: string) {
  const group = useContext(ChoiceContext);
  const active = group.value === value;
  return { active, button: { ...choiceState(active, "radio"), onPress: () => group.choose(value) } };
}

interface ToggleGroupItemProps extends Omit<ButtonProps, "onPress" | "color"> {
  /** The choice that the item stands for. */
  value: string;
  /** "transparent" is made for coloured headers. */
  variant?: "standard" | "transparent";
  /** Curves the item's left or its right end. */
  leftRadius?: boolean;
  rightRadius?: boolean;
}

export function ToggleGroupItem({
  value,
  variant = "standard",
  leftRadius = false,
  rightRadius = false,
  children,
  style,
  ...props
}: ToggleGroupItemProps) {
  const styles = useStyles();
  const { active, button } = useChoice(value);
  const Label = active ? Body1 : Body2;
  const activeLook = variant === "standard" ? styles.active : styles.activeOnColour;
  return (
    <BaseButton
      {...button}
      hoverStyle={active ? null : styles.hovered}
      pressStyle={variant === "standard" ? styles.active : null}
      {...props}
      style={[styles.item, active && activeLook, style, leftRadius ? styles.leftEnd : rightRadius && styles.rightEnd]}
    >
      <Label numberOfLines={1} color={variant === "standard" ? "$primary" : "$white"}>
        {children}
      </Label>
    </BaseButton>
  );
}

interface SheetTabsProps<Value extends string> extends Pick<ToggleGroupProps<Value>, "aria-label"> {
  items: { title: string; value: Value }[];
  value: Value | undefined;
  onValueChange: (value: Value) => void;
  /** Keeps the place of the tabs. */
  hidden?: boolean;
  toggleGroupItemProps?: Partial<ToggleGroupItemProps>;
}

/** Tabs for the coloured header of a sheet screen. */
export function SheetTabs<Value extends string>({
  items,
  value,
  onValueChange,
  hidden = false,
  toggleGroupItemProps,
  ...name
}: SheetTabsProps<Value>) {
  const styles = useStyles();
  return (
    <View style={styles.sheetTabs}>
      {hidden ? null : (
        <ToggleGroup {...name} id="tab" value={value} onValueChange={onValueChange} style={styles.filling}>
          {items.map((item, index) => (
            <ToggleGroupItem
              key={item.title}
              variant="transparent"
              value={item.value}
              leftRadius={index === 0}
              rightRadius={index === items.length - 1}
              {...toggleGroupItemProps}
              style={[{ width: `${100 / items.length}%` }, toggleGroupItemProps?.style]}
            >
              {item.title}
            </ToggleGroupItem>
          ))}
        </ToggleGroup>
      )}
    </View>
  );
}

interface GradientToggleGroupItemProps extends Omit<ButtonProps, "onPress" | "color" | "children"> {
  value: string;
  children: ReactNode;
}

/** Shows that it is active by a gradient pill. */
export function GradientToggleGroupItem({ value, children, style, ...props }: GradientToggleGroupItemProps) {
  const styles = useStyles();
  const theme = useTheme();
  const { active, button } = useChoice(value);
  return (
    <BaseButton {...button} hoverStyle={styles.gradientHovered} {...props} style={[styles.gradientItem, style]}>
      {active ? (
        <LinearGradient
          colors={[theme.primary500, theme.primary700]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={styles.pill}
        />
      ) : null}
      <ButtonText color={active ? "$white" : "$grey8"} style={{ fontFamily: active ? fonts.heading : fonts.body }}>
        {children}
      </ButtonText>
    </BaseButton>
  );
}

const itemHeight = vs(IS_IOS ? 48 : 40);

const useStyles = createStyles((theme) => ({
  group: { flexDirection: "row", paddingVertical: vs(17) },
  // Neighbours share the line between them.
  item: { height: itemHeight, flexGrow: 1, marginRight: -1, borderWidth: 1, borderColor: theme.C700 },
  hovered: { backgroundColor: theme.C700 },
  active: { zIndex: 1, backgroundColor: theme.C800, borderColor: theme.C500 },
  activeOnColour: { zIndex: 1, backgroundColor: theme.lightAlpha20, borderColor: theme.lightAlpha50 },
  leftEnd: { borderTopLeftRadius: itemHeight / 2, borderBottomLeftRadius: itemHeight / 2 },
  rightEnd: { marginRight: 0, borderTopRightRadius: itemHeight / 2, borderBottomRightRadius: itemHeight / 2 },
  sheetTabs: { height: vs(72) },
  filling: { flex: 1, alignItems: "center" },
  gradientItem: { height: vs(42) },
  gradientHovered: { backgroundColor: theme.grey5 },
  pill: { position: "absolute", top: 0, right: 0, bottom: 1, left: -4, borderRadius: 8 },
}));
