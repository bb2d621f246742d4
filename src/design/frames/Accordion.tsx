import { useState, type ReactNode } from "react";
import { Pressable, View, type ViewProps, type ViewStyle } from "react-native";
import Animated, { interpolate, interpolateColor, useAnimatedStyle, type AnimatedStyle } from "react-native-reanimated";
import { ChevronDown } from "@/icons/ChevronDown";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body1 } from "@/design/text";
import {
  AccordionCollapsibleBody,
  accordionStyles,
  AnimatedPressable,
  ICON_BOX_SIZE,
  ICON_SIZE,
  RADIUS,
  useAccordionCollapsible,
} from "./accordion-collapsible";

export interface AccordionSection {
  /** The section's key. */
  value: string;
  title: string;
  content: ReactNode;
}

interface AccordionProps extends ViewProps {
  /** What is no list counts as an empty one. */
  sections?: readonly AccordionSection[] | null;
  variant?: "filled" | "outlined";
  /** Open at first. */
  defaultValue?: readonly string[];
  gap?: number;
}

/** Titled sections that open and close, each by itself. */
export function Accordion({ sections, variant = "filled", defaultValue = [], gap, style, ...props }: AccordionProps) {
  const [openValues, setOpenValues] = useState(defaultValue);
  const isFilled = variant === "filled";
  const Section = isFilled ? AccordionFilledSection : AccordionOutlinedSection;

  function toggle(value: string) {
    setOpenValues((values) => (values.includes(value) ? values.filter((open) => open !== value) : [...values, value]));
  }

  return (
    <View {...props} style={[{ gap: gap ?? (isFilled ? vs(8) : vs(12)) }, style]}>
      {(Array.isArray(sections) ? sections : []).map((item: AccordionSection) => (
        <Section
          key={item.value}
          item={item}
          open={openValues.includes(item.value)}
          onToggle={() => toggle(item.value)}
        />
      ))}
    </View>
  );
}

interface SectionProps {
  item: AccordionSection;
  open: boolean;
  onToggle: () => void;
}

/** A grey card. */
export function AccordionFilledSection({ item, open, onToggle }: SectionProps) {
  const styles = useStyles();
  const { onContentLayout, bodyStyle, chevronStyle } = useAccordionCollapsible(open);
  return (
    <View style={styles.filled}>
      <Pressable
        role="button"
        aria-expanded={open}
        onPress={onToggle}
        style={[accordionStyles.header, styles.filledHeader]}
      >
        <View style={accordionStyles.title}>
          <Body1>{item.title}</Body1>
        </View>
        <View style={accordionStyles.iconBox}>
          <Chevron style={chevronStyle} />
        </View>
      </Pressable>
      <AccordionCollapsibleBody open={open} style={bodyStyle} onLayout={onContentLayout}>
        <View style={styles.filledContent}>{item.content}</View>
      </AccordionCollapsibleBody>
    </View>
  );
}

/** A bordered card whose header draws together while it opens. */
export function AccordionOutlinedSection({ item, open, onToggle }: SectionProps) {
  const styles = useStyles();
  const { B700, B800 } = useTheme();
  const { progress, onContentLayout, bodyStyle, chevronStyle } = useAccordionCollapsible(open);

  const cardStyle = useAnimatedStyle(() => ({
    borderColor: interpolateColor(progress.get(), [0, 1], [B700, B800]),
    paddingTop: interpolate(progress.get(), [0, 1], [closed.top, OPEN_INSET]),
    paddingBottom: interpolate(progress.get(), [0, 1], [closed.bottom, OPEN_INSET]),
  }));
  const headerStyle = useAnimatedStyle(() => ({
    height: interpolate(progress.get(), [0, 1], [ICON_BOX_SIZE, ICON_SIZE]),
    // Physical sides: a browser's animated styles know no start and end.
    paddingRight: interpolate(progress.get(), [0, 1], [closed.right, OPEN_INSET]),
    paddingLeft: interpolate(progress.get(), [0, 1], [closed.left, OPEN_INSET]),
  }));
  const iconBoxStyle = useAnimatedStyle(() => ({
    width: interpolate(progress.get(), [0, 1], [ICON_BOX_SIZE, ICON_SIZE]),
  }));

  return (
    // While closed, the card around the header opens it too. Only the header is a button to a screen reader.
    <AnimatedPressable
      accessible={false}
      tabIndex={-1}
      onPress={open ? undefined : onToggle}
      style={[styles.outlined, open ? styles.still : accordionStyles.pressable, cardStyle]}
    >
      <Pressable role="button" aria-expanded={open} onPress={onToggle} style={accordionStyles.pressable}>
        <Animated.View style={[accordionStyles.header, headerStyle]}>
          <View style={accordionStyles.title}>
            <Body1>{item.title}</Body1>
          </View>
          <Animated.View style={[accordionStyles.iconBox, styles.fullHeight, iconBoxStyle]}>
            <Chevron style={chevronStyle} />
          </Animated.View>
        </Animated.View>
      </Pressable>
      <AccordionCollapsibleBody open={open} style={bodyStyle} onLayout={onContentLayout}>
        <View style={styles.outlinedContent}>{item.content}</View>
      </AccordionCollapsibleBody>
    </AnimatedPressable>
  );
}

function Chevron({ style }: { style: AnimatedStyle<ViewStyle> }) {
  return (
    <Animated.View style={style}>
      <ChevronDown size={ICON_SIZE} color="$textColorPrimary" />
    </Animated.View>
  );
}

/** What stands around an outlined header, while its section is closed and once it is open. */
const closed = { top: vs(16), bottom: vs(17), right: vs(16), left: vs(4) };
const OPEN_INSET = vs(12);

const useStyles = createStyles((theme) => ({
  filled: { borderRadius: RADIUS, backgroundColor: theme.B900 },
  filledHeader: { paddingTop: vs(8), paddingBottom: vs(9), paddingStart: vs(16), paddingEnd: vs(4), cursor: "pointer" },
  filledContent: { paddingHorizontal: vs(16), paddingBottom: vs(16) },
  outlined: { borderRadius: RADIUS, borderWidth: 1 },
  still: { cursor: "auto" },
  fullHeight: { height: "100%" },
  outlinedContent: { paddingTop: OPEN_INSET, paddingHorizontal: OPEN_INSET },
}));
