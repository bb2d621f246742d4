import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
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
        empty={search.trim() ? <FavoritesSearchEmptyState /> : <BillFavoritesEmptyState />}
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

function BillFavoritesEmptyState() {
  return (
    <View style={styles.empty}>
      <MemoizeImage source={illustration} style={styles.illustration} />
      <Body2 style={styles.text}>
        کاربر گرامی، شما تا کنون قبض پرداخت نکرده‌اید، می‌توانید با زدن دکمه قبض جدید قبوض خود را پرداخت کنید.
      </Body2>
    </View>
  );
}

const illustration = { uri: `${ASSET_PREFIX}/icons/pages/bill.svg` };

const styles = StyleSheet.create({
  empty: { alignItems: "center", gap: vs(16), paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  illustration: { width: vs(128), height: vs(128) },
  text: { textAlign: "center" },
});
