/*
 * Builds a full screen with a coloured balance header and a sheet that slides over it. The screen
 * height yields the snap points and the header height, while `sheet` carries the animated position
 * that the header and its two layers follow. The collapsed and expanded balances take the same
 * data, so they agree whichever is showing. The sheet's content mixes action buttons, copyable
 * rows and a list long enough to scroll.
 */
import { useState } from "react";
import { View } from "react-native";
import Animated from "react-native-reanimated";
import { ActionButton } from "@/design/frames/ActionButton";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { Balance, CollapsedBalance } from "@/design/frames/Balance";
import { CopyableRow } from "@/design/frames/CopyableRow";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import {
  DEFAULT_BACKGROUND_COLOR,
  GOLD_BACKGROUND_COLOR,
  ScreenSheetHeader,
  useSheetHeaderLayers,
} from "@/design/frames/ScreenSheetHeader";
import { useSheet, useSnapPoints } from "@/design/frames/sheet-screen";
import { SheetScrollView } from "@/design/frames/sheet-scroll";
import { PAGE_PX, useScreenDimensions, vs } from "@/design/scale";
import { Body1 } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { Exchange } from "@/icons/Exchange";
import { Plus } from "@/icons/Plus";

/**
 * The negative margin on the outer View cancels `PAGE_PX` of surrounding padding, and the content
 * inside adds it back for itself.
 */
export default function SheetScreenGallery() {
  const { height } = useScreenDimensions();
  // This one object goes to both `ScreenSheet` and the header, which is what ties their movement
  // together. A second `useSheet` call would leave the header following a different sheet.
  const sheet = useSheet({ defaultSheetIndex: 0 });
  // Both results depend on `height`. The sheet uses `expandedHeight` as its key, so a changed
  // header height, for instance after rotation, mounts a new sheet with the new snap points.
  const { snapPoints, expandedHeight } = useSnapPoints(height);
  // Each set of props is spread on its own `Animated.View`. Swapping them would show the large
  // balance in the collapsed state.
  const { expandedLayerProps, collapsedLayerProps } = useSheetHeaderLayers(sheet.animatedIndex, sheet.sheetIndex);
  const [isRefreshing, setRefreshing] = useState(false);
  // Imitates a refresh: the flag is set at once and cleared 1800 ms later. The top-up button and
  // the share action of the account row use it too, so pressing them shows the header refreshing.
  const onRefresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1800);
  };
  // Spread into `CollapsedBalance` and `Balance`, so amount and refresh state are set in one
  // place. The underscores in the number are separators; its value is 12500000.
  const balance = { title: "موجودی", value: 12_500_000, currency: "ریال", onRefresh, isRefreshing };

  return (
    <View style={{ height, margin: -PAGE_PX }}>
      <ScreenSheetHeader
        colors={[DEFAULT_BACKGROUND_COLOR, GOLD_BACKGROUND_COLOR]}
        height={expandedHeight}
        animatedIndex={sheet.animatedIndex}
      >
        <View style={{ width: "100%", paddingHorizontal: PAGE_PX }}>
          <Animated.View {...collapsedLayerProps}>
            <CollapsedBalance {...balance} icon={Bank} marginTop={vs(16)} />
          </Animated.View>
          <Animated.View {...expandedLayerProps}>
            <Balance {...balance} style={{ marginTop: vs(64) }} />
            <View style={{ gap: vs(8) }}>
              <CopyableRow variant="light" title="شبا" value="IR12 0570 0000 0000 1234 5678 90" direction="ltr" />
              <BackgroundRow variant="light" title="سود" value="۲۱" valueSuffix="%" />
            </View>
          </Animated.View>
        </View>
      </ScreenSheetHeader>
      <ScreenSheet key={expandedHeight} sheet={sheet} snapPoints={snapPoints}>
        <SheetScrollView contentContainerStyle={{ padding: PAGE_PX, gap: vs(16) }}>
          <View style={{ flexDirection: "row", gap: vs(16) }}>
            <ActionButton title="افزایش موجودی" icon={Plus} onPress={onRefresh} />
            <ActionButton title="انتقال" icon={Exchange} comingSoon />
            <ActionButton title="برداشت" icon={Exchange} disabled />
          </View>
          <CopyableRow title="حساب" value="123 456 789" direction="ltr" onSharePress={onRefresh} />
          <CopyableRow title="حساب" isLoading />
          <BackgroundRow title="قیمت" value="-" valueSuffix="ریال" />
          <BackgroundRow title="قیمت" isLoading />
          {Array.from({ length: 30 }, (_, at) => (
            <Body1 key={at}>تراکنش {at + 1}</Body1>
          ))}
        </SheetScrollView>
      </ScreenSheet>
    </View>
  );
}
