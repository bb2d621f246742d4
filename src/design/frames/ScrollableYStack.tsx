import { useRef, useState, type ReactNode, type Ref } from "react";
import {
  RefreshControl,
  ScrollView,
  TextInput,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import { IS_DESKTOP, IS_WEB } from "@/core/platform";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { letKeyboardScroll } from "./keyboard-scroll";

export interface EdgeLineProps {
  disableBorderTop?: boolean;
  disableBorderBottom?: boolean;
}

interface ScrollableYStackProps extends EdgeLineProps, Pick<ScrollViewProps, "nestedScrollEnabled" | "onScroll"> {
  ref?: Ref<View>;
  children?: ReactNode;
  /** Style of the scrolled content. */
  style?: StyleProp<ViewStyle>;
  /** Pull to refresh, on the phone only, until what this returns is done. */
  onRefresh?: () => unknown;
  /** Runs whenever the end of the content is near, also of one that is too short to scroll. */
  onEndReached?: () => void;
}

/** A method that the package's types leave out. */
interface WithContent {
  getInnerViewRef: () => View | null;
}

/** A scrolling page. A thin line shows at the top once it is scrolled, and at the bottom while it overflows. */
export function ScrollableYStack({
  ref,
  children,
  style,
  disableBorderTop,
  disableBorderBottom,
  nestedScrollEnabled = false,
  onScroll,
  onRefresh,
  onEndReached,
}: ScrollableYStackProps) {
  const styles = useStyles();
  const { frameStyle, follow, heights } = useEdgeLines({ disableBorderTop, disableBorderBottom, onEndReached });
  const pull = usePull(onRefresh);
  const scroll = useRef<ScrollView>(null);

  /** An iPhone leaves a field below the keyboard that opens for it. */
  const showField = () => {
    const content = (scroll.current as WithContent | null)?.getInnerViewRef();
    if (!content) return;
    const scrollTo = (_left: number, top: number, _width: number, height: number) => {
      const { above, visible } = heights.current;
      const end = top + height + vs(16) - visible;
      if (end > above) scroll.current?.scrollTo({ y: end });
    };
    const isElsewhere = () => {};
    TextInput.State.currentlyFocusedInput()?.measureLayout(content, scrollTo, isElsewhere);
  };

  return (
    <View ref={ref} style={frameStyle}>
      <ScrollView
        ref={scroll}
        {...follow}
        nestedScrollEnabled={nestedScrollEnabled}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        contentContainerStyle={[styles.content, style]}
        refreshControl={pull && <RefreshControl {...pull} />}
        onScroll={(event) => {
          follow.onScroll(event);
          onScroll?.(event);
        }}
        onLayout={(event) => {
          follow.onLayout(event);
          if (!IS_WEB) showField();
        }}
        onFocus={IS_WEB ? undefined : showField}
      >
        {children}
      </ScrollView>
    </View>
  );
}

/** Only whoever pulls sees it turn: what a page asks anew by itself comes quietly. */
export function usePull(refresh: (() => unknown) | null | undefined) {
  const [refreshing, setRefreshing] = useState(false);
  if (!refresh || IS_WEB) return undefined;
  const onRefresh = () => {
    setRefreshing(true);
    void Promise.resolve(refresh()).finally(() => setRefreshing(false));
  };
  return { refreshing, onRefresh };
}

const NEAR_END = 80;

/** The frame around what scrolls; its lines show while `follow` hears of the scroll view's events. */
export function useEdgeLines({
  disableBorderTop = false,
  disableBorderBottom = false,
  onEndReached,
}: EdgeLineProps & Pick<ScrollableYStackProps, "onEndReached">) {
  const styles = useStyles();
  const heights = useRef({ visible: 0, content: 0, above: 0 });
  const [overflowing, setOverflowing] = useState(false);
  const [scrolled, setScrolled] = useState(false);
  const scroller = useRef<HTMLElement>(null);
  const measure = (measured: Partial<typeof heights.current>) => {
    const { visible, content, above } = Object.assign(heights.current, measured);
    setOverflowing(content > visible);
    if (above + visible >= content - NEAR_END) onEndReached?.();
  };
  const resize = (measured: Partial<typeof heights.current>) => {
    measure(measured);
    // A finger needs no such stop, and a phone no more work while a list grows.
    if (IS_DESKTOP && scroller.current) letKeyboardScroll(scroller.current);
  };
  return {
    heights,
    frameStyle: [
      styles.frame,
      scrolled && !disableBorderTop && styles.lineTop,
      overflowing && !disableBorderBottom && styles.lineBottom,
    ],
    follow: {
      onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
        const above = event.nativeEvent.contentOffset.y;
        setScrolled(above > 0);
        measure({ above });
      },
      onLayout: (event: LayoutChangeEvent) => {
        scroller.current = (event.nativeEvent as { target?: HTMLElement }).target ?? null;
        resize({ visible: event.nativeEvent.layout.height });
      },
      onContentSizeChange: (_width: number, height: number) => resize({ content: height }),
    },
  };
}

const useStyles = createStyles((theme) => ({
  // The lines always take their room, so that the content never shifts when one shows.
  frame: { flex: 1, borderTopWidth: 1, borderBottomWidth: 1, borderColor: "transparent" },
  lineTop: { borderTopColor: theme.B800 },
  lineBottom: { borderBottomColor: theme.B800 },
  content: { paddingBottom: vs(16) },
}));
