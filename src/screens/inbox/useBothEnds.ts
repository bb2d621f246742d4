import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useEffect, useEffectEvent } from "react";
import type { DialogMessage } from "@/core/notifications/api";
import type { useGetMessagesDialogQuery } from "@/core/notifications/queries";

/** By then the list stands at its new place after more has come in above. */
const SETTLED_MS = 150;

/** Reads on at whichever end of the list is near; what failed waits for the customer to try again. */
export function useBothEnds(
  list: RefObject<FlashListRef<DialogMessage> | null>,
  query: ReturnType<typeof useGetMessagesDialogQuery>,
) {
  const readOn = () => {
    const { data, isFetching, isError, hasNextPage, hasPreviousPage } = query;
    if (!data || isFetching || isError) return;
    const { nearStart, nearEnd } = nearEnds(list.current);
    if (nearEnd && hasNextPage) void query.fetchNextPage();
    else if (nearStart && hasPreviousPage) void query.fetchPreviousPage();
  };
  // A list too short to scroll says nothing of its ends, so they are looked at after each answer too.
  const lookAgain = useEffectEvent(readOn);
  useEffect(() => {
    const timer = setTimeout(lookAgain, SETTLED_MS);
    return () => clearTimeout(timer);
  }, [query.data]);
  return readOn;
}

function nearEnds(list: FlashListRef<DialogMessage> | null) {
  if (!list?.props.data?.length) return { nearStart: true, nearEnd: true };
  const above = list.getAbsoluteLastScrollOffset();
  const visible = list.getWindowSize().height;
  const below = list.getChildContainerDimensions().height - above - visible;
  return { nearStart: above < visible / 2, nearEnd: below < visible / 2 };
}
