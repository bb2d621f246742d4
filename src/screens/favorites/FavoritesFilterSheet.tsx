import type { RefObject } from "react";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { FilterHeading, FilterOption, FilterSheet } from "@/design/frames/FilterSheet";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Body2 } from "@/design/text";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { IFavoriteType } from "./api";
import { useGetFavoriteFiltersQuery } from "./queries";

interface FavoritesFilterSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  /** The kinds that are listed now; none stands for all. */
  selectedTypes: IFavoriteType[];
  onApply: (types: IFavoriteType[]) => void;
}

export function FavoritesFilterSheet({ ref, selectedTypes, onApply }: FavoritesFilterSheetProps) {
  const filters = useGetFavoriteFiltersQuery();
  return (
    <FilterSheet ref={ref} selected={selectedTypes} onApply={onApply}>
      {({ isTicked, toggle }) => (
        <>
          <FilterHeading>نوع علاقه‌مندی</FilterHeading>
          <OnceLoaded query={filters}>
            {(all) =>
              all
                .filter(({ type }) => type !== IFavoriteType.ALL)
                .map(({ type, persianName, icon }, at, kinds) => (
                  <FilterOption
                    key={type}
                    isTicked={isTicked(type)}
                    onPress={() => toggle(type)}
                    icon={<ConfigIcon nameOrUrl={icon} />}
                    isLast={at === kinds.length - 1}
                  >
                    <Body2 numberOfLines={1}>{persianName}</Body2>
                  </FilterOption>
                ))
            }
          </OnceLoaded>
        </>
      )}
    </FilterSheet>
  );
}
