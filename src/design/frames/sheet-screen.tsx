import type BottomSheet from "@gorhom/bottom-sheet";
import { useFocusEffect, useIsFocused } from "expo-router";
import { useCallback, useEffect, useRef, useState, type ReactNode, type RefObject } from "react";
import { useSharedValue, type SharedValue } from "react-native-reanimated";
import { useSafeAreaFrame } from "react-native-safe-area-context";
import { resetHomeBottomSheetScrollY } from "@/core/home-scroll";
import { IS_DESKTOP, IS_IOS } from "@/core/platform";
import { HEADER_HEIGHT, TABS_HEIGHT, useSafeAreaInsets, useScreenDimensions, vs } from "@/design/scale";
import { SheetHandle } from "./SheetHandle";

/** After a screen comes to the front its sheet settles; for this long only the restored position counts. */
const FOCUS_GUARD = 700;
/** On iOS a drag also ends as a press on the handle. */
const DRAG_GUARD = 400;
const AT_ONCE = { duration: 0 };

/** Where the sheets were left, for the life of the process. */
const storedIndexes = new Map<string, number>();

interface SheetOptions {
  /** 0: low, under the whole header; 1: raised, the header is one line; 2: full screen. Where low has no room: raised. */
  defaultSheetIndex: number;
  /** Remembers the position under this name. */
  persistKey?: string;
  maxSheetIndex?: number;
  /** The screen's tab bar takes height from the sheet. */
  hasTabBar?: boolean;
}

export interface SheetScreenState {
  bottomSheetRef: RefObject<BottomSheet | null>;
  sheetIndex: number;
  /** The live position, also between two indexes. */
  animatedIndex: SharedValue<number>;
  /** Free for the screen's own use. */
  progress: SharedValue<number>;
  handleSheetChanges: (index: number) => void;
  availableHeight: number;
  handleComponent: () => ReactNode;
  snapToIndex: (index: number) => void;
}

/** The state behind the sheet of a balance screen, which stands in front of a coloured header. */
export function useSheet({
  defaultSheetIndex,
  persistKey,
  maxSheetIndex = 2,
  hasTabBar = false,
}: SheetOptions): SheetScreenState {
  const bottomSheetRef = useRef<BottomSheet>(null);
  const progress = useSharedValue(0);
  const isFocused = useIsFocused();
  const availableHeight = useAvailableHeight(isFocused, hasTabBar);
  const { isCramped } = useSnapPoints(availableHeight, hasTabBar);
  const [firstIndex] = useState(isCramped ? Math.max(defaultSheetIndex, 1) : defaultSheetIndex);

  const storedIndex = () => (persistKey === undefined ? undefined : storedIndexes.get(persistKey)) ?? firstIndex;
  const [sheetIndex, setSheetIndex] = useState(storedIndex);
  const animatedIndex = useSharedValue(sheetIndex);
  const memory = useRef({
    lastIndex: sheetIndex,
    /** The target of the last move that the app asked for, until the sheet reports it. */
    expected: undefined as number | undefined,
    focusTarget: firstIndex,
    guardedUntil: 0,
    draggedAt: 0,
    blurred: false,
  });

  const clamp = useCallback((index: number) => Math.max(0, Math.min(index, maxSheetIndex)), [maxSheetIndex]);
  const remember = useCallback(
    (index: number) => {
      memory.current.lastIndex = clamp(index);
      if (persistKey !== undefined) storedIndexes.set(persistKey, clamp(index));
    },
    [persistKey, clamp],
  );
  /** A lowered home sheet shows its list from the top. */
  const resetScroll = useCallback(
    (index: number) => {
      if (persistKey === "home" && index < 2) resetHomeBottomSheetScrollY();
    },
    [persistKey],
  );

  useFocusEffect(
    useCallback(() => {
      const now = memory.current;
      now.blurred = false;
      if (persistKey === undefined) {
        return () => {
          now.blurred = true;
        };
      }

      const target = storedIndexes.get(persistKey) ?? firstIndex;
      resetScroll(target);
      Object.assign(now, { guardedUntil: Date.now() + FOCUS_GUARD, expected: target, focusTarget: target });
      remember(target);
      setSheetIndex(target);
      // The first frame lays the sheet out, the second puts it where it was.
      requestAnimationFrame(() => requestAnimationFrame(() => bottomSheetRef.current?.snapToIndex(target, AT_ONCE)));

      return () => {
        const live = Math.round(animatedIndex.get());
        remember(live < 0 ? now.lastIndex : live);
        now.blurred = true;
      };
    }, [persistKey, firstIndex, animatedIndex, remember, resetScroll]),
  );

  const handleSheetChanges = (index: number) => {
    const now = memory.current;
    if (!isFocused || now.blurred) return;

    // Closed by itself: this sheet always stands somewhere.
    if (index < 0) {
      const target = now.lastIndex;
      now.expected = target;
      setSheetIndex(target);
      requestAnimationFrame(() => bottomSheetRef.current?.snapToIndex(target, AT_ONCE));
      return;
    }

    if (persistKey !== undefined) {
      const isExpected = index === now.expected;
      if (Date.now() < now.guardedUntil && index !== now.focusTarget && !isExpected) return;
      resetScroll(index);
      if (isExpected) now.expected = undefined;
      else Object.assign(now, { draggedAt: Date.now(), guardedUntil: 0 });
    }
    remember(index);
    setSheetIndex(clamp(index));
  };

  const snapToIndex = (index: number) => {
    const now = memory.current;
    if (IS_IOS && Date.now() - now.draggedAt < DRAG_GUARD) return;
    resetScroll(index);
    now.expected = index;
    remember(index);
    setSheetIndex(index);
    bottomSheetRef.current?.snapToIndex(index);
  };

  const toggle = useRef(() => {});
  useEffect(() => {
    toggle.current = () => snapToIndex(sheetIndex === 0 ? 1 : 0);
  });
  // The sheet draws its handle as a component: a new one would lose the focus at each press.
  const handleComponent = useCallback(
    () => <SheetHandle animatedIndex={animatedIndex} onToggle={() => toggle.current()} />,
    [animatedIndex],
  );

  return {
    bottomSheetRef,
    sheetIndex,
    animatedIndex,
    progress,
    handleSheetChanges,
    availableHeight,
    handleComponent,
    snapToIndex,
  };
}

