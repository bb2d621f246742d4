/** Scrolling bodies for sheets with `disabledView`: on the phone, dragging them also moves the sheet. */
export { BottomSheetFlatList as SheetFlatList, BottomSheetScrollView as SheetScrollView } from "@gorhom/bottom-sheet";
