import type { Ref } from "react";
import { StyleSheet } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";

interface ComingSoonBottomSheetProps {
  ref: Ref<CommonBottomSheetRef>;
  onClose: () => void;
}

export default function ComingSoonBottomSheet({ ref, onClose }: ComingSoonBottomSheetProps) {
  return (
    <CommonBottomSheet
      ref={ref}
      title="به زودی"
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <PrimaryButton onPress={onClose} style={styles.button}>
            متوجه شدم
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/interactive-card.svg`} style={styles.picture} />
      <Body2 style={styles.text}>سرویس مورد نظر به زودی در اختیار شما قرار خواهد گرفت.</Body2>
    </CommonBottomSheet>
  );
}

const styles = StyleSheet.create({
  picture: { width: vs(128), height: vs(128), alignSelf: "center" },
  text: { marginVertical: vs(16), textAlign: "center" },
  button: { width: "100%" },
});
