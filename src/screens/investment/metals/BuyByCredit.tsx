/*
 * Buys metal with a gift card from a sheet that opens by pressing a row. The customer types a code
 * and looks it up, which lists what the card holds. Only a card found active enables the purchase,
 * and a change to the code drops the lookup. A finished purchase opens its receipt.
 */
import { useRef } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { View } from "react-native";
import { openReceipt } from "@/core/navigation";
import { useSendOnce } from "@/core/send-once";
import { IconButton, PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body2 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { Gift } from "@/icons/Gift";
import { inquireGiftCard, isRedeemed, normalizeGiftCardCode } from "@/screens/gift-cards/api";
import { useInquireGiftCard } from "@/screens/gift-cards/queries";
import { purchaseByGiftCard } from "@/screens/investment/api";
import type { Metal } from "@/screens/investment/portfolios";

const TITLE = "خرید با کارت هدیه";

/** Opens the sheet that turns a gift card into gold or silver. */
export function BuyByCredit({ metal }: { metal: Metal }) {
  const styles = useStyles();
  const sheet = useRef<CommonBottomSheetRef>(null);
  const form = useAppForm({ defaultValues: { code: "" } });
  // Watched rather than read on press, because both buttons have to be enabled or disabled as the
  // code is typed.
  const code = useWatch({ control: form.control, name: "code" });
  const inquiry = useInquireGiftCard();
  // Undefined before a lookup and again after each reset, which is what disables the purchase.
  const card = inquiry.data?.data.data;
  // Used for the lookup and for the later check, so both ask about the same kind of card. Any
  // metal other than gold counts as silver.
  const cardOf = (typed: string) => ({ code: typed, giftType: metal === "gold" ? "GOLD" : "SILVER" }) as const;
  const { sendOnce, isSending } = useSendOnce(purchaseByGiftCard, {
    done: openReceipt,
    // Tells whether a purchase went through by setting the card as it was looked up against a
    // fresh inquiry. The code comes from the payload that was sent, not from what the field holds
    // by then.
    isDone: ({ payload }) => isRedeemed(card, inquireGiftCard(cardOf(payload.code))),
  });
  // Both have to go: with the form alone reset, the items of the previous card would still be
  // listed under an empty field when the sheet opens again.
  const forget = () => {
    form.reset();
    inquiry.reset();
  };

  // The input knows its form only by the field's name, so the sheet's container provides the
  // form's context around the content. The confirm button gets its values directly instead. While
  // the purchase is being sent the content is locked, which keeps the code and the card as they
  // were when the button was pressed.
  return (
    <>
      <Row
        iconLead={<Gift />}
        button={
          <IconButton>
            <ChevronLeft />
          </IconButton>
        }
        onPress={() => sheet.current?.present()}
        style={styles.entry}
      >
        <Body1>{TITLE}</Body1>
      </Row>

      <CommonBottomSheet
        ref={sheet}
        title={TITLE}
        enabledContentSize
        onClose={forget}
        containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
        footerComponent={(props) => (
          <BottomSheetFooter {...props}>
            <PrimaryButton
              disabled={!code || card?.status !== "ACTIVE"}
              isLoading={isSending}
              onPress={() => void sendOnce({ metal, payload: { code } })}
              style={styles.whole}
            >
              تایید خرید
            </PrimaryButton>
          </BottomSheetFooter>
        )}
      >
        <LockedWhile busy={isSending} style={styles.content}>
          <Body2>پشت کارت هدیه را خراش دهید و کد حک شده را در کادر زیر وارد کنید.</Body2>
          <View style={styles.question}>
            <InputController
              name="code"
              label="کارت هدیه"
              placeholder="کارت هدیه خود را وارد کنید"
              autoCapitalize="none"
              autoCorrect={false}
              normalizeText={normalizeGiftCardCode}
              flex={1}
              // What is bought with is always the card that was looked up.
              onChangeText={inquiry.reset}
            />
            <SecondaryButton
              disabled={!code}
              isLoading={inquiry.isPending}
              onPress={() => inquiry.mutate(cardOf(code))}
              style={styles.inquire}
            >
              استعلام
            </SecondaryButton>
          </View>
          {card?.items?.map(({ persianName, value, unit }, at) => (
            <BackgroundRow key={at} title={persianName} value={value} valueSuffix={unit} />
          ))}
        </LockedWhile>
      </CommonBottomSheet>
    </>
  );
}

/**
 * The lookup button takes a quarter of its row and the input grows into the rest.
 */
const useStyles = createStyles((theme) => ({
  entry: { borderWidth: 1, borderColor: theme.B600 },
  content: { gap: vs(16), paddingBottom: vs(16) },
  question: { flexDirection: "row", alignItems: "flex-end", gap: vs(8) },
  inquire: { width: "25%" },
  whole: { width: "100%" },
}));
