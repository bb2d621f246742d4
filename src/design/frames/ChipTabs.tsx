import { useRef, type ReactNode } from "react";
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { IS_IOS, IS_WEB } from "@/core/platform";
import { vs } from "@/design/scale";
import { ChipButton, type ChipButtonProps } from "./ChipButton";
import { useMouseDragScroll } from "./mouse-drag-scroll";

const GAP = vs(8);
/** Stands in for the width of a chip that is not laid out yet. */
const FALLBACK_WIDTH = vs(80);

interface ChipTabItem {
  value: string;
  title: string;
  icon?: ReactNode;
}

interface ChipTabsProps {
  /** What is chosen here. */
  label: string;
  items: readonly ChipTabItem[];
  value?: string;
  onValueChange: (value: string) => void;
  /** Scrolls by one chip when another tab is chosen. */
  autoScroll?: boolean;
  chipProps?: ChipButtonProps;
  /** For the chosen chip, over `chipProps`. */
  selectedChipProps?: ChipButtonProps;
  style?: StyleProp<ViewStyle>;
  /** Of the row that scrolls: the page's padding belongs here. */
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** A strip of chips of which one is chosen. */
export function ChipTabs(props: ChipTabsProps) {
  // Another number of chips is another strip: it starts at its first chip.
  return props.items.length > 0 ? <Strip key={props.items.length} {...props} /> : null;
}

function Strip({
  label,
  items,
  value,
  onValueChange,
  autoScroll = false,
  chipProps,
  selectedChipProps,
  style,
  contentContainerStyle,
}: ChipTabsProps) {
  const { scrollRef } = useMouseDragScroll();
  const offset = useRef(0);
  const widths = useRef(new Map<string, number>());

  function choose(next: string) {
    onValueChange(next);
    if (!autoScroll || next === value) return;
    const indexOf = (wanted?: string) => items.findIndex((item) => item.value === wanted);
    const step = (widths.current.get(next) ?? FALLBACK_WIDTH) + GAP;
    // The strip runs from right to left, so a later chip has a smaller offset; in a browser they are negative.
    const target = offset.current + (indexOf(next) > indexOf(value) ? -step : step);
    offset.current = IS_WEB ? target : Math.max(0, target);
    scrollRef.current?.scrollTo({ x: offset.current, animated: true });
  }

  return (
    <View style={style}>
      <ScrollView
        ref={scrollRef}
        role="tablist"
        aria-label={label}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.row, contentContainerStyle]}
        scrollEventThrottle={16}
        onScroll={
          autoScroll
            ? ({ nativeEvent }) => {
                offset.current = nativeEvent.contentOffset.x;
              }
            : undefined
        }
      >
        {items.map((item) => {
          const selected = item.value === value;
          const chosenProps = selected ? selectedChipProps : undefined;
          return (
            <ChipButton
              key={item.value}
              // An iPhone's screen reader knows no tabs, and would not say that there is something to press.
              role={IS_IOS ? "button" : "tab"}
              {...chipProps}
              {...chosenProps}
              style={[chipProps?.style, chosenProps?.style]}
              selected={selected}
              icon={item.icon}
              onLayout={({ nativeEvent }) => widths.current.set(item.value, nativeEvent.layout.width)}
              onPress={() => choose(item.value)}
            >
              {item.title}
            </ChipButton>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ row: { gap: GAP } });
