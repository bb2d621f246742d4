import { router, usePathname } from "expo-router";
import { useDeferredValue, useEffect, useState } from "react";
import { View } from "react-native";
import { PrimaryButton } from "@/design/controls/Button";
import { Input } from "@/design/controls/Input";
import { NextPage } from "@/design/frames/NextPage";
import { SheetFlatList } from "@/design/frames/sheet-scroll";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { fonts } from "@/design/theme";
import { Plus2 } from "@/icons/Plus2";
import { Search } from "@/icons/Search";
import { historyItems, type HistoryItem } from "./history-items";
import { HistoryChat } from "./HistoryChat";
import { HistoryEmpty } from "./HistoryEmpty";
import { ChatHistoryHeading } from "./HistoryRow";
import { useGetChatsListQuery } from "./queries";

interface ChatHistoryPanelProps {
  onClose: () => void;
  onNewChat: () => void;
}

/** Earlier chats, to go on with one of them. */
export default function ChatHistoryPanel({ onClose, onNewChat }: ChatHistoryPanelProps) {
  const styles = useStyles();
  const theme = useTheme();
  const path = usePathname();
  const now = useMinuteClock();
  const [search, setSearch] = useState("");
  const [isSearchFocused, setIsSearchFocused] = useState(false);
  const query = useDeferredValue(search.trim());

  const chats = useGetChatsListQuery();
  const { data, hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = chats;
  const items = historyItems(data ?? [], query, now);
  const loadMore = () => {
    if (hasNextPage && !isFetching && !isFetchNextPageError) void fetchNextPage();
  };
  // What is searched for may lie on any page.
  const isSearchingOn = query !== "" && hasNextPage && !isFetchNextPageError;
  useEffect(() => {
    if (isSearchingOn && !isFetching) void fetchNextPage();
  }, [isSearchingOn, isFetching, fetchNextPage]);

  const open = (id: string) => {
    onClose();
    router.navigate({ pathname: "/ai/[chatId]/text", params: { chatId: id } });
  };
  return (
    <View style={styles.panel}>
      <View style={styles.top}>
        <PrimaryButton icon={<Plus2 size={vs(24)} color="$white" />} onPress={onNewChat}>
          گفتگوی جدید
        </PrimaryButton>
        <Input
          name="chat-history-search"
          aria-label="جستجوی گفتگوها"
          placeholder="جستجو در گفتگوها…"
          placeholderTextColor={theme.B400}
          startIcon={<Search size={20} />}
          value={search}
          onChange={({ target }) => setSearch(target.value)}
          onClear={() => setSearch("")}
          disableHelperText
          spellCheck={false}
          onFocus={() => setIsSearchFocused(true)}
          onBlur={() => setIsSearchFocused(false)}
          style={[styles.search, isSearchFocused && styles.searchFocused]}
        />
      </View>
      <SheetFlatList
        data={items}
        keyExtractor={({ key }: HistoryItem) => key}
        renderItem={({ item }: { item: HistoryItem }) =>
          item.kind === "heading" ? (
            <ChatHistoryHeading title={item.title} />
          ) : (
            <HistoryChat
              chat={item.chat}
              time={item.time}
              query={query}
              now={now}
              isOpen={path === `/ai/${item.chat.id}/text`}
              onPress={() => open(item.chat.id)}
            />
          )
        }
        ListEmptyComponent={<HistoryEmpty chats={chats} isSearch={query !== ""} />}
        ListFooterComponent={items.length > 0 ? <NextPage query={chats} /> : null}
        onEndReached={loadMore}
        onEndReachedThreshold={0.3}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/** Lets "just now" grow old while the panel is open. */
function useMinuteClock() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 60_000);
    return () => clearInterval(timer);
  }, []);
  return now;
}

const useStyles = createStyles((theme) => ({
  panel: { flex: 1, backgroundColor: theme.background },
  top: {
    gap: vs(16),
    paddingHorizontal: PAGE_PX,
    paddingTop: vs(16),
    paddingBottom: vs(20),
    borderBottomWidth: 1,
    borderColor: theme.B900,
  },
  search: {
    borderColor: theme.B900,
    backgroundColor: theme.B900,
    fontFamily: fonts.body,
    fontSize: vs(14),
    fontWeight: "400",
  },
  searchFocused: { borderColor: theme.B700 },
  list: { paddingBottom: vs(16) },
}));
