import { StyleSheet, View } from "react-native";
import { addPanSpaces } from "@/core/format/numbers";
import { useGetFullName } from "@/core/iam/queries";
import { BackgroundRow, CopyableRow } from "@/design/frames/CopyableRow";
import { PAGE_PX, vs } from "@/design/scale";
import { shareBankDetail } from "@/screens/neobank/share-bank-detail";
import type { CardRecord } from "./api";

export function CardInformation({ value: card }: { value: CardRecord }) {
  const fullName = useGetFullName();
  const { cardNumber, depositNumber, expirationDate, cvv2 } = card;
  return (
    <View style={styles.rows}>
      <CopyableRow
        variant="dark"
        title="شماره کارت:"
        value={addPanSpaces(cardNumber)}
        direction="ltr"
        onSharePress={() => shareBankDetail({ fullName, label: "شماره کارت:", value: cardNumber })}
      />
      <CopyableRow
        variant="dark"
        title="شماره حساب:"
        value={depositNumber}
        direction="ltr"
        onSharePress={() => shareBankDetail({ fullName, label: "شماره حساب:", value: depositNumber })}
      />
      <BackgroundRow variant="dark" title="تاریخ انقضا:" value={expirationDate} />
      <BackgroundRow variant="dark" title="CVV2:" value={cvv2} />
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: vs(16), paddingHorizontal: PAGE_PX } });
