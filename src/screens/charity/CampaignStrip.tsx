/*
 * Lays campaign cards side by side in a horizontal scroller. They are keyed by id, so an id may
 * occur only once in the list; an empty list gives an empty strip, which `CharityDetail` avoids by
 * checking the length first.
 */
import { StyleSheet } from "react-native";
import { HorizontalScrollView } from "@/design/frames/HorizontalScrollView";
import { PAGE_PX, vs } from "@/design/scale";
import type { CampaignRecord } from "./api";
import { CampaignCard } from "./CampaignCard";

export function CampaignStrip({ campaigns }: { campaigns: CampaignRecord[] }) {
  return (
    <HorizontalScrollView contentContainerStyle={styles.strip}>
      {campaigns.map((campaign) => (
        <CampaignCard key={campaign.id} campaign={campaign} />
      ))}
    </HorizontalScrollView>
  );
}

const styles = StyleSheet.create({ strip: { gap: vs(8), paddingHorizontal: PAGE_PX } });
