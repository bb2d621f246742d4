/*
 * Lists campaigns in pages, chosen by two filters that are kept in different places. The running
 * or past tab is local state, while the charities live in the address, so a link can preset them.
 * Applying the filter sheet rewrites the address, which renders the screen again with new ids, and
 * these feed the query, the header's icon and the sheet's ticks alike.
 */
import { router, Stack, useLocalSearchParams } from "expo-router";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { IconButton } from "@/design/controls/Button";
import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { PagedList } from "@/design/frames/PagedList";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body4 } from "@/design/text";
import { Filter } from "@/icons/Filter";
import { FilterOn } from "@/icons/FilterOn";
import type { CampaignState } from "./api";
import { CampaignCard } from "./CampaignCard";
import { CampaignsFilterSheet } from "./CampaignsFilterSheet";
import { useTiksaYariCampaignsInfiniteQuery } from "./queries";

/** As an address names them: joined by commas, or one by one. */
const readCharityIds = (param: string | string[] = []) =>
  [param]
    .flat()
    .join(",")
    .split(",")
    .map((id) => id.trim())
    .filter(Boolean);

/** All campaigns, or those of the charities that the address names. */
export function TiksaYariCampaigns() {
  // Both forms end as one clean list: "a,b" and ["a", " b,"] each give ["a", "b"]. A missing or
  // empty parameter gives an empty list, because the blank left by `split` is filtered out.
  const charityIds = readCharityIds(useLocalSearchParams<{ charityIds?: string | string[] }>().charityIds);
  // Not part of the address, so the screen opens on running campaigns whatever link led to it.
  const [state, setState] = useState<CampaignState>("ACTIVE");
  const query = useTiksaYariCampaignsInfiniteQuery({ state, charityIds });
  const filters = useRef<CommonBottomSheetRef>(null);
  // Tells at a glance whether a filter is on. The capital is needed, as JSX takes a lowercase name
  // for a built-in element.
  const FilterIcon = charityIds.length > 0 ? FilterOn : Filter;
  // The list's key is built from the ids' text and not from the array, which is a new one on each
  // render and couldn't serve as a key. Rows add their position to the id, so a campaign that
  // turns up on two pages still has distinct keys. Applying no ids writes an empty parameter,
  // which is read back as no filter.
  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: "پویش‌ها",
          headerLeft: () => (
            <IconButton aria-label="فیلترها" onPress={() => filters.current?.present()}>
              <FilterIcon color="$P200" />
            </IconButton>
          ),
        }}
      />
      <ToggleGroup
        aria-label="وضعیت پویش‌ها"
        id="charity-campaigns-tab"
        value={state}
        onValueChange={setState}
        style={styles.tabs}
      >
        <ToggleGroupItem value="PAST" leftRadius style={styles.tab}>
          پویش‌های پایان‌یافته
        </ToggleGroupItem>
        <ToggleGroupItem value="ACTIVE" rightRadius style={styles.tab}>
          پویش‌های فعال
        </ToggleGroupItem>
      </ToggleGroup>
      <PagedList
        // Each list begins at its top.
        key={`${state} ${charityIds.join()}`}
        query={query}
        rows={query.data}
        keyExtractor={({ id }, at) => `${id}-${at}`}
        renderItem={({ item }) => (
          <View style={styles.item}>
            <CampaignCard campaign={item} />
          </View>
        )}
        contentContainerStyle={styles.list}
        empty={<CampaignsEmptyState state={state} />}
        canRefresh
      />
      <CampaignsFilterSheet
        ref={filters}
        selectedCharityIds={charityIds}
        onApply={(ids) => router.setParams({ charityIds: ids.join(",") })}
      />
    </>
  );
}

/**
 * Typed by `CampaignState`, so a state added there won't compile until it has a text here.
 */
const NOTHING: Record<CampaignState, string> = {
  ACTIVE: "در حال حاضر پویش فعالی برای مشارکت وجود ندارد.",
  PAST: "در حال حاضر پویش پایان‌یافته‌ای وجود ندارد.",
};
const emptyPicture = `${ASSET_PREFIX}/icons/pages/tiksa-yari-empy-state.png`;

/**
 * The wording follows the tab alone; it is the same whether or not charities are chosen.
 */
function CampaignsEmptyState({ state }: { state: CampaignState }) {
  return (
    <View style={styles.empty}>
      <MemoizeImage source={emptyPicture} contentFit="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Body1 style={styles.text}>چیزی پیدا نکردیم</Body1>
        <Body4 color="$textColorLight" style={styles.text}>
          {NOTHING[state]}
        </Body4>
      </View>
    </View>
  );
}

/**
 * The list's side padding has to stay PAGE_PX, since `CampaignCard` subtracts exactly that on both
 * sides to get its width. The space between cards is padding on each row.
 */
const styles = StyleSheet.create({
  tabs: { paddingTop: 0, paddingBottom: vs(8), paddingHorizontal: PAGE_PX },
  tab: { width: "50%" },
  list: { paddingHorizontal: PAGE_PX },
  item: { paddingBottom: vs(16) },
  empty: { flexGrow: 1, alignItems: "center", gap: vs(16), paddingTop: vs(32) },
  picture: { width: vs(128), height: vs(128) },
  texts: { gap: vs(4) },
  text: { textAlign: "center" },
});
