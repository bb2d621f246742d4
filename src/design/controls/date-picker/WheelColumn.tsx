import { useEffect, useEffectEvent, useId, useImperativeHandle, useRef, type Ref } from "react";
import {
  FlatList,
  Pressable,
  View,
  type AccessibilityActionEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from "react-native";
import { en2fa } from "@/core/format/numbers";
import { IS_WEB } from "@/core/platform";
import { adjustable, turnOf } from "@/design/controls/adjustable";
import { createStyles } from "@/design/styles";
import { Body1, Body2 } from "@/design/text";

export interface WheelRef<Value> {
  /** The row in the frame, also while the wheel still turns. */
  framed: () => Value;
}

interface WheelColumnProps<Value extends string | number> {
  ref?: Ref<WheelRef<Value>>;
  items: Value[];
  selectedValue: Value;
  onChange: (value: Value) => void;
  width: number;
  height: number;
  itemHeight: number;
  getItemLabel?: (value: Value) => string;
  /** Names the wheel to a screen reader. */
  label?: string;
}

export function WheelColumn<Value extends string | number>({
  ref,
  items,
  selectedValue,
  onChange,
  width,
  height,
  itemHeight,
  getItemLabel = String,
  label,
}: WheelColumnProps<Value>) {
  const styles = useStyles();
  const list = useRef<FlatList<Value>>(null);
  const offset = useRef(0);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHeld = useRef(false);
  /** Somebody turns the wheel, or has let go of it, and no row is taken yet. */
  const isTurned = useRef(false);
  const selectedIndex = Math.max(0, items.indexOf(selectedValue));

  const scrollTo = (index: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: index * itemHeight, animated });

  const choose = (index: number, animated = true) => {
    const item = items[index];
    if (item === undefined) return;
    isTurned.current = false;
    scrollTo(index, animated);
    if (index !== selectedIndex) onChange(item);
  };

  const framedIndex = () => Math.max(0, Math.min(Math.round(offset.current / itemHeight), items.length - 1));
  useImperativeHandle(ref, () => ({
    framed: () => (isTurned.current ? items[framedIndex()] : undefined) ?? selectedValue,
  }));

  /** Takes the row that the wheel has come to rest on. */
  const settle = () => {
    clearTimeout(settling.current);
    choose(framedIndex());
  };
  const settleSoon = () => {
    clearTimeout(settling.current);
    settling.current = setTimeout(settle, 90);
  };
  const hold = () => {
    isHeld.current = true;
    isTurned.current = true;
    clearTimeout(settling.current);
  };
  const release = () => {
    isHeld.current = false;
    settleSoon();
  };
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
    if (!isHeld.current) settleSoon();
  };

  const showSelected = useEffectEvent(() => {
    if (Math.round(offset.current / itemHeight) !== selectedIndex) scrollTo(selectedIndex, false);
  });
  useEffect(() => {
    // A list in a sheet that still slides up may not take the first call of the effect below.
    const timers = [150, 300].map((delay) => setTimeout(() => showSelected(), delay));
    return () => timers.forEach(clearTimeout);
  }, []);
  useEffect(() => {
    const timer = setTimeout(() => showSelected(), 50);
    return () => clearTimeout(timer);
  }, [selectedIndex, items.length, itemHeight]);
  useEffect(() => () => clearTimeout(settling.current), []);

  const id = useId();
  /** The tab key and a phone's screen reader stop once at each wheel, and turn it there. */
  const asOne = IS_WEB
    ? {
        role: "radiogroup" as const,
        tabIndex: 0 as const,
        "aria-activedescendant": `${id}${selectedIndex}`,
        onKeyDown: (event: { key: string; preventDefault: () => void }) => {
          const step = { ArrowUp: -1, ArrowDown: 1 }[event.key];
          if (!step) return;
          event.preventDefault();
          choose(selectedIndex + step, false);
        },
      }
    : {
        ...adjustable,
        onAccessibilityAction: (event: AccessibilityActionEvent) => choose(selectedIndex + turnOf(event), false),
        "aria-valuetext": items[selectedIndex] && en2fa(getItemLabel(items[selectedIndex])),
      };

  const inset = (height - itemHeight) / 2;
  return (
    <View aria-label={label} style={{ width, height, overflow: "hidden" }} {...asOne}>
      <FlatList
        ref={list}
        // Android would else stop at each row as well.
        importantForAccessibility="no-hide-descendants"
        data={items}
        extraData={selectedIndex}
        keyExtractor={(item, index) => `${item}-${index}`}
        getItemLayout={(_, index) => ({ length: itemHeight, offset: itemHeight * index, index })}
        initialScrollIndex={items.length ? selectedIndex : undefined}
        contentContainerStyle={{ paddingVertical: inset }}
        showsVerticalScrollIndicator={false}
        snapToInterval={itemHeight}
        decelerationRate="fast"
        disableIntervalMomentum
        bounces={false}
        overScrollMode="never"
        nestedScrollEnabled
        scrollEventThrottle={16}
        onScroll={handleScroll}
        {...(IS_WEB
          ? {
              tabIndex: -1 as const,
              onTouchStart: hold,
              onTouchEnd: release,
              onTouchCancel: release,
              onWheel: () => void (isTurned.current = true),
            }
          : { onScrollBeginDrag: hold, onScrollEndDrag: release, onMomentumScrollEnd: settle })}
        renderItem={({ item, index }) => (
          <Pressable
            id={`${id}${index}`}
            role="radio"
            aria-checked={index === selectedIndex}
            tabIndex={IS_WEB ? -1 : undefined}
            onPress={() => choose(index)}
            style={[styles.row, { height: itemHeight }]}
          >
            {index === selectedIndex ? (
              <Body1 color="$primary" selectable={false}>
                {getItemLabel(item)}
              </Body1>
            ) : (
              <Body2 selectable={false}>{getItemLabel(item)}</Body2>
            )}
          </Pressable>
        )}
      />
      <View style={[styles.frame, { top: inset, height: itemHeight }]} />
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  row: { width: "100%", alignItems: "center", justifyContent: "center" },
  frame: {
    position: "absolute",
    left: 4,
    right: 4,
    borderWidth: 1,
    borderColor: theme.C600,
    borderRadius: 12,
    pointerEvents: "none",
  },
}));
