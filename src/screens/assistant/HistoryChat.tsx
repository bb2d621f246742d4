import { Pressable } from "react-native";
import { IS_WEB } from "@/core/platform";
import { createStyles } from "@/design/styles";
import { Body4 } from "@/design/text";
import { Chat } from "@/icons/Chat";
import { ChevronLeft } from "@/icons/ChevronLeft";
import type { ChatRecord } from "./api";
import { formatChatTime } from "./chat-time";
import { HighlightedText } from "./HistoryHighlight";
import { ChatHistoryRow } from "./HistoryRow";
import { chatTitle } from "./queries";

interface HistoryChatProps {
  chat: ChatRecord;
  time: string;
  query: string;
  now: number;
  /** The chat under the panel. */
  isOpen: boolean;
  onPress: () => void;
}

export function HistoryChat({ chat, time, query, now, isOpen, onPress }: HistoryChatProps) {
  const styles = useStyles();
  const title = chatTitle(chat);
  const status = isOpen ? "گفتگوی باز" : formatChatTime(time, now);
  const color = isOpen ? "$primary" : undefined;
  return (
    <Pressable
      role="button"
      aria-label={`ادامهٔ گفتگو: ${title}، ${status}`}
      {...(IS_WEB ? { "aria-current": isOpen } : { "aria-selected": isOpen })}
      onPress={onPress}
      style={({ pressed }) => (isOpen ? [styles.open, pressed && styles.openPressed] : pressed && styles.pressed)}
    >
      <ChatHistoryRow
        icon={<Chat color={color} />}
        chevron={<ChevronLeft color={color} />}
        title={<HighlightedText value={title} query={query} numberOfLines={1} color={color} />}
        subtitle={
          <Body4 numberOfLines={1} color={isOpen ? "$secondary" : "$B400"}>
            {/* An unseen space: without it, the title's last word and this line's first are one to speech control. */}
            {`\u200b${status}`}
          </Body4>
        }
      />
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  open: { backgroundColor: theme.C900 },
  openPressed: { backgroundColor: theme.C800 },
  pressed: { backgroundColor: theme.B900 },
}));
