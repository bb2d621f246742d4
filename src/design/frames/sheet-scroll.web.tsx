import { BottomSheetFlatList, BottomSheetScrollView, useBottomSheetInternal } from "@gorhom/bottom-sheet";
import type { ComponentProps } from "react";
import { FlatList, ScrollView, type FlatListProps } from "react-native";

// A balance screen's sheet is dragged by its content here too; the modal sheets are not.

export function SheetScrollView(props: ComponentProps<typeof BottomSheetScrollView>) {
  const isDraggable = useBottomSheetInternal(true) !== null;
  return isDraggable ? (
    <BottomSheetScrollView {...props} />
  ) : (
    <ScrollView {...(props as ComponentProps<typeof ScrollView>)} />
  );
}

export function SheetFlatList<Item>(props: FlatListProps<Item>) {
  const isDraggable = useBottomSheetInternal(true) !== null;
  return isDraggable ? <BottomSheetFlatList {...props} /> : <FlatList {...props} />;
}
