/*
 * Draws the messages of a dialog as a list that grows at both ends. The loaded messages are freed
 * of repeats and blank texts on each render before they reach the list. On scrolling, useBothEnds
 * fetches the next or the previous page and remembers which end failed, and the edges above and
 * below the messages show that as a loader or a retry button. As long as there is nothing to draw,
 * a single notice, skeleton or empty text replaces the whole list.
 */
import type { FlashListRef } from "@shopify/flash-list";
import { useRef, useState } from "react";
import { View } from "react-native";
import { getErrorState } from "@/core/api/error-state";
import type { DialogMessage } from "@/core/notifications/api";
import { PAGE_SIZE, useGetMessagesDialogQuery } from "@/core/notifications/queries";
import { TextButton } from "@/design/controls/Button";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { MeasuredList } from "@/design/frames/MeasuredList";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";
import { DialogSkeleton } from "./DialogSkeleton";
import { Message } from "./Message";
import { useBothEnds } from "./useBothEnds";

interface DialogMessagesProps {
  dialogId: string;
  /**
   * Undefined when the screen was opened without a handed-over dialog; hasUnread is false then as
   * well, so the request goes out as DESC without a starting message.
   */
  lastSeenId?: string;
  hasUnread: boolean;
}

/** Opens at the first unread message, and without one at the newest. */
export function DialogMessages({ dialogId, lastSeenId, hasUnread }: DialogMessagesProps) {
  // The flag hasUnread decides twice: here on the sort order of the request, and below on whether
  // the list is held to its bottom. The two choices belong together.
  const query = useGetMessagesDialogQuery({
    dialogId,
    initialPageParam: { fromMessageId: lastSeenId, sortOrder: hasUnread ? "ASC" : "DESC" },
  });
  const list = useRef<FlashListRef<DialogMessage>>(null);
  const { readOn, failed, ask } = useBothEnds(list, query);
  // Undefined means not measured yet. A measured 0 counts as done, so keepRoom doesn't set the
  // room again.
  const [spare, setSpare] = useState<number>();

  const { data, isFetchingNextPage, isFetchingPreviousPage } = query;
  // In withoutRepeats the Map keeps the first place of an id but its latest copy: a1, b, a2 become
  // a2, b. Blank texts go afterwards, so loaded pages can still leave nothing to show.
  const messages = withoutRepeats(data ?? []).filter(({ text }) => text.trim());
  if (messages.length === 0) {
    // Without messages there is no list and so no edge with a retry button; the notice has to
    // retry the failed end itself, the next one first. If neither end is marked as failed, the
    // whole query is fetched again.
    const end = failed.next ? "next" : failed.previous && "previous";
    return <NothingYet query={query} onRetry={() => (end ? ask(end) : query.refetch())} />;
  }

  // Few unread messages keep their place at the top while older ones come in above: room below them lets the list scroll.
  const keepRoom = () => {
    if (!hasUnread || spare !== undefined || !list.current) return;
    const { getWindowSize, getChildContainerDimensions } = list.current;
    // With a window of 700, content of 300 and an EDGE of 16 this gives 700 - 300 - 32 = 368.
    // Content taller than the window would give a negative number, which becomes 0.
    setSpare(Math.max(0, getWindowSize().height - getChildContainerDimensions().height - 2 * EDGE));
  };
  return (
    <MeasuredList
      ref={list}
      data={messages}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <Message message={item.text} date={item.persianDate} />}
      // Far enough to measure a whole page that comes in above: guessed heights would make the list jump.
      drawDistance={PAGE_SIZE * vs(200)}
      maintainVisibleContentPosition={
        hasUnread
          ? undefined
          : {
              startRenderingFromBottom: messages.length >= PAGE_SIZE,
              autoscrollToBottomThreshold: 0.1,
              animateAutoScrollToBottom: false,
            }
      }
      onLoad={keepRoom}
      onScroll={readOn}
      ListHeaderComponent={
        <Edge isLoading={isFetchingPreviousPage} onRetry={failed.previous && (() => ask("previous"))} />
      }
      ListFooterComponent={
        <>
          <Edge isLoading={isFetchingNextPage} onRetry={failed.next && (() => ask("next"))} />
          <View style={{ height: spare }} />
        </>
      }
    />
  );
}

/** Two pages may both hold the message where they meet. */
const withoutRepeats = (messages: DialogMessage[]) => [...new Map(messages.map((one) => [one.id, one])).values()];

interface NothingYetProps {
  query: ReturnType<typeof useGetMessagesDialogQuery>;
  onRetry: () => unknown;
}

function NothingYet({ query, onRetry }: NothingYetProps) {
  const styles = useStyles();
  const { isError, errorUpdateCount, isFetching, hasNextPage, hasPreviousPage } = query;
  // A retry after a failed first load puts the query back to pending, with isError false while it
  // runs. The count of errors outlives that, so the notice stays in place and shows the retry
  // instead of giving way to the skeleton.
  if (isError || (isFetching && errorUpdateCount > 0)) {
    return (
      <View style={styles.center}>
        <RetryErrorState
          message={getErrorState(query).errorMessage}
          isRetrying={isFetching}
          onRetry={() => void onRetry()}
          style={styles.notice}
        />
      </View>
    );
  }
  // An empty result isn't final while either side has more, for instance after a page of blank
  // texts only. The skeleton stays while useBothEnds reads on, which takes a list that isn't there
  // as near both ends.
  if (isFetching || hasNextPage || hasPreviousPage) {
    return (
      <View style={styles.loading}>
        <DialogSkeleton itemsCount={1} />
      </View>
    );
  }
  return (
    <View style={styles.center}>
      <Body2 style={[styles.notice, styles.empty]}>هنوز پیامی ندارید.</Body2>
    </View>
  );
}

/** Its loader fits into the free space, so that nothing moves when one comes or goes. */
function Edge({ isLoading, onRetry }: { isLoading: boolean; onRetry?: false | (() => unknown) }) {
  const styles = useStyles();
  if (onRetry && !isLoading) {
    return (
      <TextButton onPress={() => void onRetry()} style={[styles.notice, styles.retry]}>
        تلاش دوباره
      </TextButton>
    );
  }
  return <View style={styles.edge}>{isLoading && <AnimatedLoader mode="dark" />}</View>;
}

/**
 * Shared by the edge's style and the sum in keepRoom, so that the room fits the real height of
 * both edges. It is read only once the callback runs, which is why it may stand below the
 * component.
 */
const EDGE = vs(16);
const useStyles = createStyles((theme) => ({
  center: { flex: 1, justifyContent: "center" },
  loading: { paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  // Nobody could read it on the pattern.
  notice: { marginHorizontal: PAGE_PX, borderRadius: vs(16), backgroundColor: theme.white },
  empty: { padding: vs(16), textAlign: "center" },
  retry: { alignSelf: "center", marginVertical: vs(8) },
  edge: { height: EDGE, justifyContent: "center" },
}));
