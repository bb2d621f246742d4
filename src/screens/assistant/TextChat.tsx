/*
 * Puts a whole chat screen together: messages, input and the sheet of message options share one
 * form. A chat opened with a start state sends its first message by itself once mounted; later
 * ones come from the input. Text chosen for editing travels from the sheet through state into the
 * field, and is sent only when the customer submits it. A closed chat can still be read, but has
 * no input and no editing.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { FormProvider } from "react-hook-form";
import { View } from "react-native";
import { useParams } from "@/core/navigation";
import { useNavStore } from "@/core/navigation-store";
import { IS_WEB } from "@/core/platform";
import { TextButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { HintAlert } from "@/design/frames/Alert";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body2, Body4 } from "@/design/text";
import { ChatSkeleton } from "./ChatSkeleton";
import { InputMessage } from "./ChatInput";
import { MessageActionsSheet } from "./MessageActionsSheet";
import { MessageList } from "./MessageList";
import { useChatItem } from "./queries";
import { getChatStartState, joinTexts } from "./start-state";
import { useChat } from "./useChat";

const closedHint = { text: "این گفتگو بسته شده است و دیگر نمی‌توانید در آن پیام بفرستید.", color: "info" };

export function TextChatScreen() {
  const { chatId = "" } = useParams();
  // The key mounts everything anew for another chat, so the draft, the selected message and the
  // sent-once mark don't carry over.
  return <TextChat key={chatId} chatId={chatId} />;
}

function TextChat({ chatId }: { chatId: string }) {
  const styles = useStyles();
  const { background } = useTheme();
  // Read once and kept in state, as the navigation state is cleared below while `start` is still
  // needed. Its absence means that the chat isn't new.
  const [start] = useState(getChatStartState);
  const chat = useChat(chatId, { isNew: start !== undefined });
  const isClosed = useChatItem(chatId).chat?.status === "CLOSED";
  const form = useAppForm({ defaultValues: { message: start?.draft ?? "" } });

  // A ref, as it must hold at once and without a render: should the effect run a second time, as
  // in React's Strict Mode, the first message still goes out once.
  const isStarted = useRef(false);
  // An effect event sees the current `chat` and `form`, though the effect that calls it has no
  // dependencies and runs on mount.
  const sendFirst = useEffectEvent(async () => {
    if (!start || isStarted.current) return;
    isStarted.current = true;
    useNavStore.getState().clearState();
    if (start.focusInput) form.setFocus("message");
    // What the customer has begun to type meanwhile stays.
    await chat.send(start.message).catch(() => {
      form.setValue("message", joinTexts(start.message, form.getValues("message")));
    });
  });
  useEffect(() => void sendFirst(), []);

  const actions = useRef<CommonBottomSheetRef>(null);
  const [selected, setSelected] = useState<{ text: string; editable: boolean }>();
  // An object rather than a bare string: choosing the same text twice makes a new object and runs
  // the effect again, where an equal string would change nothing.
  const [edited, setEdited] = useState<{ text: string }>();
  // A closing sheet gives the focus back to where it was; the field takes it after that.
  const { setValue, setFocus } = form;
  useEffect(() => {
    // Nothing has been chosen yet, so the draft must stay untouched on mount.
    if (!edited) return;
    setValue("message", edited.text, { shouldDirty: true });
    setFocus("message");
  }, [edited, setValue, setFocus]);

  // A chat whose first message is on its way isn't empty: the list must be there to show the
  // thinking sign. In an empty one, loading comes before an error, and an error before the
  // invitation to write.
  const isEmpty = chat.messages.length === 0 && !chat.isSending;
  /** Screen readers tell what comes in now, and not the older messages that are loaded above. */
  const isTold = IS_WEB && (chat.isSending || chat.fresh.size > 0);
  return (
    <FormProvider {...form}>
      <View role="log" aria-live={isTold ? "polite" : "off"} style={styles.messages}>
        {isEmpty ? (
          <View style={styles.placeholder}>
            {chat.isLoading ? (
              <ChatSkeleton messagesCount={2} />
            ) : chat.isError ? (
              <View style={styles.notice}>
                <Body2>دریافت پیام‌ها انجام نشد.</Body2>
                <TextButton onPress={chat.reload} style={styles.retry}>
                  تلاش دوباره
                </TextButton>
              </View>
            ) : (
              <View style={styles.notice}>
                <Body2>گفتگو را شروع کنید</Body2>
                <Body4 color="$B400">پرسشتان را در کادر پایین بنویسید.</Body4>
              </View>
            )}
          </View>
        ) : (
          <MessageList
            messages={chat.messages}
            fresh={chat.fresh}
            isThinking={chat.isSending}
            isLoadingOlder={chat.isLoadingOlder}
            hasOlderFailed={chat.hasOlderFailed}
            loadOlder={chat.loadOlder}
            onLongPress={({ message, role }) => {
              // The text is taken from the record, so it lacks the direction marks that the bubble
              // adds for display. Whether it can be edited is settled at this press: a customer's
              // message in an open chat can, an answer can't.
              setSelected({ text: message, editable: role === "USER" && !isClosed });
              actions.current?.present();
            }}
          />
        )}
      </View>
      <View style={styles.bottom}>
        <LinearGradient colors={[`${background}00`, background]} style={styles.fade} />
        {isClosed ? (
          <HintAlert hint={closedHint} />
        ) : (
          <InputMessage id="chat-input" isLoading={chat.isSending} onSubmit={({ message }) => chat.send(message)} />
        )}
      </View>
      <MessageActionsSheet ref={actions} message={selected} onEdit={(text) => setEdited({ text })} />
    </FormProvider>
  );
}

/**
 * The fade sits just above the bottom part, over the last 20 scaled units of the messages, and
 * lets touches through. Its transparent end is made by adding `00` to the background colour, which
 * therefore has to be a six-digit hex value.
 */
const useStyles = createStyles((theme) => ({
  messages: { flex: 1 },
  placeholder: { flex: 1, paddingHorizontal: PAGE_PX },
  notice: { flex: 1, alignItems: "center", justifyContent: "center", gap: vs(8) },
  retry: { alignSelf: "center" },
  bottom: { paddingHorizontal: PAGE_PX, paddingBottom: vs(16), backgroundColor: theme.background },
  fade: { position: "absolute", top: -vs(20), start: 0, end: 0, height: vs(20), pointerEvents: "none" },
}));
