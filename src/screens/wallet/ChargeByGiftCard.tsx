/*
 * Looks up a gift card by its code, shows what it holds, and then pays it into the wallet named in
 * the route. The lookup's answer is the state that ties the steps together: typing in the code
 * field resets it, which hides the card's details and disables the continue button until the new
 * code is looked up too. The deposit goes through `useSendOnce` and ends at the receipt, and the
 * fields are locked while it is being sent.
 */
import { Stack } from "expo-router";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import { formattedFullDate } from "@/core/format/dates";
import { useKnownFirst } from "@/core/known-first";
import { openReceipt, useParams } from "@/core/navigation";
import { useSendOnce } from "@/core/send-once";
import { t } from "@/core/translations";
import { PrimaryContainer, PrimaryGradientButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { FormInput } from "@/design/controls/FormInput";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { DetailItem } from "@/design/frames/DetailItem";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { inquireGiftCardCode, isRedeemed, normalizeGiftCardCode } from "@/screens/gift-cards/api";
import { useInquireGiftCardCode } from "@/screens/gift-cards/queries";
import { depositWalletFromGiftCard } from "./api";
import { ChargedWallet } from "./ChargedWallet";
import { useGetWalletByIdQuery } from "./queries";

/**
 * A status that is missing here, or absent from the card, is shown as an empty text.
 */
const statuses = new Map([
  ["ACTIVE", "فعال"],
  ["IN_ACTIVE", "غیرفعال"],
]);

/** Puts the worth of a gift card into the wallet, once the customer has seen what it is. */
export function ChargeByGiftCard() {
  const { id = "" } = useParams();
  const wallet = useGetWalletByIdQuery(id);
  // The deposit is started inside `onceKnown`, which is given the wallet's query, so the wallet
  // has to be known before anything is sent.
  const { isAsking, onceKnown } = useKnownFirst(wallet);
  const form = useAppForm({ defaultValues: { code: "" } });
  // `control` is passed by hand because this component renders the `FormProvider` itself and so
  // stands outside its context.
  const code = useWatch({ control: form.control, name: "code" });
  const inquiry = useInquireGiftCardCode();
  // The first `data` is the mutation's result, the others belong to the response; before a lookup,
  // or after a reset, the whole is undefined.
  const card = inquiry.data?.data.data;
  const { sendOnce, isSending } = useSendOnce(depositWalletFromGiftCard, {
    done: openReceipt,
    // Looks the sent code up anew and has `isRedeemed` set that answer beside the card as it was
    // before the deposit.
    isDone: ({ payload }) => isRedeemed(card, inquireGiftCardCode(payload)),
  });

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "افزایش موجودی کیف با کارت هدیه" }} />
      <ScrollableYStack>
        <LockedWhile busy={isSending} style={styles.page}>
          <ChargedWallet query={wallet} />
          <FormInput
            name="code"
            label="کد کارت هدیه تیکسابانک"
            placeholder="کد کارت هدیه خود را وارد کنید."
            autoCapitalize="none"
            autoCorrect={false}
            normalizeText={normalizeGiftCardCode}
            // What is paid in is always the card that was looked up.
            onChangeText={inquiry.reset}
            endIcon={
              <InquireCodeButton isLoading={inquiry.isPending} onPress={(typed) => inquiry.mutate({ code: typed })} />
            }
          />
          {card ? (
            <PrimaryContainer style={styles.rows}>
              <DetailItem title="مبلغ کارت هدیه" value={`${card.amount || 0}`} unit="ریال" />
              {card.expiresAt ? <DetailItem title="تاریخ انقضا" value={formattedFullDate(card.expiresAt)} /> : null}
              <DetailItem title="وضعیت" value={statuses.get(card.status ?? "") ?? ""} />
            </PrimaryContainer>
          ) : null}
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryGradientButton
          fullWidth
          disabled={!code || !card}
          isLoading={isSending || isAsking}
          onPress={() => void onceKnown(() => sendOnce({ id, payload: { code } }))}
        >
          {t("common:buttons.continue")}
        </PrimaryGradientButton>
      </ScreenFooter>
    </FormProvider>
  );
}

interface InquireCodeButtonProps {
  isLoading: boolean;
  onPress: (code: string) => void;
}

/**
 * Takes the code from the form around it, so it has to be rendered inside the `FormProvider`; with
 * an empty field it can't be pressed.
 */
function InquireCodeButton({ isLoading, onPress }: InquireCodeButtonProps) {
  // Without a `control`, `useWatch` falls back on the form in context.
  const code: string = useWatch({ name: "code" });
  return (
    <PrimaryGradientButton height={vs(36)} disabled={!code} isLoading={isLoading} onPress={() => onPress(code)}>
      {t("common:buttons.inquire")}
    </PrimaryGradientButton>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingHorizontal: PAGE_PX, paddingTop: vs(8) },
  rows: { gap: vs(12) },
});
