import { Stack } from "expo-router";
import { useRef, useState } from "react";
import { IconButton } from "@/design/controls/Button";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { FavoriteList } from "@/icons/FavoriteList";
import { Filter } from "@/icons/Filter";
import { FilterOn } from "@/icons/FilterOn";
import { AddFavorite } from "./add/AddFavorite";
import { IFavoriteType } from "./api";
import { FavoriteListItem, type FavoriteListItemProps } from "./FavoriteListItem";
import { FavoritesFilterSheet } from "./FavoritesFilterSheet";
import { FavoritesList } from "./FavoritesList";

const Row = (props: FavoriteListItemProps) => <FavoriteListItem {...props} showChevron={false} />;

/** Everything that the customer keeps, to be renamed, deleted and added to. */
export function Favorites() {
  const filters = useRef<CommonBottomSheetRef>(null);
  const [selectedTypes, setSelectedTypes] = useState<IFavoriteType[]>([]);
  const hasFilters = selectedTypes.length > 0;
  const FilterIcon = hasFilters ? FilterOn : Filter;
  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: "مدیریت علاقه‌مندی‌ها",
          headerLeft: () => (
            <IconButton aria-label="فیلترها" onPress={() => filters.current?.present()}>
              <FilterIcon color="$P200" />
            </IconButton>
          ),
        }}
      />
      <FavoritesList
        types={hasFilters ? selectedTypes : [IFavoriteType.ALL]}
        Row={Row}
        empty={<FavoriteList style={{ alignSelf: "center" }} />}
      />
      <AddFavorite />
      <FavoritesFilterSheet ref={filters} selectedTypes={selectedTypes} onApply={setSelectedTypes} />
    </>
  );
}
