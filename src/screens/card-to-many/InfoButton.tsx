/*
 * Offers a button that opens a sheet about the service, filled from the remote configuration: a
 * picture, a description and the logos of the banks it works with.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useConfig } from "@/core/remote-config";
import { IconButton } from "@/design/controls/Button";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";
import { Information } from "@/icons/Information";

/** Tells what the service does, and for which banks. */
export function InfoButton() {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const info = useConfig()?.tiksaTransfer?.info;
  // Without this part of the configuration there is neither button nor sheet, so the markup below
  // can read `info` without further checks.
  if (!info) return null;
  return (
    <>
      <IconButton aria-label="اطلاعات بیشتر" onPress={() => sheet.current?.present()}>
        <Information color="$primary" />
      </IconButton>
      <CommonBottomSheet ref={sheet} title={info.title} enabledContentSize>
        <View style={styles.content}>
          <MemoizeImage source={{ uri: info.mainPhotoUrl }} style={styles.picture} />
          <Body2 style={styles.description}>{info.description}</Body2>
          <Body1>{info.validBanksTitle}</Body1>
          <View style={styles.banks}>
            {info.validBanksPhotoUrls?.map((uri, at) => (
              <View key={at} style={styles.bank}>
                <MemoizeImage source={{ uri }} contentFit="contain" style={styles.logo} />
              </View>
            ))}
          </View>
        </View>
      </CommonBottomSheet>
    </>
  );
}

/**
 * A width of 100 / 6, about 16.67%, puts six logos in a row, and a seventh wraps to the next. The
 * gap is set between rows alone: a gap between columns would come on top of the six widths and
 * push the sixth logo down.
 */
const styles = StyleSheet.create({
  content: { gap: vs(16) },
  picture: { alignSelf: "center", width: vs(128), height: vs(128) },
  description: { textAlign: "center" },
  banks: { flexDirection: "row", flexWrap: "wrap", rowGap: vs(16) },
  bank: { width: `${100 / 6}%`, alignItems: "center" },
  logo: { width: vs(32), height: vs(32) },
});
