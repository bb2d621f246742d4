/*
 * Draws a round photo and, if the caller passes onChange, a badge on its edge that opens a sheet
 * to pick another. The picked file goes from the sheet straight to the caller; nothing is kept
 * here, so the new photo shows when the caller passes it back as the source.
 */
import { Image, type ImageProps } from "expo-image";
import { useRef } from "react";
import { Pressable, View } from "react-native";
import Animated from "react-native-reanimated";
import type { PickedFile } from "@/capture/image-compression";
import { SelectImageBottomSheet } from "@/capture/SelectImageBottomSheet";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { PersonEdit } from "@/icons/PersonEdit";

interface ProfilePhotoProps {
  src: ImageProps["source"];
  size?: number;
  /** Without it the photo can't be changed. */
  onChange?: (photo: PickedFile) => void;
}

export function ProfilePhoto({ src, size = vs(68), onChange }: ProfilePhotoProps) {
  const styles = useStyles();
  // Opened by the badge and closed by the sheet's own onClose, both through this ref. Without
  // onChange the sheet isn't rendered and the ref stays null.
  const sheet = useRef<CommonBottomSheetRef>(null);
  const diameter = vs(size);
  const badge = vs(size / 2.5);
  // Later children lie on top: ground, photo, badge. The badge waits 600 ms and then fades in over
  // 150 ms; the fill mode "backwards" holds it at opacity 0 during the wait, without which it
  // would be visible at first and then vanish.
  return (
    <View style={{ width: diameter, height: diameter }}>
      <View style={[styles.ground, { borderRadius: diameter / 2 }]} />
      <Image
        source={src}
        contentFit="cover"
        accessibilityLabel="تصویر پروفایل"
        style={[styles.photo, { borderRadius: diameter / 2 }]}
      />
      {onChange ? (
        <>
          <Animated.View style={[styles.badge, appearing, { width: badge, height: badge, borderRadius: badge / 2 }]}>
            <Pressable
              role="button"
              aria-label="تغییر تصویر پروفایل"
              hitSlop={vs(12)}
              onPress={() => sheet.current?.present()}
              style={styles.badgeButton}
            >
              <PersonEdit size={vs(size / 4.5)} />
            </Pressable>
          </Animated.View>
          <SelectImageBottomSheet
            ref={sheet}
            title="انتخاب تصویر پروفایل"
            compressionOptions={thumbnail}
            onChange={onChange}
            onClose={() => sheet.current?.dismiss()}
          />
        </>
      ) : null}
    </View>
  );
}

/** The badge comes once the photo stands. */
const appearing = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDelay: 600,
  animationDuration: 150,
  animationFillMode: "backwards",
} as const;

/**
 * Limits for the picked picture in both directions, handed to the sheet as its compression
 * options.
 */
const thumbnail = { maxWidth: 256, maxHeight: 256 };

const useStyles = createStyles((theme) => ({
  photo: { width: "100%", height: "100%" },
  // Shows when the photo can't be drawn; as large as the photo, it would shine through at its edge.
  ground: { position: "absolute", inset: 1, backgroundColor: theme.primaryNormal },
  badge: {
    position: "absolute",
    right: vs(-3),
    bottom: vs(-3),
    backgroundColor: theme.primary500,
  },
  badgeButton: { flex: 1, alignItems: "center", justifyContent: "center" },
}));
