/*
 * Shows the assistant's start page and turns a question into a chat. A typed question and a
 * pressed starter both go through `openChat`, which creates the chat first and then opens its
 * screen with the question as start state. They differ in `focusInput` and in who handles a
 * failure. The form is shared through `FormProvider`, so the page can read and refill the field
 * that `InputMessage` shows.
 */
import { useContext, useEffect, useRef } from "react";
import { FormProvider } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useNavigation } from "@/core/navigation-store";
import { usePress } from "@/core/press";
import { useConfig } from "@/core/remote-config";
import { ASSET_PREFIX } from "@/core/settings";
import { toastService } from "@/core/toast";
import { useAppForm } from "@/design/controls/form";
import { HorizontalScrollView } from "@/design/frames/HorizontalScrollView";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2, Heading1 } from "@/design/text";
import { AssistantContext } from "@/shell/tabs/AssistantContext";
import { InputMessage } from "./ChatInput";
import { useInitChatsMutation } from "./queries";
import { type ChatStartState, joinTexts } from "./start-state";
import { StarterChip } from "./StarterChip";

/** The assistant's start page: the first question opens a chat. */
export function AiIndex() {
  const { newChatVersion } = useContext(AssistantContext);
  // Without a configuration or starters in it the list is empty, and the row of chips is left out.
  const starters = useConfig()?.ai?.starters ?? [];
  const initChat = useInitChatsMutation();
  const navigate = useNavigation();
  const { nextStep } = usePress();
  const form = useAppForm({ defaultValues: { message: "" } });
  const { reset } = form;
  // A change of `newChatVersion` empties the field. It also runs at mount, where the field is
  // empty anyway.
  useEffect(() => reset({ message: "" }), [reset, newChatVersion]);

  // The ref locks at once, whereas `isPending` disables the chips only after a render; a second
  // press in between would create another chat.
  const isOpening = useRef(false);
  const openChat = async (start: Omit<ChatStartState, "draft">) => {
    if (isOpening.current) return;
    isOpening.current = true;
    try {
      const { chatId } = (await initChat.mutateAsync()).data.data;
      // An answer without an id counts as a failure, as there would be no chat to open.
      if (!chatId) throw new Error("Missing chat ID");
      // Read after the request, so that what was typed while the chat was being created goes along
      // as the draft.
      const draft = form.getValues("message");
      // The callback returns true to show that it ran; if `nextStep` skips it, `hasOpened` is
      // falsy. The question is then put back in front of the draft, but only a typed one: the text
      // of a starter was never in the field.
      const hasOpened = nextStep(() => {
        navigate({ pathname: "/ai/[chatId]/text", params: { chatId } }, { ...start, draft });
        return true;
      });
      // Who has left meanwhile finds the question where it was typed.
      if (!hasOpened && start.focusInput) form.setValue("message", joinTexts(start.message, draft));
    } finally {
      // Opens the lock after success too, so that another chat can be started on return.
      isOpening.current = false;
    }
  };
  // Starters report a failure here. A typed question passes its promise to `InputMessage` instead,
  // so a rejection arrives there.
  const ask = (message: string) =>
    openChat({ message, focusInput: false }).catch(() => toastService.error("شروع گفتگو انجام نشد. دوباره تلاش کنید."));

  return (
    <FormProvider {...form}>
      <ScrollableYStack disableBorderBottom style={styles.page}>
        <View style={styles.above} />
        <View style={styles.content}>
          <MemoizeImage source={illustration} contentFit="contain" aria-hidden style={styles.illustration} />
          <Heading1 style={styles.heading}>چطور می‌توانم کمکتان کنم؟</Heading1>
          <Body2 color="$B400" style={styles.text}>
            پرسشتان را بنویسید یا موضوعی انتخاب کنید.
          </Body2>
          {starters.length > 0 ? (
            <HorizontalScrollView contentContainerStyle={styles.starters}>
              {starters.map(({ title, message }) => (
                <StarterChip key={title} text={title} disabled={initChat.isPending} onPress={() => void ask(message)} />
              ))}
            </HorizontalScrollView>
          ) : null}
          <View style={styles.input}>
            <InputMessage
              isLoading={initChat.isPending}
              onSubmit={({ message }) => openChat({ message, focusInput: true })}
            />
          </View>
        </View>
        <View style={styles.below} />
      </ScrollableYStack>
    </FormProvider>
  );
}

const illustration = { uri: `${ASSET_PREFIX}/icons/pages/assistant-conversation.svg` };

/**
 * `above` and `below` share the spare height one to two, so 300 points leave 100 over the content
 * and 200 under it, and the content sits a little above the middle. `flexGrow` on the starters
 * centres them when they are few and still lets them scroll when they are wider than the screen.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingVertical: vs(24) },
  above: { flexGrow: 1 },
  below: { flexGrow: 2 },
  content: { gap: vs(24) },
  illustration: { width: vs(128), height: vs(128), alignSelf: "center" },
  heading: { fontSize: vs(20), lineHeight: vs(32), textAlign: "center" },
  text: { textAlign: "center" },
  starters: { flexGrow: 1, justifyContent: "center", gap: vs(8), paddingHorizontal: PAGE_PX },
  input: { paddingHorizontal: PAGE_PX },
});
