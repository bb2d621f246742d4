import type { FlashListProps } from "@shopify/flash-list";
import type { ReactElement } from "react";
import { MeasuredList } from "./MeasuredList";
import type { EdgeLineProps } from "./ScrollableYStack";

/** What its twin for browsers understands as well. */
type Understood =
  | "data"
  | "renderItem"
  | "keyExtractor"
  | "getItemType"
  | "extraData"
  | "onEndReached"
  | "onEndReachedThreshold"
  | "onRefresh"
  | "contentContainerStyle";
type Part = "ListHeaderComponent" | "ListFooterComponent" | "ListEmptyComponent";

export type ScrollableFlashListProps<Item> = Pick<FlashListProps<Item>, Understood> &
  Partial<Record<Part, ReactElement | null>> &
  EdgeLineProps;

/** `ScrollableYStack` for long lists that load page by page. */
export const ScrollableFlashList: <Item>(props: ScrollableFlashListProps<Item>) => ReactElement = MeasuredList;
