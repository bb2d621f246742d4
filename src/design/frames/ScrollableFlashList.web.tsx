import { type CSSProperties, memo, useEffect, useRef } from "react";
import { ScrollView } from "react-native";
import type { ScrollableFlashListProps as ListProps } from "./ScrollableFlashList";
import { useEdgeLines } from "./ScrollableYStack";

/**
 * The browser's twin: all rows stand in the page, and the browser draws those in view. A list that measures its rows
 * itself loses its place when another screen covers it, for then they have no size.
 */
export function ScrollableFlashList<Item>({
  data,
  renderItem,
  keyExtractor,
  extraData,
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
      {ListHeaderComponent}
      {data?.length
        ? data.map((item, at) => (
            <ListRow
              key={keyExtractor?.(item, at) ?? at}
              item={item}
              index={at}
              renderItem={renderItem as ListProps<unknown>["renderItem"]}
              extraData={extraData}
            />
          ))
        : ListEmptyComponent}
      {ListFooterComponent}
    </ScrollView>
  );
}

interface ListRowProps {
  item: unknown;
  index: number;
  renderItem: ListProps<unknown>["renderItem"];
  /** Draws the rows anew when it changes. */
  extraData: unknown;
}

/** A component of its own with `memo`, so that a new page of the list doesn't draw the earlier rows again. */
const ListRow = memo(function ListRow({ item, index, renderItem, extraData }: ListRowProps) {
  return <div style={drawnInView}>{renderItem?.({ item, index, extraData, target: "Cell" })}</div>;
});

const drawnInView: CSSProperties = {
  // A row that is a button is only as wide as its text in a plain block.
  display: "flex",
  flexDirection: "column",
  contentVisibility: "auto",
  containIntrinsicSize: "auto 96px",
  // For the ring around a row that has the focus.
  overflowClipMargin: "4px",
};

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
