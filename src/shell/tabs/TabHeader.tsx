/*
 * Draws the two headers that stand over the tabs. Ordinary pages get the logo on the right and the
 * club, bell and menu buttons on the left. The assistant gets the same logo on its start page, but
 * a back button and the chat's title once a chat is open. What its buttons do and how the title is
 * drawn comes in through props, so no chat state is held here.
 */
import { router } from "expo-router";
import type { ComponentType, ReactNode } from "react";
import { View } from "react-native";
import { IconButton } from "@/design/controls/Button";
import { IS_WEB } from "@/core/platform";
import { Header } from "@/design/frames/Header";
import { PageTitle } from "@/design/frames/PageTitle";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { ArrowRight } from "@/icons/ArrowRight";
import { Edit } from "@/icons/Edit";
import { History } from "@/icons/History";
import { Loyalty } from "@/icons/Loyalty";
import { TiksaBankLogo } from "@/icons/TiksaBankLogo";
import { BellButton } from "./BellButton";
import { MenuButton } from "./MenuButton";

export function TabHeader({ title }: { title: string }) {
  return (
    <Header
      role="banner"
      right={<Logo title={title} />}
      left={
        <>
          <IconButton aria-label="باشگاه مشتریان" onPress={() => router.navigate("/club")}>
            <Loyalty color="$P200" />
          </IconButton>
          <BellButton />
          <MenuButton />
        </>
      }
    />
  );
}

interface AssistantHeaderProps {
  title: string;
  /** The open chat; without one the header stands over the assistant's start page. */
  chatId?: string;
  ChatTitle: ComponentType<{ chatId: string }>;
  /**
   * Offered only while a chat is open; the start page shows the history button alone.
   */
  onNewChat: () => void;
  onHistory: () => void;
}

export function AssistantHeader({ title, chatId, ChatTitle, onNewChat, onHistory }: AssistantHeaderProps) {
  const styles = useStyles();
  // Built ahead of the branch because both forms of the header end with it.
  const history = (
    <AssistantButton label="تاریخچهٔ گفتگوها" onPress={onHistory}>
      <History color="$primary" />
    </AssistantButton>
  );
  // An empty id counts as no chat too, so ChatTitle is mounted only with a usable one.
  if (!chatId) return <Header role="banner" right={<Logo title={title} />} left={history} />;
  return (
    <Header
      role="banner"
      style={styles.chatHeader}
      right={
        <View style={styles.chat}>
          <IconButton aria-label="بازگشت" onPress={() => router.navigate("/ai")}>
            <ArrowRight />
          </IconButton>
          <ChatTitle chatId={chatId} />
        </View>
      }
      left={
        <>
          <AssistantButton label="گفتگوی جدید" onPress={onNewChat}>
            <Edit color="$primary" />
          </AssistantButton>
          {history}
        </>
      }
    />
  );
}

/** Stands where other pages show their title. A phone reads the tab's name by itself. */
function Logo({ title }: { title: string }) {
  return (
    <IconButton>
      <TiksaBankLogo aria-label="تیکسابانک" role="img" />
      {IS_WEB ? <PageTitle style={unseen}>{title}</PageTitle> : null}
    </IconButton>
  );
}

/**
 * Clipped to a single pixel instead of not being displayed, since screen readers skip what isn't
 * displayed and the page would lose its heading.
 */
const unseen = { position: "absolute", width: 1, height: 1, overflow: "hidden" } as const;

function AssistantButton({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) {
  return (
    <IconButton aria-label={label} onPress={onPress} style={{ width: 48, height: 48 }}>
      {children}
    </IconButton>
  );
}

/**
 * In the chat row, minWidth 0 lets a long title shrink with the row instead of pushing the buttons
 * on the left out of the header.
 */
const useStyles = createStyles((theme) => ({
  chatHeader: { borderBottomWidth: 1, borderColor: theme.B800 },
  chat: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: vs(8) },
}));
