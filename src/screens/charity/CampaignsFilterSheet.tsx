/*
 * Lists the charities in a sheet, page by page, so that some can be ticked. `FilterSheet` supplies
 * the ticks and the way to toggle them, while this code supplies the rows and the loading. The
 * choice leaves through `onApply`, and the caller hands it back as `selectedCharityIds`.
 */
import type { RefObject } from "react";
import { StyleSheet, View } from "react-native";
import { nextPageOf } from "@/core/paging";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { FilterHeading, FilterOption, FilterSheet } from "@/design/frames/FilterSheet";
import { NextPage } from "@/design/frames/NextPage";
import { SheetFlatList } from "@/design/frames/sheet-scroll";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { vs } from "@/design/scale";
import { Body1, Body4 } from "@/design/text";
import { Person } from "@/icons/Person";
import type { CharityRecord } from "./api";
import { useTiksaYariCharitiesInfiniteQuery } from "./queries";

interface CampaignsFilterSheetProps {
  /**
   * Belongs to the caller, which opens the sheet with it.
   */
  ref: RefObject<CommonBottomSheetRef | null>;
  /** None stands for all. */
  selectedCharityIds: string[];
  /**
   * Gets the whole choice, not a change to it: `TiksaYariCampaigns` puts the ids in place of the
   * earlier ones.
   */
  onApply: (ids: string[]) => void;
}

/** Chooses the charities whose campaigns are listed. */
export function CampaignsFilterSheet({ ref, selectedCharityIds, onApply }: CampaignsFilterSheetProps) {
  const query = useTiksaYariCharitiesInfiniteQuery();
  // Empty both before the first page and when there are no charities. The list tells the two apart
  // by `query.data`: without data it shows the loading state, with data only the footer for
  // further pages.
  const charities = query.data ?? [];
  // The content height passed on to the sheet never falls below the smallest one. Before scaling,
  // a list of 150 is reported as 400 and one of 900 as 900, so a short list or the loading state
  // doesn't shrink the sheet. The next page is asked for when the end is within half a list's
  // height. `isLast` goes by the rows loaded so far, so it moves on as pages arrive.
  return (
    <FilterSheet ref={ref} selected={selectedCharityIds} onApply={onApply} disabledView>
      {({ isTicked, toggle, header, onContentSizeChange }) => (
        <View style={styles.body}>
          {header}
          <FilterHeading>نام مؤسسه‌ها</FilterHeading>
          <SheetFlatList
            data={charities}
            keyExtractor={({ id }: CharityRecord) => id}
            renderItem={({ item, index }: { item: CharityRecord; index: number }) => (
              <FilterOption
                isTicked={isTicked(item.id)}
                onPress={() => toggle(item.id)}
                picture={item.logoUrl}
                icon={<Person color="$primary" />}
                isLast={index === charities.length - 1}
              >
                {item.name ? <Body1 numberOfLines={1}>{item.name}</Body1> : null}
                {item.description ? (
                  <Body4 numberOfLines={1} color="$textColorLight">
                    {item.description}
                  </Body4>
                ) : null}
              </FilterOption>
            )}
            onEndReached={nextPageOf(query)}
            onEndReachedThreshold={0.5}
            onContentSizeChange={(width, height) => onContentSizeChange?.(width, Math.max(SMALLEST_HEIGHT, height))}
            ListEmptyComponent={query.data ? null : <UntilLoaded query={query} />}
            ListFooterComponent={query.data ? <NextPage query={query} /> : null}
            contentContainerStyle={styles.list}
          />
        </View>
      )}
    </FilterSheet>
  );
}

/**
 * Both the body's `minHeight` and the floor for the reported height; with two different values the
 * sheet would be sized for something other than its content.
 */
const SMALLEST_HEIGHT = vs(400);

const styles = StyleSheet.create({
  body: { flex: 1, minHeight: SMALLEST_HEIGHT, paddingTop: vs(8) },
  // The buttons lie over the end of the list.
  list: { paddingBottom: vs(80) },
});
