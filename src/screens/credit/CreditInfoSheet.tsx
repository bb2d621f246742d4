/*
 * Offers a bottom sheet with free content and one button that closes it. The parent opens and
 * closes it through a ref, and the footer button uses the same close function, so there is no open
 * state to keep in the parent.
 */
import { useImperativeHandle, useRef, type ReactNode, type Ref } from "react";
import { StyleSheet } from "react-native";
import { SecondaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";

/**
 * A narrower handle than that of the sheet inside: the parent gets open and close and nothing
 * else.
 */
export interface CreditInfoSheetRef {
  open: () => void;
  close: () => void;
}

interface CreditInfoSheetProps {
  ref: Ref<CreditInfoSheetRef>;
  title: string;
  children?: ReactNode;
}

/** A sheet that only tells something. */
export function CreditInfoSheet({ ref, title, children }: CreditInfoSheetProps) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const close = () => sheet.current?.dismiss();
  // The parent's ref gets this small object, while the inner ref stays private. Both calls do
  // nothing when the inner sheet is not mounted.
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.present(), close }));
  return (
    <CommonBottomSheet
      ref={sheet}
      title={title}
      enabledContentSize
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <SecondaryButton onPress={close} style={styles.button}>
            متوجه شدم
          </SecondaryButton>
        </BottomSheetFooter>
      )}
    >
      {children}
    </CommonBottomSheet>
  );
}

const styles = StyleSheet.create({ button: { width: "100%" } });
