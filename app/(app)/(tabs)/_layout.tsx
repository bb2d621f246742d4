import { type ComponentProps, Suspense } from "react";
import { lazyPart } from "@/shell/root/lazy-part";
import { TabLayout } from "@/shell/tabs/TabLayout";

// Home does without the assistant.
const Title = lazyPart(async () => ({
  default: (await import("@/screens/assistant/ChatHeaderTitle")).ChatHeaderTitle,
}));

const History = lazyPart(() => import("@/screens/assistant/HistoryPanel"));

const ChatHeaderTitle = (props: ComponentProps<typeof Title>) => (
  <Suspense fallback={null}>
    <Title {...props} />
  </Suspense>
);

const ChatHistoryPanel = (props: ComponentProps<typeof History>) => (
  <Suspense fallback={null}>
    <History {...props} />
  </Suspense>
);

export default function Layout() {
  return <TabLayout ChatHeaderTitle={ChatHeaderTitle} ChatHistoryPanel={ChatHistoryPanel} />;
}
