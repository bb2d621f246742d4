import { router, Stack } from "expo-router";
import { confirmPresets, useConfirm } from "@/core/confirm";
import { useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
import { useGetConfigsQuery } from "@/core/remote-config";
import { sendAlong } from "@/core/sent-along";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Policies, PolicyIcon } from "@/design/frames/Policies";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX } from "@/design/scale";
import { useCloseCardMutation } from "./queries";

/** Closes the card for good. */
export function PermanentDeactivateCardPage() {
  const configs = useGetConfigsQuery();
  const confirm = useConfirm();
  const onePress = useOnePress();
  const nextStep = useNextStep();
  const { mutateAsync: closeCard, isPending } = useCloseCardMutation();

  const close = async () => {
    const { confirmed } = await confirm({
      ...confirmPresets.delete,
      title: "حذف کارت",
      description: "با کلیک روی گزینه تایید، کارت شما به صورت دائمی حذف خواهد شد.",
    });
    if (!confirmed) return;
    await closeCard();
    nextStep(() => router.replace({ pathname: "/cards/success", params: { type: sendAlong("permanent") } }));
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "حذف کارت" }} />
      <OnceLoaded query={configs}>
        {({ permanentCardDeactivation }) => (
          <>
            <ScrollableYStack style={{ paddingHorizontal: PAGE_PX }}>
              <Policies rules={permanentCardDeactivation?.rules} icon={<PolicyIcon />} />
            </ScrollableYStack>
            <ScreenFooter>
              <PrimaryButton isLoading={isPending} onPress={() => void onePress(close)}>
                تایید و ادامه
              </PrimaryButton>
            </ScreenFooter>
          </>
        )}
      </OnceLoaded>
    </>
  );
}
