import type { BottomSheetScrollViewMethods } from "@gorhom/bottom-sheet";
import { useFocusEffect } from "expo-router";
import { useCallback, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { getHomeBottomSheetScrollY, keepHomeBottomSheetScrollY } from "@/core/home-scroll";
import { IS_DESKTOP } from "@/core/platform";
import { useGetConfigsQuery } from "@/core/remote-config";
import { GeneralLoading } from "@/design/frames/Loaders";
import { SheetScrollView } from "@/design/frames/sheet-scroll";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { vs } from "@/design/scale";
import { ServicesSection } from "@/shell/services/ServicesSection";

interface HomeBottomSheetContentProps {
  /** So much of the list a lowered sheet leaves below the screen. */
  height: number;
  sheetIndex: number;
}

export function HomeBottomSheetContent({ height, sheetIndex }: HomeBottomSheetContentProps) {
  const config = useGetConfigsQuery();
  const list = useRef<BottomSheetScrollViewMethods>(null);

  useFocusEffect(
    useCallback(() => {
      const frame = requestAnimationFrame(() =>
        list.current?.scrollTo({ y: getHomeBottomSheetScrollY(), animated: false }),
      );
      return () => cancelAnimationFrame(frame);
    }, []),
  );

  const sections = config.data?.layout?.home;
  if (!sections || config.isError)
    return <UntilLoaded query={config} loader={<GeneralLoading style={styles.loading} />} />;
  return (
    <SheetScrollView
      ref={list}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      onScroll={({ nativeEvent }) => keepHomeBottomSheetScrollY(nativeEvent.contentOffset.y)}
    >
      <View style={[styles.list, IS_DESKTOP && sheetIndex < 2 && { paddingBottom: height }]}>
        {sections.map((section, at) => (
          <ServicesSection key={at} section={section} href="/services" />
        ))}
      </View>
    </SheetScrollView>
  );
}

const styles = StyleSheet.create({
  // Without its own ground, which would fill the sheet's round corners.
  loading: { justifyContent: "flex-start", paddingTop: vs(24), backgroundColor: "transparent" },
  list: { gap: vs(24), paddingTop: vs(24), paddingBottom: vs(24) },
});
