/*
 * Shows either the categories or the services found, in one list inside a bottom sheet. What it
 * shows follows from two things: the trimmed search text in the form and the category entered, if
 * there is one. Both are reduced to plain rows with a press of their own, so the list need not
 * know which kind it draws. Going back and closing both clear the two; closing also marks the end
 * of an opening, so that a service started earlier can't close a later one.
 */
import type { BottomSheetFlatListMethods } from "@gorhom/bottom-sheet";
import { type RefObject, useEffect, useRef, useState } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import type { LayoutSection, LayoutService } from "@/core/service-actions";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PagedBottomSheet } from "@/design/frames/PagedBottomSheet";
import { SheetFlatList } from "@/design/frames/sheet-scroll";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { useServices } from "@/shell/services/useServices";
import { type Category, findServices, getCategories } from "./search";
import { ServiceRow } from "./ServiceRow";

interface ServicesSearchBottomSheetProps {
  ref: RefObject<CommonBottomSheetRef | null>;
  sections: LayoutSection[];
  onDismiss?: () => void;
}

interface SheetRow {
  id: string;
  title: string;
  subtitle?: string;
  iconUrl?: string;
  onPress: () => unknown;
}

/** Finds a service by its name or by its category. */
export function ServicesSearchBottomSheet({ ref, sections, onDismiss }: ServicesSearchBottomSheetProps) {
  const { getLinkAction } = useServices();
  const form = useAppForm({ defaultValues: { search: "" } });
  const query = useWatch({ control: form.control, name: "search" }).trim();
  // Undefined stands for the top level, where the search runs through all categories.
  const [category, setCategory] = useState<Category>();
  // Raised on each close. A ref rather than state, as a service still starting must read the
  // current number and not the one of its render.
  const openings = useRef(0);
  const list = useRef<BottomSheetFlatListMethods>(null);

  useEffect(() => {
    // What is found begins at the top, however far the list before it was scrolled.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [query, category]);

  const showCategories = () => {
    form.reset();
    setCategory(undefined);
  };

  const run = (service: LayoutService) => {
    // A late answer closes only the sheet that it was asked in, not the one opened since.
    const opening = openings.current;
    const close = () => {
      if (opening === openings.current) ref.current?.dismiss();
    };
    // A service may start at once or return a promise. The promise is handed on to the row, which
    // stays busy until it settles; if it is rejected, close does not run and the sheet stays open.
    const result = getLinkAction(service)();
    return result ? result.then(close) : close();
  };

  const categories = getCategories(sections);
  // A category or a text leads to services, neither to the list of categories. Inside a category
  // its name no longer counts as a match, since it would let every service in it through. The
  // subtitle "به زودی" goes before the category's name, which is left out inside the category
  // itself.
  const rows: SheetRow[] =
    category || query
      ? findServices(category ? [category] : categories, query, { byCategory: !category }).map(
          ({ id, service, categoryName }) => ({
            id,
            title: service.persianName,
            subtitle: service.comingSoon ? "به زودی" : category ? undefined : categoryName,
            iconUrl: service.iconUrl,
            onPress: () => run(service),
          }),
        )
      : categories.map((one, at) => ({
          id: String(at),
          title: one.headerName,
          subtitle: `${toFaNum(one.services.length)} خدمت`,
          iconUrl: one.services[0]?.iconUrl,
          // Categories are listed only while the trimmed text is empty, so no search is carried
          // into the one entered.
          onPress: () => setCategory(one),
        }));

  return (
    <PagedBottomSheet
      ref={ref}
      title={category?.headerName || "جستجو خدمات"}
      snapPoints={["80%"]}
      disabledView
      onBack={category && showCategories}
      containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
      onClose={() => {
        // Raised before anything else on closing: a service begun at opening 0 then finds 1 and
        // leaves the sheet alone.
        openings.current += 1;
        showCategories();
        onDismiss?.();
      }}
    >
      {({ header }) => (
        <View style={styles.body}>
          {header}
          <View style={styles.search}>
            <InputController
              name="search"
              returnKeyType="search"
              placeholder={category ? `جستجو در ${category.headerName}` : "نام خدمت یا دسته‌بندی"}
            />
          </View>
          <SheetFlatList
            ref={list}
            data={rows}
            renderItem={({ item, index }: { item: SheetRow; index: number }) => (
              <ServiceRow {...item} isLast={index === rows.length - 1} />
            )}
            ListEmptyComponent={category || query ? <Body2 style={styles.empty}>موردی یافت نشد</Body2> : null}
            initialNumToRender={15}
            keyboardShouldPersistTaps="handled"
          />
        </View>
      )}
    </PagedBottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, gap: vs(8) },
  search: { paddingHorizontal: PAGE_PX },
  empty: { paddingVertical: vs(32), paddingHorizontal: PAGE_PX, textAlign: "center" },
});
