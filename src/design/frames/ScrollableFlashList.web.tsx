import type { FlashListProps } from "@shopify/flash-list";
import {
  type ComponentType,
  type CSSProperties,
  isValidElement,
  memo,
  type ReactElement,
  useEffect,
  useRef,
} from "react";
import { ScrollView } from "react-native";
import { useEdgeLines, type EdgeLineProps } from "./ScrollableYStack";

type ListProps<Item> = FlashListProps<Item> & EdgeLineProps;

/**
 * The browser's twin: all rows stand in the page, and the browser draws those in view. A list that measures its rows
 * itself loses its place when another screen covers it, for then they have no size.
 */
export function ScrollableFlashList<Item>({
  data,
  renderItem,
  keyExtractor,
  onEndReached,
  onEndReachedThreshold,
  contentContainerStyle,
  ListHeaderComponent,
  ListFooterComponent,
  ListEmptyComponent,
  disableBorderTop,
  disableBorderBottom,
}: ListProps<Item>) {
  const { frameStyle, follow } = useEdgeLines({ disableBorderTop, disableBorderBottom });
  const list = useRef<HTMLElement>(null);
  const lookForEnd = useEndReached(list, { data, onEndReached, onEndReachedThreshold });
  return (
    <ScrollView
      ref={list as never}
      {...follow}
      scrollEventThrottle={16}
      onScroll={(event) => {
        follow.onScroll(event);
        lookForEnd();
      }}
      style={frameStyle}
      contentContainerStyle={contentContainerStyle}
    >
      {elementOf(ListHeaderComponent)}
      {data?.length
        ? data.map((item, at) => (
            <ListRow
              key={keyExtractor?.(item, at) ?? at}
              item={item}
              index={at}
              renderItem={renderItem as ListProps<unknown>["renderItem"]}
            />
          ))
        : elementOf(ListEmptyComponent)}
      {elementOf(ListFooterComponent)}
    </ScrollView>
  );
}

function elementOf(part: ComponentType | ReactElement | null | undefined) {
  if (!part || isValidElement(part)) return part;
  const Part = part as ComponentType;
  return <Part />;
}

interface ListRowProps {
  item: unknown;
  index: number;
  renderItem: ListProps<unknown>["renderItem"];
}

/** A new page draws its own rows only. */
const ListRow = memo(function ListRow({ item, index, renderItem }: ListRowProps) {
  return <div style={drawnInView}>{renderItem?.({ item, index, target: "Cell" })}</div>;
});

const drawnInView: CSSProperties = { contentVisibility: "auto", containIntrinsicSize: "auto 96px" };

/** Tells once that the end is near, and again for other data or after a way back up. */
function useEndReached<Item>(
  list: { current: HTMLElement | null },
  {
    data,
    onEndReached,
    onEndReachedThreshold,
  }: Pick<ListProps<Item>, "data" | "onEndReached" | "onEndReachedThreshold">,
) {
  const told = useRef<unknown>(null);
  const look = () => {
    const { scrollTop, clientHeight, scrollHeight } = list.current ?? {
      scrollTop: 0,
      clientHeight: 0,
      scrollHeight: 0,
    };
    if (clientHeight === 0) return;
    const isNear = scrollTop + clientHeight * (1 + (onEndReachedThreshold ?? 0.5)) >= scrollHeight;
    if (isNear && told.current !== data) onEndReached?.();
    told.current = isNear ? data : null;
  };
  useEffect(look);
  return look;
}
