/*
 * Puts together the recipients of one transfer before the customer confirms it. The recipients and
 * the progress flags come from `useBatch`, and the page sends changes back through its `add`,
 * `remove` and `settle`. `AddSheet` hands a new recipient to `add`, a list item asks for its own
 * removal, and confirming calls `settle`, whose tracking id opens the summary.
 */
import { router, Stack } from "expo-router";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { usePress } from "@/core/press";
import { useConfig } from "@/core/remote-config";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { HintAlert } from "@/design/frames/Alert";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Plus } from "@/icons/Plus";
import { ArchiveHeaderButton } from "@/screens/archive/ArchiveHeaderButton";
import { ServiceIntroHeaderButton } from "@/shell/intros/ServiceIntroHeaderButton";
import { AddSheet } from "./AddSheet";
import { AmountRow } from "./AmountRow";
import { EmptyState } from "@/design/frames/EmptyState";
import { InfoButton } from "./InfoButton";
import { RecipientItem } from "./RecipientItem";
import { useBatch } from "./useBatch";

/** Gathers the cards and IBANs that receive money under one code. */
export function CardGroupTransfer() {
  const { recipients, isStarting, isChanging, removingId, add, remove, settle } = useBatch();
  const hint = useConfig()?.tiksaTransfer?.hint;
  const sheet = useRef<CommonBottomSheetRef>(null);
  const { onePress, nextStep } = usePress();
  const isEmpty = recipients.length === 0;
  // `settle` has to resolve first, since the summary page finds its transfer by this tracking id.
  // If it rejects, the customer stays here with the list.
  const goOn = async () => {
    const trackingId = await settle();
    nextStep({ pathname: "/group-transfer/card/summary", params: { trackingId } });
  };

  // An empty batch shows the hint in place of the total and has no confirm button, so `goOn` can't
  // start without a recipient. `Number` keeps the total a sum: amounts of "20000" and "30000" give
  // 50000, where adding the texts would join them. Fees are not part of this total. `AddSheet`
  // stands outside `LockedWhile` and locks its own fields through `isBusy`.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "کارت به چند", headerLeft: HeaderButtons }} />
      <LockedWhile busy={isChanging} style={styles.page}>
        <ScrollableYStack style={styles.list}>
          {isEmpty ? (
            <EmptyState picture="card-group-transfer">
              کاربر گرامی، با زدن دکمه افزودن می‌توانید مقاصد انتقال خود را تا حداکثر ۴ مقصد ثبت کنید.
            </EmptyState>
          ) : (
            recipients.map((recipient) => (
              <RecipientItem
                key={recipient.id}
                recipient={recipient}
                isRemoving={recipient.id === removingId}
                onRemove={() => void onePress(() => remove(recipient.id))}
              />
            ))
          )}
        </ScrollableYStack>
        <ScreenFooter style={styles.footer}>
          {isEmpty ? (
            <HintAlert hint={hint} />
          ) : (
            <AmountRow
              title="مبلغ قابل انتقال:"
              amount={recipients.reduce((sum, { amount }) => sum + Number(amount), 0)}
            />
          )}
          <View style={styles.buttons}>
            <SecondaryButton
              icon={<Plus color="$primary" />}
              isLoading={isStarting}
              onPress={() => sheet.current?.present()}
              style={styles.add}
            >
              افزودن
            </SecondaryButton>
            {isEmpty ? null : (
              <PrimaryButton isLoading={isChanging} onPress={() => void onePress(goOn)} style={styles.goOn}>
                تایید انتقال
              </PrimaryButton>
            )}
          </View>
        </ScreenFooter>
      </LockedWhile>
      <AddSheet ref={sheet} isBusy={isChanging} onAdd={add} />
    </>
  );
}

/**
 * Takes nothing from the page's state, so the same function can be given to the header on each
 * render.
 */
function HeaderButtons() {
  return (
    <>
      <ServiceIntroHeaderButton introKey="kart_be_chand" />
      <InfoButton />
      <ArchiveHeaderButton onPress={() => router.navigate("/group-transfer/card/receipts")} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1, paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(16) },
  footer: { gap: vs(16) },
  buttons: { flexDirection: "row", gap: vs(8) },
  add: { flex: 2 },
  goOn: { flex: 3 },
});
