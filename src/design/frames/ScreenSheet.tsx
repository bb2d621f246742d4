import BottomSheet from "@gorhom/bottom-sheet";
import { useState, type ReactNode } from "react";
import { HANDLE_PANNING_GESTURE_ENABLED, PANNING_GESTURE_ENABLED } from "@/core/platform";
import { resolveColor, useTheme, type Color } from "../styles";
import type { SheetScreenState } from "./sheet-screen";

interface ScreenSheetProps {
  /** From `useSheet`. */
  sheet: SheetScreenState;
  snapPoints: (number | string)[];
  handleComponent?: () => ReactNode;
  background?: Color;
  /** A list in it comes from `sheet-scroll`. */
  children: ReactNode;
}

/** The sheet of a balance screen. Give it another `key` when the header's height changes. */
export function ScreenSheet({ sheet, snapPoints, handleComponent, background = "$white", children }: ScreenSheetProps) {
  const theme = useTheme();
  const { bottomSheetRef, sheetIndex, animatedIndex, handleSheetChanges } = sheet;
  // Every move goes through the ref: the library takes a new index for a move that is over, and reports none.
  const [firstIndex] = useState(sheetIndex);
  return (
    <BottomSheet
      ref={bottomSheetRef}
      index={firstIndex}
      snapPoints={snapPoints}
      animatedIndex={animatedIndex}
      onChange={handleSheetChanges}
      animateOnMount={false}
      enableDynamicSizing={false}
      enablePanDownToClose={false}
      enableContentPanningGesture={PANNING_GESTURE_ENABLED}
      enableHandlePanningGesture={HANDLE_PANNING_GESTURE_ENABLED}
      backgroundStyle={{ backgroundColor: resolveColor(theme, background) }}
      handleComponent={handleComponent ?? sheet.handleComponent}
      accessible={false}
    >
      {children}
    </BottomSheet>
  );
}
