import { router, Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { navigateToArchive } from "@/core/navigation";
import { ASSET_PREFIX } from "@/core/settings";
import { SecondaryButton } from "@/design/controls/Button";
import { ActionButton } from "@/design/frames/ActionButton";
import { Balance, CollapsedBalance } from "@/design/frames/Balance";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import { DEFAULT_BACKGROUND_COLOR, ScreenSheetHeader, useSheetHeaderLayers } from "@/design/frames/ScreenSheetHeader";
import { useSheet, useSnapPoints } from "@/design/frames/sheet-screen";
import { PAGE_PX, vs } from "@/design/scale";
import { themes } from "@/design/theme";
import { Exchange } from "@/icons/Exchange";
import { Gift2 } from "@/icons/Gift2";
import { Missions } from "@/icons/Missions";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import { useGetClubWalletsQuery } from "@/screens/wallet/queries";
import { useComingSoon } from "@/shell/coming-soon/ComingSoonProvider";

/** The customer's points, and what can be done with them. */
export function ClubPage() {
  const query = useGetClubWalletsQuery();
  const wallet = query.data?.[0];
  const points = { value: wallet && (wallet.balance ?? ""), currency: "امتیاز" };

  const sheet = useSheet({ defaultSheetIndex: 0 });
  const { snapPoints, expandedHeight } = useSnapPoints(sheet.availableHeight);
  const layers = useSheetHeaderLayers(sheet.animatedIndex, sheet.sheetIndex);

  return (
    <View style={styles.screen}>
      <Stack.Screen options={{ headerTitle: "تیکسا کلاب" }} />
      <ScreenSheetHeader
        height={expandedHeight}
        animatedIndex={sheet.animatedIndex}
        colors={[DEFAULT_BACKGROUND_COLOR, themes.light.O300]}
        isLoading={query.isLoading}
      >
        <Animated.View {...layers.collapsedLayerProps}>
          <CollapsedBalance
            title="امتیاز شما:"
            iconLead={<ClubPicture size={vs(24)} />}
            marginTop={vs(16)}
            {...points}
          />
        </Animated.View>
        <Animated.View {...layers.expandedLayerProps}>
          <View style={[styles.expanded, { height: expandedHeight }]}>
            <ClubPicture size={vs(128)} />
            <Balance title="امتیاز شما" {...points} />
          </View>
        </Animated.View>
      </ScreenSheetHeader>

      <ScreenSheet key={expandedHeight} sheet={sheet} snapPoints={snapPoints}>
        <View style={styles.content}>
          <OnceLoaded query={query}>{() => <Actions />}</OnceLoaded>
        </View>
      </ScreenSheet>
    </View>
  );
}

const ClubPicture = ({ size }: { size: number }) => (
  <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/club.svg`} style={{ width: size, height: size }} />
);

function Actions() {
  const comingSoon = useComingSoon();
  return (
    <>
      <View style={styles.actions}>
        <ActionButton title="ماموریت‌ها" icon={Missions} onPress={() => router.navigate("/club/missions")} />
        <ActionButton title="جوایز" icon={Gift2} comingSoon onPress={comingSoon.handleOpen} />
        <ActionButton title="تبدیل امتیاز" icon={Exchange} onPress={() => router.navigate("/club/conversion")} />
      </View>
      <SecondaryButton onPress={() => navigateToArchive(ArchiveServiceTypeEnum.CLUB)}>تاریخچه امتیازات</SecondaryButton>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  expanded: { alignItems: "center", justifyContent: "center" },
  content: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: vs(16) },
  actions: { flexDirection: "row", gap: vs(16) },
});
