/*
 * Shows the favourites list with its search bar, its empty state and the sheet of actions. A row's
 * "more" press goes through `open`, which stores the item in `chosen` and presents the sheet
 * through its ref. The search text is merely printed; it doesn't filter the rows.
 */
import { useRef, useState } from "react";
import { toastService } from "@/core/toast";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { Body2 } from "@/design/text";
import { Bill } from "@/icons/Bill";
import type { FavoriteItem } from "@/screens/favorites/api";
import { FavoriteActionsSheet } from "@/screens/favorites/FavoriteActionsSheet";
import { FavoriteListItem } from "@/screens/favorites/FavoriteListItem";
import { FavoritesSearchBar, FavoritesSearchEmptyState } from "@/screens/favorites/FavoritesSearchBar";

const bankInfo = { persianName: "بانک ملی ایران", bankIconUrl: "/favicon.ico" };
/**
 * One item of each of three types, with the gaps a row must cope with: an empty description, one
 * too long for a line, and a phone without `bankInfo`.
 */
const items: FavoriteItem[] = [
  { id: "1", type: "card", value: "6037991234567893", description: "حساب مادر", bankInfo },
  { id: "2", type: "iban", value: "IR060170000000000000000001", description: "", bankInfo },
  {
    id: "3",
    type: "phone",
    value: "09120000002",
    description: "عنوانی که از یک سطر خیلی بلندتر است و باید در پایان بریده شود",
  },
];

export default function FavoritesGallery() {
  const sheet = useRef<CommonBottomSheetRef>(null);
  // Undefined until the first "more" press, so the sheet is rendered without an item before that.
  const [chosen, setChosen] = useState<FavoriteItem>();
  const [search, setSearch] = useState("");
  const open = (item: FavoriteItem) => {
    // Chosen in the same handler that opens the sheet, so it shows the row that was pressed and
    // not the one before.
    setChosen(item);
    sheet.current?.present();
  };
  const press = () => toastService.info("ردیف");
  // The first item is drawn again with its own title and icon and no chevron. Its key repeats "1",
  // which is allowed because keys need to be unique only within their own list.
  return (
    <>
      <FavoritesSearchBar placeholder="نام، شماره کارت، شبا یا بانک" onSearchChange={setSearch} />
      <Body2>جستجو: {search}</Body2>
      {items.map((item) => (
        <FavoriteListItem key={item.id} item={item} onPress={press} onMorePress={() => open(item)} />
      ))}
      {items.slice(0, 1).map((item) => (
        <FavoriteListItem
          key={item.id}
          item={item}
          title="قبض برق"
          iconLead={<Bill />}
          showChevron={false}
          onPress={press}
        />
      ))}
      <FavoritesSearchEmptyState />
      <FavoriteActionsSheet ref={sheet} value={chosen} />
    </>
  );
}
