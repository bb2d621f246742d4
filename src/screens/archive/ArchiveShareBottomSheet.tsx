/*
 * Offers a picture or a text as the form to share, and leaves the sharing itself to the two
 * handlers it is given.
 */
import type { Ref } from "react";
import { MenuItem } from "@/design/frames/BottomSheetMenu";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { Image } from "@/icons/Image";
import { Text } from "@/icons/Text";

interface ArchiveShareBottomSheetProps {
  /**
   * Gives the parent its hold on the sheet; no open state is kept here.
   */
  ref: Ref<CommonBottomSheetRef>;
  onShareImage: () => void;
  onShareText: () => void;
  /**
   * Marks the picture's entry alone as loading, since the text needs no capture.
   */
  isSharing: boolean;
}

/** Asks in which form a receipt shall be shared. */
export function ArchiveShareBottomSheet({ ref, onShareImage, onShareText, isSharing }: ArchiveShareBottomSheetProps) {
  return (
    <CommonBottomSheet ref={ref} title="اشتراک‌گذاری" px={0}>
      <MenuItem title="اشتراک تصویر" icon={Image} action={onShareImage} isLoading={isSharing} borderBottom />
      <MenuItem title="اشتراک متن" icon={Text} action={onShareText} />
    </CommonBottomSheet>
  );
}
