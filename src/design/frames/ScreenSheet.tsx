import BottomSheet, { type BottomSheetBackgroundProps } from "@gorhom/bottom-sheet";
import { useEffect, useRef, useState, type ReactNode } from "react";
import { StyleSheet, View, type FocusEvent, type LayoutChangeEvent, type ViewStyle } from "react-native";
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { HANDLE_PANNING_GESTURE_ENABLED, IS_WEB, PANNING_GESTURE_ENABLED } from "@/core/platform";
import { resolveColor, useTheme, type Color } from "@/design/styles";
import type { SheetScreenState } from "./sheet-screen";

interface ScreenSheetProps {
  /** From `useSheet`. */
  sheet: SheetScreenState;
  snapPoints: (number | `${number}%`)[];
  handleComponent?: () => ReactNode;
  background?: Color;
  /** A list in it comes from `sheet-scroll`. */
  children: ReactNode;
}

/** The sheet of a balance screen. Give it another `key` when the header's height changes. */
export function ScreenSheet({ sheet, snapPoints, handleComponent, background = "$white", children }: ScreenSheetProps) {
  const theme = useTheme();
  const { bottomSheetRef, sheetIndex, animatedIndex, handleSheetChanges } = sheet;
  // The library gets only the first index and is moved through the ref: it reports no move that a new index makes.
  const [firstIndex] = useState(sheetIndex);
  const backgroundStyle = { backgroundColor: resolveColor(theme, background) };

  // The library first measures, then lets the sheet rise from below. Nobody should see that: a stand-in is drawn until
  // the sheet stands, and its first move takes no time.
  const [isStanding, setIsStanding] = useState(false);
  const liveIndex = useSharedValue(-1);
  useAnimatedReaction(
    () => liveIndex.get(),
    (index, previous) => {
      if (index === -1) return;
      animatedIndex.set(index);
      if (previous === null || previous === -1) scheduleOnRN(setIsStanding, true);
    },
  );
  // On a busy processor the library may measure once more before it knows that the sheet has risen, and then takes it for
  // a closed one that has to stay below.
  useEffect(() => {
    if (isStanding) return;
    const timer = setInterval(() => bottomSheetRef.current?.snapToIndex(firstIndex), RISES_WITHIN_MS);
    return () => clearInterval(timer);
  }, [isStanding, bottomSheetRef, firstIndex]);

  // The height that the sheet has for itself. Browsers report 0 for a hidden screen, over which the library would
  // forget the sheet's position. So it doesn't measure by itself but gets the height from here, where 0 is left out.
  const room = useSharedValue({ height: NOT_MEASURED, offset: { top: 0, bottom: 0, left: 0, right: 0 } });
  const measureRoom = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    if (height > 0) room.set((last) => ({ ...last, height }));
  };

  // The keyboard also reaches what a low sheet keeps below the screen's edge.
  const roomRef = useRef<View>(null);
  const showFocused = ({ target }: FocusEvent) => {
    const element = target as unknown as HTMLElement;
    const edge = (roomRef.current as unknown as HTMLElement).getBoundingClientRect().bottom;
    if (!element.matches(":focus-visible") || element.getBoundingClientRect().bottom <= edge) return;
    if (sheetIndex === 0) sheet.snapToIndex(1);
    element.scrollIntoView({ block: "center" });
  };

  return (
    <>
      {IS_WEB ? <View ref={roomRef} style={styles.room} onLayout={measureRoom} /> : null}
      {isStanding ? null : <View style={[styles.place, backgroundStyle, { height: snapPoints[firstIndex] }]} />}
      <BottomSheet
        ref={bottomSheetRef}
        $modal={IS_WEB}
        containerLayoutState={IS_WEB ? room : undefined}
        index={firstIndex}
        snapPoints={snapPoints}
        animatedIndex={liveIndex}
        animationConfigs={isStanding ? undefined : AT_ONCE}
        onChange={handleSheetChanges}
        animateOnMount={false}
        enableDynamicSizing={false}
        enablePanDownToClose={false}
        enableContentPanningGesture={PANNING_GESTURE_ENABLED}
        enableHandlePanningGesture={HANDLE_PANNING_GESTURE_ENABLED}
        activeOffsetY={BEYOND_BANNERS}
        containerStyle={IS_WEB ? UNSCROLLABLE : undefined}
        backgroundStyle={backgroundStyle}
        backgroundComponent={Background}
        handleComponent={handleComponent ?? sheet.handleComponent}
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
      >
        {IS_WEB ? (
          <View style={styles.content} onFocus={showFocused}>
            {children}
          </View>
        ) : (
          children
        )}
      </BottomSheet>
    </>
  );
}

/** Its corners grow straight as the sheet fills the screen. The library's own is a slider to screen readers. */
function Background({ style, animatedIndex }: BottomSheetBackgroundProps) {
  const corners = useAnimatedStyle(() => {
    const radius = interpolate(animatedIndex.get(), [1, 2], [CORNER, 0], Extrapolation.CLAMP);
    return { borderTopLeftRadius: radius, borderTopRightRadius: radius };
  });
  return <Animated.View style={[style, corners]} />;
}

/**
 * How far a finger moves up or down before it drags the sheet. By default Android needs 8 points in any direction, so
 * that the sheet would take every swipe from the banners in it, which need 10 to the side.
 */
const BEYOND_BANNERS: [number, number] = [-10, 10];
const AT_ONCE = { duration: 0 };
const RISES_WITHIN_MS = 500;
const CORNER = 15;
/** The number that the library itself uses for a height it doesn't know yet. */
const NOT_MEASURED = -999;

/**
 * Browsers scroll what is merely hidden, and would push the sheet up over the header. No style sheet: the library writes
 * its own `overflow` into the element, which only goes after other values there.
 */
const UNSCROLLABLE = { overflowX: "clip", overflowY: "clip" } as ViewStyle;

const styles = StyleSheet.create({
  room: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  content: { display: "contents" },
  place: {
    position: "absolute",
    bottom: 0,
    left: 0,
    right: 0,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
  },
});
