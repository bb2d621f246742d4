import { StyleSheet, View } from "react-native";
import { TextButton } from "@/design/controls/Button";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2, Body4 } from "@/design/text";
import { ChatHistorySkeleton } from "./HistoryRow";
import type { useGetChatsListQuery } from "./queries";

interface HistoryEmptyProps {
  chats: ReturnType<typeof useGetChatsListQuery>;
  isSearch: boolean;
}

/** Stands in the list's place while there is nothing to list. */
export function HistoryEmpty({ chats, isSearch }: HistoryEmptyProps) {
  if (chats.isError) {
    return (
      <View style={styles.texts}>
        <Body2>دریافت گفتگوها انجام نشد.</Body2>
        <TextButton
          isLoading={chats.isFetching}
          onPress={() => void (chats.data ? chats.fetchNextPage() : chats.refetch())}
          style={styles.retry}
        >
          تلاش دوباره
        </TextButton>
      </View>
    );
  }
  // Nothing is missing before every page was searched.
  if (chats.isLoading || chats.hasNextPage) return <ChatHistorySkeleton />;
  return (
    <View style={styles.texts}>
      <Body2>{isSearch ? "گفتگویی با این عنوان پیدا نشد." : "هنوز گفتگویی ندارید."}</Body2>
      <Body4 color="$B400">
        {isSearch ? "عنوان دیگری جستجو کنید." : "با نوشتن پیام یا انتخاب یک پیشنهاد شروع کنید."}
      </Body4>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: vs(8), paddingHorizontal: PAGE_PX, paddingVertical: vs(24) },
  retry: { alignSelf: "flex-start" },
});
