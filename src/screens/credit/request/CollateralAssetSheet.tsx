/*
 * Lets the customer edit the pledged amounts of one category in a bottom sheet that is opened
 * through a ref. Opening hands the category and the current pledge to the editing hook, each asset
 * gets a card fed from that hook, and the button passes the resulting amounts to onConfirm.
 * Closing in another way just ends the editing, so the caller's pledge stays as it was.
 */
import { useImperativeHandle, useRef, type Ref } from "react";
import { StyleSheet, View } from "react-native";
import { PrimaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { vs } from "@/design/scale";
import type { CreditCollateralCategory } from "@/screens/credit/request-api";
import { CollateralAssetCard } from "./CollateralAssetCard";
import type { PledgeAmounts } from "./pledge";
import { useCollateralEditing } from "./useCollateralEditing";

export interface CollateralAssetSheetRef {
  /**
   * The pledge may hold assets of other categories too; begin picks out those of the given one.
   */
  open: (category: CreditCollateralCategory, pledge: PledgeAmounts) => void;
}

interface CollateralAssetSheetProps {
  ref: Ref<CollateralAssetSheetRef>;
  requestId: string | undefined;
  /**
   * An asset that was unticked is absent from the amounts, not zero. An empty map therefore means
   * that nothing of the category is pledged any more.
   */
  onConfirm: (category: CreditCollateralCategory, amounts: PledgeAmounts) => void;
}

/** Chooses what to pledge of one category. Nothing counts before it is confirmed. */
export function CollateralAssetSheet({ ref, requestId, onConfirm }: CollateralAssetSheetProps) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const { category, opening, amounts, isValid, begin, end, entryOf } = useCollateralEditing({ requestId });
  useImperativeHandle(ref, () => ({
    open: (next, pledge) => {
      // Also raises the opening count, which is part of each card's key. The third opening gives
      // the asset "a1" the key "3 a1", so its card mounts anew and its checkbox starts from the
      // current pledge.
      begin(next, pledge);
      sheet.current?.present();
    },
  }));
  const confirm = () => {
    // Cancels a valuation that is still waiting for its timer. The category and amounts used next
    // belong to this render, so ending first doesn't change them.
    end();
    if (category) onConfirm(category, amounts);
    sheet.current?.dismiss();
  };
  return (
    <CommonBottomSheet
      ref={sheet}
      title={category?.title}
      enabledContentSize
      onClose={end}
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <PrimaryButton disabled={!isValid} onPress={confirm} style={styles.button}>
            تأیید
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      <View style={styles.cards}>
        {category?.assets.map((asset) => (
          <CollateralAssetCard key={`${opening} ${asset.id}`} asset={asset} entry={entryOf(asset)} />
        ))}
      </View>
    </CommonBottomSheet>
  );
}

const styles = StyleSheet.create({ cards: { gap: vs(16) }, button: { width: "100%" } });