/**
 * While the screen is in use its room only grows: a keyboard must not push the sheet about. A phone that is turned has
 * another room, a desktop no keyboard.
 */
function useAvailableHeight(isFocused: boolean, hasTabBar: boolean) {
  const frame = useSafeAreaFrame();
  const screen = useScreenDimensions();
  const insets = useSafeAreaInsets();
  const height =
    (IS_DESKTOP ? screen.height : frame.height) -
    insets.top -
    insets.bottom -
    HEADER_HEIGHT -
    (hasTabBar ? TABS_HEIGHT : 0);

  const [tallest, setTallest] = useState({ height: 0, width: frame.width });
  const known = tallest.width === frame.width ? tallest.height : 0;
  const next = isFocused && !IS_DESKTOP ? Math.max(known, height) : 0;
  if (next !== tallest.height || frame.width !== tallest.width) setTallest({ height: next, width: frame.width });
  return next || height;
}

/** What a sheet shows at the least: its handle, by which it is raised again. */
const LOWEST_SHEET = vs(48);
/** The handle and a row of actions. */
const ROOMY_SHEET = vs(136);

/** The positions of a standard sheet, and what is left of the header in each. */
export function useSnapPoints(availableHeight: number, hasTabs = false) {
  const collapsedHeight = vs(64) + (hasTabs ? vs(8) + vs(40) + vs(8) : 0);
  const expandedHeight = vs(352) + (hasTabs ? vs(16) + vs(40) : 0);
  const low = availableHeight - expandedHeight;
  const lowest = Math.max(low, LOWEST_SHEET);
  const positions = [lowest, Math.max(availableHeight - collapsedHeight, lowest + 1)];
  /** A low sheet would keep its actions out of sight, and a raised one perhaps the last of them. */
  const isCramped = low < ROOMY_SHEET;
  return {
    snapPoints: isCramped ? [...positions, "100%" as const] : positions,
    collapsedHeight,
    expandedHeight,
    isCramped,
  };
}
