/*
 * Shows a sheet whose options are narrowed by a search text and drawn a page at a time. The text
 * lives in a small form of its own, apart from the form the choice is meant for, and is provided
 * to the sheet's content by the container. Each render filters the options by that text and cuts
 * the matches to the pages reached so far; reaching the end adds a page. A chosen row goes to the
 * caller and resets the search.
 */
import { useState, type ReactNode, type Ref } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { Pressable, View } from "react-native";
import { searchPattern } from "@/core/format/search";
import { IS_WEB } from "@/core/platform";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SheetFlatList } from "@/design/frames/sheet-scroll";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body } from "@/design/text";
import { useAppForm } from "./form";
import { SearchInput } from "./FormInput";

export interface SelectOption {
  /** Unique in its list. */
  value: string | number;
  label: string;
  /**
   * Drawn by the list's own row; a custom `renderItem` has to draw it itself.
   */
  icon?: ReactNode;
}

export interface BottomSheetListProps {
  ref?: Ref<CommonBottomSheetRef>;
  options: SelectOption[];
  /**
   * The receiver closes the sheet through the ref, as the list does not dismiss itself after a
   * choice.
   */
  onChange: (option: SelectOption) => void;
  /** What is chosen here. */
  "aria-label": string;
  /** Shown where there is no search field. */
  title?: string;
  disableSearchable?: boolean;
  /** The sheet takes the height of its content instead of the whole screen. */
  enabledContentSize?: boolean;
  /** Takes the place of the list's own row. */
  renderItem?: (row: { item: SelectOption; onPressItem: (item: SelectOption) => void }) => ReactNode;
  onClose?: () => void;
}

/**
 * Options per page, and also the number of rows the list draws at first, so the first page is
 * rendered in one go.
 */
const PAGE_SIZE = 15;
/** Phones know neither such a list nor its options. */
const listRole = IS_WEB ? ({ role: "listbox" } as object) : null;
const optionRole = IS_WEB ? "option" : "button";

/** A sheet with options to choose from; long lists grow as the user scrolls. */
export function BottomSheetList({
  ref,
  options,
  onChange,
  title,
  disableSearchable = false,
  enabledContentSize = false,
  renderItem,
  onClose,
  "aria-label": name,
}: BottomSheetListProps) {
  const styles = useStyles();
  const form = useAppForm({ defaultValues: { search: "" } });
  const search = useWatch({ control: form.control, name: "search" });
  // The page count is stored with the search text it was reached under, which tells a current
  // count from an outdated one.
  const [scrolled, setScrolled] = useState({ search, pages: 1 });

  // Only labels are searched, not values.
  const wanted = searchPattern(search);
  const matches = options.filter((option) => wanted.test(option.label));
  // A new text starts at one page in the very same render, with no effect to reset the state.
  // After three pages under an empty search, typing a letter makes the texts differ and gives 1.
  // Deleting it again before any scrolling brings the three pages back, since the stored pair was
  // not overwritten.
  const pages = scrolled.search === search ? scrolled.pages : 1;
  // Custom rows get this same function as `onPressItem`, so they reset the search as well. Without
  // the reset, the next opening would still be narrowed to the old text.
  const choose = (option: SelectOption) => {
    onChange(option);
    form.setValue("search", "");
  };

  return (
    <CommonBottomSheet
      ref={ref}
      aria-label={name}
      title={disableSearchable ? title : undefined}
      header={
        disableSearchable ? null : (
          <View style={styles.search}>
            <SearchInput placeholder="جستجو..." />
          </View>
        )
      }
      disabledView
      enabledContentSize={enabledContentSize}
      snapPoints={enabledContentSize ? undefined : ["100%"]}
      containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
      onClose={onClose}
    >
      {({ header, onContentSizeChange }) => (
        <View style={styles.body}>
          {header}
          <SheetFlatList
            {...listRole}
            aria-label={name}
            data={matches.slice(0, pages * PAGE_SIZE)}
            keyExtractor={(option: SelectOption) => String(option.value)}
            renderItem={({ item }: { item: SelectOption }) =>
              renderItem ? (
                <>{renderItem({ item, onPressItem: choose })}</>
              ) : (
                <OptionRow option={item} onPress={() => choose(item)} />
              )
            }
            ListEmptyComponent={
              <Body color="$secondary400" style={styles.empty}>
                {search.trim() ? "موردی یافت نشد" : "لیست خالی است"}
              </Body>
            }
            initialNumToRender={PAGE_SIZE}
            onEndReachedThreshold={0.5}
            onEndReached={() => {
              // The list may report its end when nothing is left, and the count must not grow
              // then. With 40 matches, 15 and 30 let another page in, while 45 stops it. Storing
              // the current text makes the new count valid for this search.
              if (pages * PAGE_SIZE < matches.length) setScrolled({ search, pages: pages + 1 });
            }}
            onContentSizeChange={onContentSizeChange}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
          />
        </View>
      )}
    </CommonBottomSheet>
  );
}

/**
 * The label takes the width left by the icon, so long text wraps inside the row.
 */
function OptionRow({ option, onPress }: { option: SelectOption; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable role={optionRole} onPress={onPress} style={({ pressed }) => [styles.option, pressed && styles.pressed]}>
      {option.icon}
      <Body style={styles.optionLabel}>{option.label}</Body>
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  search: { flex: 1, paddingRight: vs(16) },
  body: { flex: 1, paddingTop: vs(8) },
  list: { paddingHorizontal: PAGE_PX, paddingBottom: vs(16) },
  option: {
    flexDirection: "row",
    alignItems: "center",
    gap: vs(16),
    paddingVertical: vs(12),
    paddingHorizontal: vs(16),
    borderBottomWidth: 1,
    borderBottomColor: theme.grey5,
  },
  pressed: { backgroundColor: theme.backgroundPress },
  optionLabel: { flex: 1 },
  empty: { padding: vs(16), textAlign: "center" },
}));
