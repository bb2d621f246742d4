/*
 * Introduces the VIP card with a title, picture and rules from the remote config, then offers two
 * ways to order it. Each choice traces the start of the flow and opens the design choice with its
 * panMode in the route. The menu waits for the config, since rules that arrive late would shift
 * it.
 */
import { router, Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { useGetConfigsQuery } from "@/core/remote-config";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { Policies } from "@/design/frames/Policies";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { movingDots } from "@/design/frames/UntilLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import { Card } from "@/icons/Card";
import { RefreshCard } from "@/icons/RefreshCard";
import type { PanModeEnum } from "@/screens/cards/api";

/**
 * Takes the mode first and returns the press handler, so each menu item is bound to its own. The
 * mode then passes from route to route until VipShipment puts it into the order.
 */
const start = (panMode: PanModeEnum) => () => {
  void traceIt(ADTRACE_EVENTS.tk_card_flow_started, { type: ADTRACE_CARD_TYPE.premium });
  router.navigate({ pathname: "/issue-card/vip/select-card", params: { panMode } });
};

/** What the fan card is, and which number it shall have. */
export function VipIssueCardIndex() {
  const config = useGetConfigsQuery();
  // Any level of the config may be missing. The title then falls back to an empty text, while
  // picture and rules are handed on as undefined and the two choices can still be offered.
  const intro = config.data?.card?.vipCard?.intro;
  return (
    <>
      <Stack.Screen options={{ headerTitle: intro?.title ?? "" }} />
      <ScrollableYStack>
        <MemoizeImage source={intro?.imageUrl} style={styles.picture} />
        <Policies rules={intro?.sections} style={styles.rules} />
        {/* The rules would push one choice under a finger that reaches for the other. */}
        {config.isPending ? (
          movingDots
        ) : (
          <BottomSheetMenu
            items={[
              { icon: RefreshCard, title: "صدور با شماره کارت قبلی", onPress: start("KEEP_OLD_PAN") },
              { icon: Card, title: "صدور با شماره کارت جدید", onPress: start("NEW_PAN") },
            ]}
          />
        )}
      </ScrollableYStack>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: vs(128), height: vs(128), marginTop: vs(32), marginBottom: vs(16), alignSelf: "center" },
  rules: { paddingHorizontal: PAGE_PX, marginBottom: vs(16) },
});
