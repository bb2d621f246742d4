import { useEffect } from "react";
import { Pressable, StyleSheet, View, type LayoutChangeEvent, type ViewProps } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type AnimatedProps,
} from "react-native-reanimated";
import { IS_WEB } from "@/core/platform";
import { vs } from "@/design/scale";

export const ICON_SIZE = vs(24);
export const ICON_BOX_SIZE = vs(48);
export const RADIUS = vs(8);

export const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const timing = { duration: 250, easing: Easing.out(Easing.cubic) };

/** One progress from 0 (closed) to 1 (open) drives all that moves in a section, without a render. */
export function useAccordionCollapsible(open: boolean) {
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
  style: AnimatedProps<ViewProps>["style"];
  open: boolean;
}

/** Clips its content. That is laid out apart, so it always has its full height to be measured. */
export function AccordionCollapsibleBody({ style, open, onLayout, children }: AccordionCollapsibleBodyProps) {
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

export const accordionStyles = StyleSheet.create({
  title: { flex: 1, alignItems: "flex-start" },
  header: { flexDirection: "row", alignItems: "center" },
  iconBox: { width: ICON_BOX_SIZE, height: ICON_BOX_SIZE, alignItems: "center", justifyContent: "center" },
  pressable: { cursor: "pointer" },
});

const styles = StyleSheet.create({
  body: { overflow: "hidden" },
  content: { position: "absolute", top: 0, left: 0, right: 0 },
});
