import { PlaceholderScreen } from "@/shell/entry/PlaceholderScreen";
import { TabLayout } from "@/shell/tabs/TabLayout";

const ChatHeaderTitle = () => null;

export default function Layout() {
  return <TabLayout ChatHeaderTitle={ChatHeaderTitle} ChatHistoryPanel={PlaceholderScreen} />;
}
