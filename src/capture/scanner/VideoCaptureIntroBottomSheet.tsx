import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { Policies } from "@/design/frames/Policies";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";

const RULES = [
  "دوربین را مقابل صورت خود بگیرید.",
  "دکمه ضبط ویدیو را بزنید.",
  "جمله‌ی نمایش داده شده را با صدای بلند بخوانید.",
  "در صورت تایید ویدیوی ضبط شده، دکمه ثبت و ادامه را بزنید.",
  "در صورت نامناسب بودن کیفیت ویدیو، دکمه فیلم برداری مجدد را بزنید.",
  "رعایت شئونات اسلامی الزامی است.",
  "توجه داشته باشید که ویدیوی دریافتی از شما شامل تمامی صفحه گوشی است، نه صرفا تصویر داخل کادر.",
].map((description) => ({ description }));

interface VideoCaptureIntroBottomSheetProps {
  ref: Ref<CommonBottomSheetRef>;
  onSubmit: () => void;
}

/** How to record a video that the bank accepts. */
export function VideoCaptureIntroBottomSheet({ ref, onSubmit }: VideoCaptureIntroBottomSheetProps) {
  return (
    <CommonBottomSheet
      ref={ref}
      title="راهنمای ضبط ویدیو"
      enabledContentSize
      px={0}
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <PrimaryButton onPress={onSubmit} style={styles.button}>
            شروع
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/interactive-card.svg`} style={styles.picture} />
      <View style={styles.rules}>
        <Body2>در محیطی با نور کافی و بدون صدای اضافی مراحل ذیل را انجام دهید:</Body2>
        <Policies rules={RULES} />
      </View>
    </CommonBottomSheet>
  );
}

const styles = StyleSheet.create({
  picture: { width: vs(128), height: vs(128), alignSelf: "center", marginBottom: vs(16) },
  rules: { paddingHorizontal: PAGE_PX, gap: vs(8) },
  button: { width: "100%" },
});
