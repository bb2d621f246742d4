import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { HorizontalScrollView } from "@/design/frames/HorizontalScrollView";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PB, PAGE_PX, vs } from "@/design/scale";
import { ArchiveHeaderButton } from "@/screens/archive/ArchiveHeaderButton";
import { CAMPAIGN_CARD_HEIGHT } from "./CampaignCard";
import { CampaignStrip } from "./CampaignStrip";
import { CHARITY_TILE_HEIGHT, CharityTile } from "./CharityTile";
import { LandingIntro } from "./LandingIntro";
import { LandingSection } from "./LandingSection";
import { LANDING_LIMIT, useTiksaYariCharitiesInfiniteQuery, useTiksaYariLandingCampaignsQuery } from "./queries";

/** The way into everything about giving. */
export function TiksaYariIndex() {
  const campaigns = useTiksaYariLandingCampaignsQuery();
  const charities = useTiksaYariCharitiesInfiniteQuery({ limit: LANDING_LIMIT });
  return (
    <>
      <Stack.Screen
        options={{ headerTitle: "تیکسایار", headerLeft: () => <ArchiveHeaderButton serviceType="CHARITY" /> }}
      />
      <ScrollableYStack style={styles.page}>
        <LandingIntro />
        <View style={styles.sections}>
          <LandingSection
            title="پویش‌های فعال"
            href="/tiksayari/campaigns"
            query={campaigns}
            items={campaigns.data}
            height={CAMPAIGN_CARD_HEIGHT}
          >
            {(some) => <CampaignStrip campaigns={some} />}
          </LandingSection>
          <LandingSection
            title="خیریه‌ها"
            href="/tiksayari/charities"
            query={charities}
            items={charities.data?.slice(0, LANDING_LIMIT)}
            height={CHARITY_TILE_HEIGHT}
          >
            {(some) => (
              <HorizontalScrollView contentContainerStyle={styles.tiles}>
                {some.map((charity) => (
                  <CharityTile key={charity.id} charity={charity} width={vs(163)} />
                ))}
              </HorizontalScrollView>
            )}
          </LandingSection>
        </View>
      </ScrollableYStack>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(32), paddingBottom: PAGE_PB },
  sections: { gap: vs(32) },
  tiles: { gap: vs(12), paddingHorizontal: PAGE_PX },
});
