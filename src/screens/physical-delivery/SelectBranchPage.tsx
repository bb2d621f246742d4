/*
 * Lets the customer choose a branch for an order already begun, then confirm it in a summary
 * sheet. The order arrives as JSON in the route params and supplies the tracking id and the
 * branches. The chosen branch lives in this page's state and is sent to useSelectBranch only when
 * the footer button is pressed. That hook also supplies the summary, the sheet's ref and the
 * payment confirmation.
 */
import { Redirect, Stack } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "@/core/format/records";
import { useParams } from "@/core/navigation";
import { asSent } from "@/core/sent-along";
import { PrimaryButton } from "@/design/controls/Button";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { Row } from "@/design/frames/Row";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body2, Body4 } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { type PhysicalDeliveryBranch, physicalDeliveryOrder } from "./api";
import { PhysicalDeliverySummarySheet } from "./PhysicalDeliverySummarySheet";
import { useSelectBranch } from "./useSelectBranch";

const explanationOf = (cards: string) =>
  `لطفا شعبه نزدیک به خود را جهت دریافت حضوری ${cards} تیکسابانک انتخاب کنید. لازم به ذکر است که ${cards} شما پس از آماده شدن، تنها برای مدت محدودی در شعبه نگهداری خواهند شد، لذا جهت دریافت آن‌ها در اسرع وقت اقدام کنید.`;

/** The second step of a new order: where to fetch it. */
export function SelectBranchPage() {
  const params = useParams();
  // An absent order is parsed as "{}", since JSON.parse can't take undefined.
  // physicalDeliveryOrder then decides whether the parsed value is an order; a falsy result leads
  // to the redirect below.
  const begun = physicalDeliveryOrder(JSON.parse(asSent(params.order) ?? "{}"));
  const [branchId, setBranchId] = useState<Id>();
  // Must stay above the redirect, as hooks can't follow an early return that only some renders
  // take. The empty tracking id only fills the argument for a render that redirects.
  const order = useSelectBranch({ trackingId: begun?.trackingId ?? "" });
  // Covers both requests, so the branch can't be switched in the list while it is being sent or
  // while the payment is being confirmed.
  const isBusy = order.isSelectingBranch || order.isConfirmingPayment;
  if (!begun) return <Redirect href="/investment/physical-delivery" />;

  const { branches = [] } = begun;
  // The choice is compared with undefined and not tested for truth, so a falsy id would still
  // count as chosen. The button's press handler repeats the check that disables it, which also
  // narrows the type for handleSelectBranch.
  return (
    <>
      <Stack.Screen options={{ headerTitle: "انتخاب شعبه تحویل" }} />
      <ScrollableYStack style={styles.page}>
        <Body2>{explanationOf(params.commodity === "SILVER" ? "کارت‌های نقره" : "کارت‌های طلای")}</Body2>
        <LockedWhile busy={isBusy}>
          <View role="radiogroup" aria-label="شعبه تحویل">
            {branches.map((branch, at) => (
              <BranchRow
                key={branch.id}
                {...branch}
                isChosen={branch.id === branchId}
                isLast={at === branches.length - 1}
                onPress={() => setBranchId(branch.id)}
              />
            ))}
          </View>
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton
          disabled={branchId === undefined}
          isLoading={isBusy}
          onPress={() => branchId !== undefined && order.handleSelectBranch(branchId)}
        >
          تایید و ادامه
        </PrimaryButton>
      </ScreenFooter>
      <PhysicalDeliverySummarySheet
        summarySheetRef={order.summarySheetRef}
        orderSummary={order.orderSummary}
        isConfirmPending={order.isConfirmingPayment}
        onConfirm={order.handleConfirmPayment}
      />
    </>
  );
}

/**
 * Adds to a branch what only the list knows: whether it is chosen, and whether it is last.
 */
interface BranchRowProps extends PhysicalDeliveryBranch {
  isChosen: boolean;
  isLast: boolean;
  onPress: () => void;
}

/**
 * The row itself carries the radio role and the press, so its whole surface selects the branch;
 * Radiobutton is given only the checked state. Of three branches, the first two are underlined and
 * the last isn't.
 */
function BranchRow({ name, address, isChosen, isLast, onPress }: BranchRowProps) {
  const rowStyles = useRowStyles();
  return (
    <Row
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      iconLead={<Bank />}
      button={<Radiobutton checked={isChosen} />}
      containerProps={{ style: [rowStyles.branch, !isLast && rowStyles.underlined] }}
    >
      <Body1>{name}</Body1>
      {address ? <Body4 color="$textColorLight">{address}</Body4> : null}
    </Row>
  );
}

const styles = StyleSheet.create({ page: { gap: vs(16), paddingTop: vs(8), paddingHorizontal: PAGE_PX } });

const useRowStyles = createStyles((theme) => ({
  branch: { paddingVertical: vs(16) },
  underlined: { borderBottomWidth: 1, borderBottomColor: theme.B800 },
}));
