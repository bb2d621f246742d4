/*
 * Follows an ordered card on its way to the customer and lets them confirm its arrival. The page
 * runs the tracking query and shows either the bank's refusal as an empty state or, once a record
 * is there, the card's picture, a step bar and whatever address, postal code or note the record
 * holds. The step drives both the bar and the confirm button, which appears only while the card is
 * in the post and leads to the card's page when the confirmation succeeds.
 */
import { router, Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { getErrorDetail, isRefusal } from "@/core/api/client";
import { useSendOnce } from "@/core/send-once";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { Alert } from "@/design/frames/Alert";
import { CopyableRow } from "@/design/frames/CopyableRow";
import { EmptyState } from "@/design/frames/EmptyState";
import { FlipImage } from "@/design/frames/FlipImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Row } from "@/design/frames/Row";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { XStepper } from "@/design/frames/Stepper";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body2, Body4, Heading2 } from "@/design/text";
import { Pin } from "@/icons/Pin";
import { PostalCode } from "@/icons/PostalCode";
import { askForCard, type CardDeliveryTracking, type ClientDeliveryStepEnum, confirmCardDeliveryTracking } from "./api";
import { CARD_PAGE } from "./leave-to-card";
import { useCardDeliveryTrackingQuery } from "./queries";

const steps = ["ثبت موفق", "آماده‌سازی", "ارسال کارت", "دریافت کارت"];
/**
 * Has to keep the order of the labels above, since positionOf turns an index here into a place on
 * the bar. The satisfies clause checks the spelling of the entries but not their order or
 * completeness; the wider string type lets indexOf take a step that the app doesn't know.
 */
const deliverySteps: readonly string[] = [
  "REGISTERED",
  "PREPARING",
  "SENT",
  "DELIVERED",
] satisfies ClientDeliveryStepEnum[];
const DEFAULT_PICTURE = `${ASSET_PREFIX}/icons/cards/3-1.jpg`;

/** The bar shows what comes next: a registered order is being prepared. For a step that the app doesn't know, nothing. */
function positionOf(step: string): number {
  const at = deliverySteps.indexOf(step);
  // REGISTERED at index 0 gives 2, the second label counted from one; SENT at 2 gives 4, the last
  // label; DELIVERED at 3 gives 5, past the last one. An unknown step has index -1 and gives 0.
  return at < 0 ? 0 : at + 2;
}

/** Where the ordered card is on its way to the customer. */
export function TrackingPage() {
  const query = useCardDeliveryTrackingQuery();
  // Where no card is on its way, the bank says so: nothing has failed that another try would mend.
  const refusal = !query.data && isRefusal(query.error) ? getErrorDetail(query.error) : undefined;
  // A refusal counts only while there is no data, so a record that is already loaded stays on
  // screen. Other failures, and a refusal without a text, are left to OnceLoaded.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "پیگیری ارسال کارت" }} />
      {refusal ? (
        <EmptyState picture="interactive-card">{refusal}</EmptyState>
      ) : (
        <OnceLoaded query={query}>{(record) => <Tracking {...record} />}</OnceLoaded>
      )}
    </>
  );
}

function Tracking({
  deliveryStep,
  cardTemplate,
  deliveryAddress,
  postalTrackingCode,
  statusDescription,
}: CardDeliveryTracking) {
  // The || also replaces an empty address of a picture, which ?? would let through. A card without
  // a back picture shows its front on both sides.
  const front = cardTemplate?.frontImage || DEFAULT_PICTURE;
  return (
    <>
      <ScrollableYStack style={styles.page}>
        <FlipImage
          frontUri={front}
          backUri={cardTemplate?.backImage || front}
          borderRadius={vs(6)}
          style={styles.picture}
        />
        <Heading2 style={styles.title}>{cardTemplate?.title}</Heading2>
        {deliveryStep ? <XStepper steps={steps} active={positionOf(deliveryStep)} hasVerify /> : null}
        {deliveryAddress ? (
          <Row iconLead={<Pin />}>
            <View style={styles.address}>
              <Body1>آدرس تحویل کارت</Body1>
              <Body2>{deliveryAddress.address}</Body2>
              <Body4 color="$textColorLight">کد پستی: {deliveryAddress.postalCode}</Body4>
            </View>
          </Row>
        ) : null}
        {postalTrackingCode ? (
          <View>
            <Row iconLead={<PostalCode />}>
              <Body1>کد رهگیری پست</Body1>
            </Row>
            <CopyableRow label="کد رهگیری پست" value={postalTrackingCode} direction="ltr" />
          </View>
        ) : null}
        {statusDescription ? <Alert variant="info" value={statusDescription} /> : null}
      </ScrollableYStack>
      {deliveryStep === "SENT" ? <ArrivalButton /> : null}
    </>
  );
}

function ArrivalButton() {
  const { sendOnce, isSending } = useSendOnce(confirmCardDeliveryTracking, {
    done: () => router.replace(CARD_PAGE.href),
    doneText: "دریافت کارت شما ثبت شد.",
    movesNoMoney: true,
    // Confirming moves the card on from TRACK_DELIVERY, so any other next page counts as done, for
    // example ACTIVATE_CARD; so does an answer without a card.
    isDone: async () => (await askForCard())?.nextClientPage !== "TRACK_DELIVERY",
    shownAt: CARD_PAGE,
  });
  return (
    <ScreenFooter>
      <PrimaryButton isLoading={isSending} onPress={() => void sendOnce(undefined)}>
        کارتم را دریافت کردم
      </PrimaryButton>
    </ScreenFooter>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(16), paddingHorizontal: PAGE_PX },
  picture: { width: vs(81), height: vs(128), alignSelf: "center" },
  title: { textAlign: "center" },
  address: { gap: vs(4) },
});
