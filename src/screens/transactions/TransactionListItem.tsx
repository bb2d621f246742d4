import { Pressable, View } from "react-native";
import { formattedTime } from "@/core/format/dates";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2, Body4 } from "@/design/text";
import { ArrowLeft } from "@/icons/ArrowLeft";
import { TypeAvatar } from "@/screens/archive/TypeAvatar";
import type { TransactionRecord } from "./api";
import { isDeposit, shownAmount } from "./transaction-text";

interface TransactionListItemProps {
  transaction: TransactionRecord;
  onPress: () => void;
}

export function TransactionListItem({ transaction, onPress }: TransactionListItemProps) {
  const styles = useStyles();
  return (
    <Pressable role="button" onPress={onPress} style={styles.card}>
      <Row
        iconLead={
          <TypeAvatar type={isDeposit(transaction) ? "DEPOSIT" : "WITHDRAWAL"} title={transaction.description} />
        }
        button={<ArrowLeft />}
      >
        <View style={styles.text}>
          <Body2 numberOfLines={1}>{transaction.description || " "}</Body2>
          <Body2>
            {shownAmount(transaction)} <Body4 color="$textColorLight">ریال</Body4>
          </Body2>
        </View>
      </Row>
      <Body4 color="$textColorLight" style={styles.time}>
        {formattedTime(transaction.date)}
      </Body4>
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  card: { padding: vs(8), borderWidth: 1, borderColor: theme.B800, borderRadius: vs(8) },
  text: { paddingHorizontal: vs(8) },
  time: { alignSelf: "flex-end", paddingHorizontal: vs(8) },
}));
