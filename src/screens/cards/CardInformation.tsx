import { StyleSheet, View } from "react-native";
import { addPanSpaces } from "@/core/format/numbers";
import { BackgroundRow } from "@/design/frames/BackgroundRow";
import { PAGE_PX, vs } from "@/design/scale";
import { BankDetailRow } from "@/screens/neobank/BankDetailRow";
import type { CardRecord } from "./api";

export function CardInformation({ value: card }: { value: CardRecord }) {
  return (
    <View style={styles.rows}>
      <BankDetailRow title="شماره کارت:" value={addPanSpaces(card.cardNumber)} />
      <BankDetailRow title="شماره حساب:" value={card.depositNumber} />
      <BackgroundRow variant="dark" title="تاریخ انقضا:" value={card.expirationDate} />
      <BackgroundRow variant="dark" title="CVV2:" value={card.cvv2} />
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: vs(16), paddingHorizontal: PAGE_PX } });
