/*
 * Closes the card after the customer has read the rules, pressed the footer button and agreed in a
 * confirmation dialog. The rules come from the remote config, and the request goes through
 * useSendOnce, which gets the route to the success page, the text for a closed card and a check
 * that asks the server how the card stands.
 */
import { router, Stack } from "expo-router";
import { confirmPresets, useConfirm } from "@/core/confirm";
import { usePress } from "@/core/press";
import { useGetConfigsQuery } from "@/core/remote-config";
import { useSendOnce } from "@/core/send-once";
import { sendAlong } from "@/core/sent-along";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Policies } from "@/design/frames/Policies";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX } from "@/design/scale";
import { askForCard, closeCard } from "./api";
import { CARD_PAGE } from "./leave-to-card";

/** Closes the card for good. */
export function PermanentDeactivateCardPage() {
  const configs = useGetConfigsQuery();
  const confirm = useConfirm();
  const { onePress } = usePress();
  const { sendOnce, isSending } = useSendOnce(closeCard, {
    done: () => router.replace({ pathname: "/cards/success", params: { type: sendAlong("permanent") } }),
    doneText: "کارت شما به صورت دائمی غیرفعال شد.",
    movesNoMoney: true,
    // The test is negated: askForCard gives the card as it stands, so finding none means that the
    // closing went through.
    isDone: async () => !(await askForCard()),
    shownAt: CARD_PAGE,
  });

  // The promise covers the dialog and the request, so onePress gets one that settles only after
  // both. Declining ends it without sending anything.
  const close = async () => {
    const { confirmed } = await confirm({
      ...confirmPresets.delete,
      title: "حذف کارت",
      description: "با کلیک روی گزینه تایید، کارت شما به صورت دائمی حذف خواهد شد.",
    });
    if (confirmed) await sendOnce(undefined);
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "حذف کارت" }} />
      <OnceLoaded query={configs}>
        {({ permanentCardDeactivation }) => (
          <>
            <ScrollableYStack style={{ paddingHorizontal: PAGE_PX }}>
              <Policies rules={permanentCardDeactivation?.rules} />
            </ScrollableYStack>
            <ScreenFooter>
              <PrimaryButton isLoading={isSending} onPress={() => void onePress(close)}>
                تایید و ادامه
              </PrimaryButton>
            </ScreenFooter>
          </>
        )}
      </OnceLoaded>
    </>
  );
}
