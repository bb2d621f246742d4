import { promptPart } from "@/shell/root/lazy-part";
import { TabLayout } from "@/shell/tabs/TabLayout";

// Home does without the assistant.
const ChatHeaderTitle = promptPart(async () => ({
  default: (await import("@/screens/assistant/ChatHeaderTitle")).ChatHeaderTitle,
}));

const ChatHistoryPanel = promptPart(() => import("@/screens/assistant/HistoryPanel"));

export default function Layout() {
  return <TabLayout ChatHeaderTitle={ChatHeaderTitle} ChatHistoryPanel={ChatHistoryPanel} />;
}
