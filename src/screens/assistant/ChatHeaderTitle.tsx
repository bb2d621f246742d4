import { PageTitle } from "@/design/frames/PageTitle";
import { chatTitle, useChatItem } from "./queries";

/** The title of the open chat; nothing while it isn't known yet. */
export function ChatHeaderTitle({ chatId }: { chatId: string }) {
  const { chat, isLoading } = useChatItem(chatId);
  if (!chat && isLoading) return null;
  return (
    <PageTitle numberOfLines={1} style={{ flex: 1, minWidth: 0 }}>
      {chatTitle(chat)}
    </PageTitle>
  );
}
