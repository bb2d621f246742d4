/*
 * Shows a sheet when useAppUpdate reports a newer version, and draws nothing otherwise. The update
 * button hands the download address to applyUpdate, whose platform variants differ: a phone opens
 * that page, while the browser build clears its caches and reloads without using the address.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { t } from "@/core/translations";
import { useAppUpdate } from "@/core/versions";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { applyUpdate } from "./apply-update";

/** Offers a newer version once; a forced one can't be put off. */
export function AppUpdateBottomSheet() {
  const { hasUpdate, result } = useAppUpdate();
  const sheet = useRef<CommonBottomSheetRef>(null);

  // Runs after the sheet has been mounted, so the ref is set by then. It depends on hasUpdate
  // alone, so a later render doesn't bring back a sheet that was put off.
  useEffect(() => {
    if (hasUpdate) sheet.current?.present();
  }, [hasUpdate]);

  // Has to come after the hooks, which React needs in the same order on every render.
  if (!hasUpdate || !result) return null;
  const { isForce, imageUrl, description, downloadPageUrl } = result;
  return (
    <CommonBottomSheet
      ref={sheet}
      title="به‌روزرسانی"
      enabledContentSize
      disableClose={isForce}
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          <View style={styles.buttons}>
            {isForce ? null : (
              <SecondaryButton onPress={() => sheet.current?.dismiss()} style={styles.later}>
                {t("common:buttons.later")}
              </SecondaryButton>
            )}
            <PrimaryButton onPress={() => applyUpdate(downloadPageUrl)} style={styles.update}>
              به‌روزرسانی
            </PrimaryButton>
          </View>
        </BottomSheetFooter>
      )}
    >
      <View style={styles.body}>
        {imageUrl ? <MemoizeImage source={{ uri: imageUrl }} style={styles.picture} /> : null}
        <Body2 style={styles.description}>{description}</Body2>
      </View>
    </CommonBottomSheet>
  );
}

/**
 * With both buttons shown they share the row 2 to 3; in a forced update the remaining one fills
 * it.
 */
const styles = StyleSheet.create({
  body: { alignItems: "center", gap: vs(16) },
  picture: { width: vs(128), height: vs(128) },
  description: { textAlign: "center" },
  buttons: { width: "100%", flexDirection: "row", gap: vs(8) },
  later: { flex: 2 },
  update: { flex: 3 },
});
