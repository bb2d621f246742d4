/*
 * Shows the terms of cancelling an order in the shared summary sheet, with its own pair of buttons
 * as the footer. The parent holds the ref, the data and the handlers; nothing is kept here.
 */
import type { RefObject } from "react";
import { StyleSheet, View } from "react-native";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import { vs } from "@/design/scale";
import type { PhysicalDeliveryWithdrawSummary } from "./api";

interface PhysicalDeliveryWithdrawSheetProps {
  withdrawSheetRef: RefObject<CommonBottomSheetRef | null>;
  withdrawSummary?: PhysicalDeliveryWithdrawSummary;
  isConfirmPending: boolean;
  onConfirm: () => void;
  /**
   * Called both by the sheet itself and by the button that keeps the order, so it must be fit to
   * run on either way out.
   */
  onClose: () => void;
}

/** What the customer gets back for a cancelled order. */
export function PhysicalDeliveryWithdrawSheet({
  withdrawSheetRef,
  withdrawSummary,
  isConfirmPending,
  onConfirm,
  onClose,
}: PhysicalDeliveryWithdrawSheetProps) {
  // The empty object lets the fields be read before a summary exists; each is then undefined.
  const { title, description, sections, hint } = withdrawSummary ?? {};
  return (
    <SummaryBottomSheet
      ref={withdrawSheetRef}
      onClose={onClose}
      title={title}
      summary={{ description, sections, hint }}
      footer={
        <View style={styles.buttons}>
          <SecondaryButton onPress={onClose} style={styles.stay}>
            ادامهٔ سفارش
          </SecondaryButton>
          <PrimaryButton isLoading={isConfirmPending} onPress={onConfirm} style={styles.withdraw}>
            لغو سفارش
          </PrimaryButton>
        </View>
      }
    />
  );
}

/**
 * The flex values share the width left by the gap as 2 to 3: of 300 points, 120 go to staying and
 * 180 to cancelling.
 */
const styles = StyleSheet.create({
  buttons: { alignSelf: "stretch", flexDirection: "row", gap: vs(16) },
  stay: { flex: 2 },
  withdraw: { flex: 3 },
});
