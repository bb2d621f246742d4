import { Redirect, Stack } from "expo-router";
import { Fragment } from "react";
import { View } from "react-native";
import { ADTRACE_CARD_TYPE, ADTRACE_EVENTS, traceFail, traceIt } from "@/core/analytics";
import { openPayment, replaceAll, useParams } from "@/core/navigation";
import { useSendOnce } from "@/core/send-once";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { HintAlert } from "@/design/frames/Alert";
import { DetailItem } from "@/design/frames/DetailItem";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Row } from "@/design/frames/Row";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { SummaryFooterItems } from "@/design/frames/SummaryBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body2, Body4, Heading2 } from "@/design/text";
import { Pin } from "@/icons/Pin";
import { askForCard, type CardDeliverySummary, initiateCardOrder } from "@/screens/cards/api";
import { CARD_PAGE } from "@/screens/cards/leave-to-card";
import { useCardDeliverySummaryQuery } from "@/screens/cards/queries";
import { Stepper } from "./CardOrderStepper";

const type = ADTRACE_CARD_TYPE.simple;

/** Which card goes where, and for how much; the press on its button orders it. */
export function Summary() {
  const styles = useStyles();
  const { addressId = "" } = useParams();
  const summary = useCardDeliverySummaryQuery({ addressId });
  const { sendOnce, isSending } = useSendOnce(initiateCardOrder, {
    done: (answer) => {
      void traceIt(ADTRACE_EVENTS.tk_card_order_initialized, { type });
      return answer?.paymentId ? openPayment(answer.paymentId) : replaceAll("/issue-card/success");
    },
    failed: (error) => void traceFail(ADTRACE_EVENTS.tk_card_order_initialized_error, error, { type }),
    doneText: "درخواست شما ثبت شد. ادامه آن را در صفحه کارت ببینید.",
    movesNoMoney: true,
    // Only what costs nothing is ordered without a payment.
    isDone: async () => (await askForCard())?.nextClientPage === "TRACK_DELIVERY",
    isNameless: true,
    shownAt: CARD_PAGE,
  });
  if (!addressId) return <Redirect href="/issue-card/shipment" />;

  return (
    <>
      <Stack.Screen options={{ headerTitle: t("issueCard:confirmation.title") }} />
      <Stepper active={4} />
      <OnceLoaded query={summary}>{(record) => <Details {...record} />}</OnceLoaded>
      {summary.isLoading ? null : (
        <ScreenFooter style={styles.footer}>
          <SummaryFooterItems items={summary.data?.items} />
          <PrimaryButton isLoading={isSending} onPress={() => void sendOnce({ payload: { addressId } })}>
            {t("issueCard:confirmation.buttons.confirmAndPay")}
          </PrimaryButton>
        </ScreenFooter>
      )}
    </>
  );
}

function Details({ cardTemplateUrl, cardTitle, address, postalCode, sections = [], hint }: CardDeliverySummary) {
  const styles = useStyles();
  return (
    <ScrollableYStack style={styles.page} disableBorderBottom>
      {cardTemplateUrl ? <MemoizeImage source={{ uri: cardTemplateUrl }} style={styles.picture} /> : null}
      {cardTitle ? <Heading2 style={styles.title}>{cardTitle}</Heading2> : null}
      <Row iconLead={<Pin />}>
        <View style={styles.address}>
          <Body1>{t("issueCard:confirmation.addressTitle")}</Body1>
          {address ? <Body2>{address}</Body2> : null}
          {postalCode ? <Body4 color="$textColorLight">کد پستی: {postalCode}</Body4> : null}
        </View>
      </Row>
      <View style={styles.separator} />
      {sections.map((items, section) => (
        <Fragment key={section}>
          {section > 0 ? <View style={styles.separator} /> : null}
          {items.map((item, at) => (
            <DetailItem key={at} title={item.persianName} value={item.value} unit={item.unit} />
          ))}
        </Fragment>
      ))}
      <HintAlert hint={hint} />
    </ScrollableYStack>
  );
}

const useStyles = createStyles((theme) => ({
  page: { gap: vs(16), paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  picture: { width: vs(81), height: vs(128), borderRadius: vs(6), alignSelf: "center" },
  title: { textAlign: "center" },
  address: { gap: vs(4) },
  separator: { height: 1, backgroundColor: theme.B800 },
  footer: { gap: vs(16), borderTopWidth: 1, borderTopColor: theme.B800 },
}));
