import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { vs } from "@/design/scale";
import { Body1, Body2, Body4 } from "@/design/text";
import { OperatorSelectors } from "./OperatorSelectors";
import { useGetOperatorListQuery } from "./queries";

/** Whose number is topped up, and by which operator: it may have moved to another one since it was saved. */
export function TopUpTarget({ phone, operatorId }: { phone: string; operatorId: string }) {
  const { data: operators = [] } = useGetOperatorListQuery();
  return (
    <View style={styles.target}>
      <View accessible style={styles.number}>
        <Body2>شماره همراه</Body2>
        <Body1>{phone}</Body1>
      </View>
      <OperatorSelectors
        operators={operators}
        value={operatorId}
        onSelect={(chosen) => router.setParams({ operatorId: chosen })}
      />
      <Body4 color="$textColorLight">در صورت ترابرد، اپراتور جدید خود را انتخاب کنید.</Body4>
    </View>
  );
}

const styles = StyleSheet.create({
  target: { gap: vs(8) },
  number: { flexDirection: "row", justifyContent: "space-between" },
});
