/*
 * Shows what one transfer will cost and lets the customer go on to confirm it. The tracking id
 * from the address selects the transfer, and the query brings its recipients, fees and totals. The
 * footer with the payable amount and the button waits for that data. A press requests a one-time
 * code and then opens the confirm page with the same tracking id.
 */
import { Redirect, Stack } from "expo-router";
import { Fragment } from "react";
import { View } from "react-native";
import { useParams } from "@/core/navigation";
import { usePress } from "@/core/press";
import { PrimaryButton } from "@/design/controls/Button";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { DetailItemSkeleton } from "@/design/frames/DetailItem";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Row } from "@/design/frames/Row";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4, Heading2 } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { GroupTransferCardIllustration } from "@/icons/GroupTransferCardIllustration";
import { AmountRow } from "./AmountRow";
import { useGetTiksaTransferSummaryQuery, useOtpTiksaTransferMutation } from "./queries";

/** What the bank is going to do, at its price; without having read that nobody can agree to it. */
export function Summary() {
  const styles = useStyles();
  const { trackingId = "" } = useParams();
  const query = useGetTiksaTransferSummaryQuery({ trackingId });
  const code = useOtpTiksaTransferMutation();
  const { onePress, nextStep } = usePress();
  // This return has to stay below the hooks, because React needs the same hooks to run in each
  // render. The query hook is therefore also called with an empty id.
  if (!trackingId) return <Redirect href="/group-transfer/card/receipts" />;

  // The footer lies outside `OnceLoaded`, so it needs its own check that the data is there.
  const summary = query.data;
  // `mutateAsync` rejects when the request for a code fails, which keeps the customer from
  // reaching the confirm page without one.
  const requestCode = async () => {
    await code.mutateAsync({ payload: { trackingId } });
    nextStep({ pathname: "/group-transfer/card/confirm", params: { trackingId } });
  };
  // Each recipient takes two rows, the amount and the fee, so three recipients give six rows above
  // the total. The total and the payable amount are shown as they came and are not added up here.
  // The radio button has no handler: it marks the one source account and offers no choice.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "انتقال" }} />
      <ScrollableYStack style={styles.page}>
        <Heading2 isHeading>انتخاب مبدا انتقال</Heading2>
        <Row iconLead={<Bank color="$primary" />} button={<Radiobutton checked />}>
          <Body1>حساب تیکسابانک</Body1>
          <Body4 color="$textColorLight">انتقال با حساب تیکسابانک شما</Body4>
        </Row>
        <View style={styles.separator} />
        <Row iconLead={<GroupTransferCardIllustration width={vs(48)} height={vs(48)} />}>
          <Heading2 isHeading>کارت به چند</Heading2>
        </Row>
        <OnceLoaded query={query} loader={<SummarySkeleton />}>
          {({ recipients = [], totalAmount }) => (
            <>
              {recipients.map(({ recipientName, amount, fee }, at) => (
                <Fragment key={at}>
                  <AmountRow title={`${recipientName}:`} amount={amount} />
                  <AmountRow title="کارمزد:" amount={fee} />
                </Fragment>
              ))}
              <View style={styles.separator} />
              <AmountRow title="مبلغ کل:" amount={totalAmount} />
            </>
          )}
        </OnceLoaded>
      </ScrollableYStack>
      {summary ? (
        <ScreenFooter style={styles.footer}>
          <AmountRow title="مبلغ قابل انتقال:" amount={summary.payableAmount} />
          <PrimaryButton isLoading={code.isPending} onPress={() => void onePress(requestCode)}>
            انتقال
          </PrimaryButton>
        </ScreenFooter>
      ) : null}
    </>
  );
}

/** Stands where the first rows will. */
const SummarySkeleton = () => (
  <View style={{ flex: 1, gap: vs(16) }}>
    <DetailItemSkeleton />
    <DetailItemSkeleton />
  </View>
);

const useStyles = createStyles((theme) => ({
  page: { flexGrow: 1, paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(16) },
  separator: { height: 1, backgroundColor: theme.B800 },
  footer: { gap: vs(16) },
}));
