import { useEffect, useState, type ReactNode } from "react";
import { Pressable, View, type LayoutChangeEvent, type ViewProps, type ViewStyle } from "react-native";
import Animated, {
  Easing,
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type AnimatedStyle,
} from "react-native-reanimated";
import { IS_WEB } from "@/core/platform";
import { vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body1 } from "@/design/text";
import { ChevronDown } from "@/icons/ChevronDown";

interface AccordionSection {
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
function AccordionFilledSection({ item, open, onToggle }: SectionProps) {
  const styles = useStyles();
  const { onContentLayout, bodyStyle, chevronStyle } = useAccordionCollapsible(open);
  return (
    <View style={styles.filled}>
      <Pressable role="button" aria-expanded={open} onPress={onToggle} style={[styles.header, styles.filledHeader]}>
        <View style={styles.title}>
          <Body1>{item.title}</Body1>
        </View>
        <View style={styles.iconBox}>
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
function AccordionOutlinedSection({ item, open, onToggle }: SectionProps) {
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
      style={[styles.outlined, open ? styles.still : styles.pressable, cardStyle]}
    >
      <Pressable role="button" aria-expanded={open} onPress={onToggle} style={styles.pressable}>
        <Animated.View style={[styles.header, headerStyle]}>
          <View style={styles.title}>
            <Body1>{item.title}</Body1>
          </View>
          <Animated.View style={[styles.iconBox, styles.fullHeight, iconBoxStyle]}>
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

/** One progress from 0 (closed) to 1 (open) drives all that moves in a section, without a render. */
function useAccordionCollapsible(open: boolean) {
  const progress = useSharedValue(open ? 1 : 0);
  const contentHeight = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(open ? 1 : 0, timing));
  }, [open, progress]);

  const bodyStyle = useAnimatedStyle(() => ({ height: progress.get() * contentHeight.get(), opacity: progress.get() }));
  const chevronStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${progress.get() * 180}deg` }] }));
  const onContentLayout = ({ nativeEvent }: LayoutChangeEvent) => contentHeight.set(nativeEvent.layout.height);
  return { progress, onContentLayout, bodyStyle, chevronStyle };
}

interface AccordionCollapsibleBodyProps extends Pick<ViewProps, "children" | "onLayout"> {
  style: AnimatedStyle<ViewStyle>;
  open: boolean;
}

/** Clips its content. That is laid out apart, so it always has its full height to be measured. */
function AccordionCollapsibleBody({ style, open, onLayout, children }: AccordionCollapsibleBodyProps) {
  const styles = useStyles();
  return (
    <Animated.View
      aria-hidden={!open}
      {...(IS_WEB && { inert: !open })}
      style={[styles.body, { pointerEvents: open ? "auto" : "none" }, style]}
    >
      <View onLayout={onLayout} style={styles.content}>
        {children}
      </View>
    </Animated.View>
  );
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const timing = { duration: 250, easing: Easing.out(Easing.cubic) };

const ICON_SIZE = vs(24);
const ICON_BOX_SIZE = vs(48);
/** What stands around an outlined header, while its section is closed and once it is open. */
const closed = { top: vs(16), bottom: vs(17), right: vs(16), left: vs(4) };
const OPEN_INSET = vs(12);

const useStyles = createStyles((theme) => ({
  header: { flexDirection: "row", alignItems: "center" },
  title: { flex: 1, alignItems: "flex-start" },
  iconBox: { width: ICON_BOX_SIZE, height: ICON_BOX_SIZE, alignItems: "center", justifyContent: "center" },
  pressable: { cursor: "pointer" },
  still: { cursor: "auto" },
  body: { overflow: "hidden" },
  content: { position: "absolute", top: 0, left: 0, right: 0 },

  filled: { borderRadius: vs(8), backgroundColor: theme.B900 },
  filledHeader: { paddingTop: vs(8), paddingBottom: vs(9), paddingStart: vs(16), paddingEnd: vs(4), cursor: "pointer" },
  filledContent: { paddingHorizontal: vs(16), paddingBottom: vs(16) },

  outlined: { borderRadius: vs(8), borderWidth: 1 },
  fullHeight: { height: "100%" },
  outlinedContent: { paddingTop: OPEN_INSET, paddingHorizontal: OPEN_INSET },
}));
