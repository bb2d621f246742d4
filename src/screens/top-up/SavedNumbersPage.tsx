import { Stack } from "expo-router";
import { type ReactNode, useState } from "react";
import { normalizeMobileNumber } from "@/core/format/numbers";
import { SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { EmptyState } from "@/design/frames/EmptyState";
import { vs } from "@/design/scale";
import { Plus } from "@/icons/Plus";
import { ArchiveHeaderButton } from "@/screens/archive/ArchiveHeaderButton";
import { type FavoriteItem, IFavoriteType } from "@/screens/favorites/api";
import { FavoritesList } from "@/screens/favorites/FavoritesList";
import { FavoritesSearchBar, FavoritesSearchEmptyState } from "@/screens/favorites/FavoritesSearchBar";
import type { TopUpNumber } from "./AddNumberBottomSheet";
import { getOperatorIdFromPhone } from "./operators";
import { useGetOperatorListQuery } from "./queries";
import { SimFavoriteItem } from "./SimFavoriteItem";

interface SavedNumbersPageProps {
  title: string;
  /** Whose receipts the header leads to. */
  serviceType: "INTERNET_PACKAGE" | "MOBILE_CHARGE";
  /** For customers without a saved number. */
  empty: { message: string; picture: string };
  /** Receives the number as 09 and nine digits, without an operator where that is unknown. */
  onPick: (number: TopUpNumber) => void;
  onNewNumber: () => void;
  /** The page's sheets. */
  children: ReactNode;
}

/** Where every top-up starts: the customer's saved numbers, and the way to a new one. */
export function SavedNumbersPage({ title, serviceType, empty, onPick, onNewNumber, children }: SavedNumbersPageProps) {
  const [search, setSearch] = useState("");
  const { data: operators, isLoading } = useGetOperatorListQuery();
  const pick = ({ value }: FavoriteItem) => {
    const phone = normalizeMobileNumber(value);
    onPick({ phone, operatorId: getOperatorIdFromPhone(operators, phone) });
  };
  return (
    <>
      <Stack.Screen
        options={{ headerTitle: title, headerLeft: () => <ArchiveHeaderButton serviceType={serviceType} /> }}
      />
      <FavoritesSearchBar placeholder="نام یا شماره موبایل" onSearchChange={setSearch} />
      <FavoritesList
        types={[IFavoriteType.PHONE]}
        search={search}
        isPreparing={isLoading}
        isListed={isMobileNumber}
        Row={SimFavoriteItem}
        onSelect={pick}
        empty={
          search.trim() ? (
            <FavoritesSearchEmptyState />
          ) : (
            <EmptyState picture={empty.picture} top={vs(48)}>
              {empty.message}
            </EmptyState>
          )
        }
      />
      <ScreenFooter>
        <SecondaryButton icon={<Plus color="$primary" />} onPress={onNewNumber}>
          شماره جدید
        </SecondaryButton>
      </ScreenFooter>
      {children}
    </>
  );
}

/** Landlines are kept among the phones too. */
const isMobileNumber = ({ value }: FavoriteItem) => /^09\d{9}$/.test(normalizeMobileNumber(value));
