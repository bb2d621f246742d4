import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";

const NOTICE =
  "کاربر گرامی، توجه داشته باشید که در صورت زدن دکمه تایید و ادامه، طرح کارت انتخاب شده شما غیرقابل تغییر شده و کارت فعلی شما غیرفعال می‌گردد.";

interface CardDeactivationNoticeBottomSheetProps {
  ref: Ref<CommonBottomSheetRef>;
  isConfirmLoading: boolean;
  onConfirm: () => void;
}

/** A new card takes the place of the present one; the customer has to know before. */
export function CardDeactivationNoticeBottomSheet({
  ref,
  isConfirmLoading,
  onConfirm,
}: CardDeactivationNoticeBottomSheetProps) {
  return (
    <CommonBottomSheet
      ref={ref}
      title="غیرفعال‌سازی کارت فعلی"
      enabledContentSize
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <PrimaryButton isLoading={isConfirmLoading} onPress={onConfirm} style={styles.button}>
            تایید و ادامه
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      <View style={styles.content}>
        <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/interactive-card.svg`} style={styles.picture} />
        <Body2>{NOTICE}</Body2>
      </View>
    </CommonBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: vs(16) },
  picture: { width: vs(128), height: vs(128) },
  button: { width: "100%" },
});
