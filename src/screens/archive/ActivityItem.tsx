import { router } from "expo-router";
import { Pressable, View } from "react-native";
import { formattedTime } from "@/core/format/dates";
import { toFaNum } from "@/core/format/numbers";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { OK } from "@/icons/OK";
import { Processing } from "@/icons/Processing";
import { Tick } from "@/icons/Tick";
import { Warning } from "@/icons/Warning";
import type { ArchiveRecord, ArchiveTransaction } from "./api";
import { TypeAvatar } from "./TypeAvatar";

const outcomes = {
  SUCCEEDED: { name: "موفق", mark: <OK color="$success" /> },
  FAILED: { name: "ناموفق", mark: <Warning color="$error" /> },
  IN_PROGRESS: { name: "در حال انجام", mark: <Processing color="$B600" /> },
  REGISTER_SUCCEEDED: { name: "ثبت شده", mark: <Tick color="$Blue200" /> },
  NOTIFIED: undefined,
};

const openReceipt = (id: string) => router.navigate({ pathname: "/archive/[id]", params: { id } });

/** What was done at one moment; each part of it opens its receipt. */
export function ActivityItem({ record: { transactions, createdAt } }: { record: ArchiveRecord }) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      {transactions.map((transaction, at) => (
        <View key={transaction.id} style={at > 0 && styles.next}>
          <Pressable role="button" onPress={() => openReceipt(transaction.id)} style={styles.transaction}>
            <Transaction {...transaction} />
            {at === transactions.length - 1 ? (
              <Body4 color="$textColorLight" style={styles.time}>
                {formattedTime(createdAt)}
              </Body4>
            ) : null}
          </Pressable>
        </View>
      ))}
    </View>
  );
}

function Transaction({ details: { type, status, title, description, amount } }: ArchiveTransaction) {
  const styles = useStyles();
  const outcome = status && outcomes[status];
  return (
    <Row
      iconLead={<TypeAvatar type={type} title={title} />}
      button={
        <View style={styles.end}>
          {outcome ? (
            <View role="img" aria-label={outcome.name}>
              {outcome.mark}
            </View>
          ) : null}
          <ChevronLeft />
        </View>
      }
    >
      <View style={styles.text}>
        <Body1 numberOfLines={1}>{title || " "}</Body1>
        {description ? <Body4 numberOfLines={1}>{description}</Body4> : null}
        {Number(amount ?? 0) !== 0 ? (
          <Body1>
            {toFaNum(amount)} <Body4 color="$textColorLight">ریال</Body4>
          </Body1>
        ) : null}
      </View>
    </Row>
  );
}

const useStyles = createStyles((theme) => ({
  card: { padding: vs(8), borderWidth: 1, borderColor: theme.B800, borderRadius: vs(8) },
  next: { marginTop: vs(8), paddingTop: vs(8), borderTopWidth: 1, borderTopColor: theme.B800 },
  transaction: { borderRadius: vs(8) },
  text: { paddingHorizontal: vs(8) },
  end: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  time: { alignSelf: "flex-end", paddingHorizontal: vs(8) },
}));
