import { type ReactNode, useState } from "react";
import { type FieldValues, FormProvider, type UseFormReturn } from "react-hook-form";
import { StyleSheet } from "react-native";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { type FavoriteItem, IFavoriteType } from "@/screens/favorites/api";
import { useGetFavoriteInfiniteListQuery } from "@/screens/favorites/queries";
import type { BillInquiryRequest } from "./api";
import { BillFavoritesItems } from "./BillFavoritesItems";
import { useSubmitBillGeneralInquiry } from "./queries";

interface BillInquiryLayoutProps<Values extends FieldValues> {
  form: UseFormReturn<Values>;
  toRequest: (values: Values) => BillInquiryRequest;
  /** The fields; they may submit the form themselves. */
  children: (submit: () => void) => ReactNode;
  /** Kinds of the saved bills under the fields; without them there is no such list. */
  subTypes?: string[];
  favoriteTypes?: IFavoriteType[];
  /** Instead of showing what a saved bill owes. */
  onPressFavorite?: (item: FavoriteItem) => void;
}

/** A form that asks the bank for a bill. */
export function BillInquiryLayout<Values extends FieldValues>({
  form,
  toRequest,
  children,
  subTypes,
  favoriteTypes = [IFavoriteType.BILL],
  onPressFavorite,
}: BillInquiryLayoutProps<Values>) {
  const inquiry = useSubmitBillGeneralInquiry();
  const { onePress } = usePress();
  const submit = () => void onePress(form.handleSubmit((values) => inquiry.submit(toRequest(values))));

  const [search, setSearch] = useState("");
  const saved = useGetFavoriteInfiniteListQuery({
    types: favoriteTypes,
    subtypes: subTypes,
    search,
    enabled: subTypes !== undefined,
  });
  const loadMore = () => {
    if (saved.hasNextPage && !saved.isFetching && !saved.isFetchNextPageError) void saved.fetchNextPage();
  };
  return (
    <FormProvider {...form}>
      <ScrollableYStack style={styles.page} onEndReached={loadMore}>
        <LockedWhile busy={inquiry.isPending} style={styles.fields}>
          {children(submit)}
        </LockedWhile>
        {subTypes ? (
          <BillFavoritesItems list={saved} search={search} onSearchChange={setSearch} onPress={onPressFavorite} />
        ) : null}
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton isLoading={inquiry.isPending} onPress={submit}>
          {t("common:buttons.inquire")}
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  fields: { gap: vs(16) },
});
