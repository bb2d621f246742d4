/*
 * Loads the charity that the route names and stacks its parts on one page: header, direct gift,
 * running campaigns and description. The parts share no state; each gets its piece of the loaded
 * record, and pulling down fetches that record again. Campaigns are shown only if there are any.
 */
import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useParams } from "@/core/navigation";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { PageTitle } from "@/design/frames/PageTitle";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PB, PAGE_PX, vs } from "@/design/scale";
import { Body4 } from "@/design/text";
import type { CharityRecord } from "./api";
import { CampaignStrip } from "./CampaignStrip";
import { CharityAbout } from "./CharityAbout";
import { DirectDonateCard } from "./DirectDonateCard";
import { useTiksaYariCharityDetailQuery } from "./queries";
import { SectionHeader } from "./SectionHeader";

/** One charity, which takes gifts of its own beside those to its campaigns. */
export function CharityDetail() {
  // Serves the query and also the link to the campaign list, where it arrives as `charityIds` and
  // limits the list to this charity.
  const { id = "" } = useParams();
  const query = useTiksaYariCharityDetailQuery(id);
  // The section's title ends in the charity's name, and `trim` takes away the space that is left
  // when there is none. For the last card, the charity's own description steps in only if `about`
  // has none at all: an empty text there is kept and leads to no text. The header cuts the
  // description to two lines, so the card is where it can be read in full.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "" }} />
      <OnceLoaded query={query}>
        {({ charity, about, activeCampaigns = [], quickAmounts }) => (
          <ScrollableYStack style={styles.page} onRefresh={() => query.refetch()}>
            <CharityHeader {...charity} />
            <DirectDonateCard charity={charity} quickAmounts={quickAmounts} />
            {activeCampaigns.length > 0 ? (
              <View style={styles.campaigns}>
                <SectionHeader
                  title={`پویش‌های فعال ${charity.name ?? ""}`.trim()}
                  href={{ pathname: "/tiksayari/campaigns", params: { charityIds: id } }}
                />
                <CampaignStrip campaigns={activeCampaigns} />
              </View>
            ) : null}
            <CharityAbout text={about?.description ?? charity.description} action={about?.action} />
          </ScrollableYStack>
        )}
      </OnceLoaded>
    </>
  );
}

/**
 * Gets the whole record spread into props but reads three fields of it.
 */
function CharityHeader({ logoUrl, name, description }: CharityRecord) {
  // An empty view would still take its padding and one of the page's gaps, so nothing is returned
  // instead.
  if (!logoUrl && !name && !description) return null;
  return (
    <View style={styles.header}>
      {logoUrl ? <MemoizeImage source={logoUrl} contentFit="contain" style={styles.logo} /> : null}
      {name || description ? (
        <View>
          {name ? <PageTitle style={styles.text}>{name}</PageTitle> : null}
          {description ? (
            <Body4 numberOfLines={2} style={styles.text}>
              {description}
            </Body4>
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

/**
 * `page` sets the space between the parts by its gap, so they bring no outer vertical margins of
 * their own.
 */
const styles = StyleSheet.create({
  page: { gap: vs(32), paddingBottom: PAGE_PB },
  header: { alignItems: "center", gap: vs(16), paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  logo: { width: vs(128), height: vs(128) },
  text: { textAlign: "center" },
  campaigns: { gap: vs(16) },
});
