import { useRef, useState } from "react";
import { SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { EmptyState } from "@/design/frames/EmptyState";
import { vs } from "@/design/scale";
import { Plus2 } from "@/icons/Plus2";
import { IFavoriteType } from "@/screens/favorites/api";
import { FavoritesList } from "@/screens/favorites/FavoritesList";
import { FavoritesSearchBar, FavoritesSearchEmptyState } from "@/screens/favorites/FavoritesSearchBar";
import { BillFavoriteItem } from "./BillFavoriteItem";
import { BillHeader } from "./BillHeader";
import { NewBillSheet } from "./NewBillSheet";
import { openBillFavorite } from "./open-bill-favorite";

const TYPES = [IFavoriteType.BILL, IFavoriteType.PHONE];

/** The customer's saved bills, each a press away from what it owes, and the way to any other. */
export function BillPage() {
  const [search, setSearch] = useState("");
  const newBill = useRef<CommonBottomSheetRef>(null);
  return (
    <>
      <BillHeader title="پرداخت قبض" />
      <FavoritesSearchBar placeholder="نام، شناسه قبض یا شماره تلفن" onSearchChange={setSearch} />
      <FavoritesList
        types={TYPES}
        search={search}
        Row={BillFavoriteItem}
        onSelect={openBillFavorite}
        empty={
          search.trim() ? (
            <FavoritesSearchEmptyState />
          ) : (
            <EmptyState picture="bill" top={vs(16)}>
              کاربر گرامی، شما تا کنون قبض پرداخت نکرده‌اید، می‌توانید با زدن دکمه قبض جدید قبوض خود را پرداخت کنید.
            </EmptyState>
          )
        }
      />
      <ScreenFooter>
        <SecondaryButton icon={<Plus2 color="$primary" />} onPress={() => newBill.current?.present()}>
          قبض جدید
        </SecondaryButton>
      </ScreenFooter>
      <NewBillSheet ref={newBill} />
    </>
  );
}
