import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useEffect, useEffectEvent, useState } from "react";
import type { DialogMessage } from "@/core/notifications/api";
import type { useGetMessagesDialogQuery } from "@/core/notifications/queries";

/** By then the list stands at its new place after more has come in above. */
const SETTLED_MS = 150;

type Direction = "next" | "previous";

/** Reads on at whichever end of the list is near; an end where that failed waits for the customer to try again. */
export function useBothEnds(
  list: RefObject<FlashListRef<DialogMessage> | null>,
  query: ReturnType<typeof useGetMessagesDialogQuery>,
) {
  const [failed, setFailed] = useState<Partial<Record<Direction, boolean>>>({});
  const ask = async (direction: Direction) => {
    const tell = (hasFailed: boolean) => setFailed((ends) => ({ ...ends, [direction]: hasFailed }));
    tell(false);
    if (direction === "next") tell((await query.fetchNextPage()).isFetchNextPageError);
    else tell((await query.fetchPreviousPage()).isFetchPreviousPageError);
  };
  const readOn = () => {
    const { data, isFetching, hasNextPage, hasPreviousPage } = query;
    if (!data || isFetching) return;
    const { nearStart, nearEnd } = nearEnds(list.current);
    if (nearEnd && hasNextPage && !failed.next) void ask("next");
    else if (nearStart && hasPreviousPage && !failed.previous) void ask("previous");
  };
  // A list too short to scroll says nothing of its ends, so they are looked at after each answer too.
  const lookAgain = useEffectEvent(readOn);
  useEffect(() => {
    const timer = setTimeout(lookAgain, SETTLED_MS);
    return () => clearTimeout(timer);
  }, [query.dataUpdatedAt, failed]);
  return { readOn, failed, ask };
}

function nearEnds(list: FlashListRef<DialogMessage> | null) {
  if (!list?.props.data?.length) return { nearStart: true, nearEnd: true };
  const above = list.getAbsoluteLastScrollOffset();
  const visible = list.getWindowSize().height;
  const below = list.getChildContainerDimensions().height - above - visible;
  return { nearStart: above < visible / 2, nearEnd: below < visible / 2 };
}
