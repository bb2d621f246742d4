import { launchCameraAsync, launchImageLibraryAsync } from "expo-image-picker";
import { useState, type Ref } from "react";
import { View } from "react-native";
import { DEFAULT_API_ERROR } from "@/core/api/client";
import { IS_DESKTOP, IS_WEB } from "@/core/platform";
import { usePress } from "@/core/press";
import { toastService } from "@/core/toast";
import { MenuItem } from "@/design/frames/BottomSheetMenu";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body } from "@/design/text";
import { Camera } from "@/icons/Camera";
import { Picture } from "@/icons/Picture";
import { reportCaptureFailure } from "./capture-failure";
import { pickCompressedImageFromGallery } from "./gallery-pick";
import type { CompressionOptions, PickedFile } from "./image-compression";
import { usePhotoScannerCapturePermissions } from "./permissions";

interface SelectImageBottomSheetProps {
  ref: Ref<CommonBottomSheetRef>;
  title: string;
  onChange: (picture: PickedFile) => void;
  /** Runs after a pick, and whenever the sheet closes. */
  onClose: () => void;
  compressionOptions?: Partial<CompressionOptions>;
}

/** Lets the customer take or choose a picture, and makes it small enough to be sent. */
export function SelectImageBottomSheet({
  ref,
  title,
  onChange,
  onClose,
  compressionOptions,
}: SelectImageBottomSheetProps) {
  const styles = useStyles();
  const [isProcessing, setIsProcessing] = useState(false);
  const { onePress, nextStep } = usePress();

  const pick = async (launch: typeof launchCameraAsync) => {
    try {
      const options = { ...defaultOptions, ...compressionOptions };
      const picture = await pickCompressedImageFromGallery(options, { launch, onPicked: () => setIsProcessing(true) });
      if (!picture) return;
      nextStep(() => {
        onChange(picture);
        onClose();
      });
    } catch (error) {
      reportCaptureFailure(error);
      toastService.error(DEFAULT_API_ERROR);
    } finally {
      setIsProcessing(false);
    }
  };
  const takePhoto = () => pick(launchCameraAsync);
  const { ensureCapturePermissions } = usePhotoScannerCapturePermissions({
    permissionAlertLabelFa: "دوربین",
    onGrantedAfterSettings: () => void onePress(takePhoto),
  });
  const pressCamera = async () => {
    // A browser opens the device's own camera app, which asks for itself.
    if (IS_WEB || (await ensureCapturePermissions())) await takePhoto();
  };

  return (
    <CommonBottomSheet ref={ref} title={title} px={0} onClose={onClose}>
      {isProcessing ? (
        <View style={styles.processing}>
          <AnimatedLoader mode="dark" />
          <Body>در حال پردازش فایل...</Body>
        </View>
      ) : (
        <>
          {IS_DESKTOP ? null : (
            <MenuItem
              title="دوربین"
              icon={Camera}
              action={() => void onePress(pressCamera)}
              disableChevron
              borderBottom
            />
          )}
          <MenuItem
            title="گالری"
            icon={Picture}
            action={() => void onePress(() => pick(launchImageLibraryAsync))}
            disableChevron
          />
        </>
      )}
    </CommonBottomSheet>
  );
}

const defaultOptions: CompressionOptions = { maxWidth: 2048, maxHeight: 2048, quality: 0.9 };

const useStyles = createStyles(() => ({
  processing: { alignItems: "center", gap: vs(12), padding: vs(24) },
}));
