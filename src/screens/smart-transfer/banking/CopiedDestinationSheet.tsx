import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body2, Heading1 } from "@/design/text";
import { TiksaBankLogo } from "@/icons/TiksaBankLogo";
import { formatRecipientIdentifier } from "@/screens/smart-transfer/destination";
import { type CopiedDestinationOptions, useCopiedDestination } from "./useCopiedDestination";

/** Offers the destination that the customer has copied. */
export function CopiedDestinationSheet(options: CopiedDestinationOptions) {
  const sheetRef = useRef<CommonBottomSheetRef>(null);
  const { destinationInfo, handleClose, handleDecline, handleConfirm } = useCopiedDestination({ ...options, sheetRef });
  if (!destinationInfo) return null;

  const { identifier, queryInfo } = destinationInfo;
  const bank = queryInfo.bankInfo;
  const bankName = bank?.persianName || bank?.bankName;
  const closeAfter = (action: () => void) => () => {
    try {
      action();
    } finally {
      sheetRef.current?.dismiss();
    }
  };
  return (
    <CommonBottomSheet
      ref={sheetRef}
      title="انتقال به مقصد کپی‌شده"
      enabledContentSize
      onClose={handleClose}
      footerComponent={(props) => (
        <BottomSheetFooter {...props} style={styles.buttons}>
          <SecondaryButton style={styles.button} onPress={closeAfter(handleDecline)}>
            الان نه
          </SecondaryButton>
          <PrimaryButton style={styles.button} onPress={closeAfter(handleConfirm)}>
            تایید و ادامه
          </PrimaryButton>
        </BottomSheetFooter>
      )}
    >
      <View style={styles.content}>
        {bank?.bankIconUrl ? (
          <MemoizeImage source={{ uri: bank.bankIconUrl }} style={styles.logo} />
        ) : (
          <TiksaBankLogo />
        )}
        <Heading1 isHeading style={styles.centered}>
          {queryInfo.owners?.[0]}
        </Heading1>
        {bankName ? <Body2 style={styles.centered}>{bankName}</Body2> : null}
        <Body2 color="$textColorLight" style={styles.identifier}>
          {formatRecipientIdentifier(identifier)}
        </Body2>
      </View>
    </CommonBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: vs(8), paddingBottom: vs(16) },
  logo: { width: vs(48), height: vs(48) },
  centered: { textAlign: "center" },
  identifier: { textAlign: "center", writingDirection: "ltr" },
  buttons: { flexDirection: "row", gap: vs(8) },
  button: { flex: 1 },
});
