import { StyleSheet, View } from "react-native";
import { useParams } from "@/core/navigation";
import type { SummaryItem } from "@/core/summary";
import { DetailValue } from "@/design/frames/DetailItem";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { transferVerify } from "@/screens/smart-transfer/api";
import { useGetTransferCodeMutation, useTransferConfirmQuery } from "@/screens/smart-transfer/queries";
import { TransferConfirm } from "@/screens/smart-transfer/TransferConfirm";

export function BankingTransferConfirm() {
  const { trackingId = "" } = useParams();
  return (
    <TransferConfirm
      trackingId={trackingId}
      record={useTransferConfirmQuery(trackingId)}
      code={useGetTransferCodeMutation()}
      verify={transferVerify}
      otpPath="/smart-transfer/banking/otp"
      renderValue={(item) => <ValueWithIcon {...item} />}
    />
  );
}

function ValueWithIcon({ icon, ...item }: SummaryItem) {
  return (
    <View style={styles.value}>
      <DetailValue {...item} />
      {icon ? <MemoizeImage source={{ uri: icon }} style={styles.icon} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  value: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  icon: { width: vs(24), height: vs(24) },
});
