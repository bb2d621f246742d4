import { View } from "react-native";
import Animated from "react-native-reanimated";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import {
  DEFAULT_BACKGROUND_COLOR,
  GOLD_BACKGROUND_COLOR,
  ScreenSheetHeader,
  useSheetHeaderLayers,
} from "@/design/frames/ScreenSheetHeader";
import { useSheet, useSnapPoints } from "@/design/frames/sheet-screen";
import { BottomSheetScrollView as SheetScrollView } from "@gorhom/bottom-sheet";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Heading1 } from "@/design/text";

export default function SheetScreenGallery() {
  const sheet = useSheet({ defaultSheetIndex: 0 });
  const { snapPoints, expandedHeight } = useSnapPoints(sheet.availableHeight);
  const { expandedLayerProps, collapsedLayerProps } = useSheetHeaderLayers(sheet.animatedIndex, sheet.sheetIndex);
  return (
    <View style={{ height: sheet.availableHeight, margin: -PAGE_PX }}>
      <ScreenSheetHeader
        colors={[DEFAULT_BACKGROUND_COLOR, GOLD_BACKGROUND_COLOR]}
        height={expandedHeight}
        animatedIndex={sheet.animatedIndex}
      >
        <View style={{ width: "100%", paddingHorizontal: PAGE_PX }}>
          <Animated.View {...collapsedLayerProps}>
            <Heading1 color="$white">یک خط</Heading1>
          </Animated.View>
          <Animated.View {...expandedLayerProps}>
            <Heading1 color="$white">سربرگ کامل</Heading1>
          </Animated.View>
        </View>
      </ScreenSheetHeader>
      <ScreenSheet key={expandedHeight} sheet={sheet} snapPoints={snapPoints}>
        <SheetScrollView contentContainerStyle={{ padding: PAGE_PX, gap: vs(16) }}>
          {Array.from({ length: 30 }, (_, at) => (
            <Body1 key={at}>تراکنش {at + 1}</Body1>
          ))}
        </SheetScrollView>
      </ScreenSheet>
    </View>
  );
}
