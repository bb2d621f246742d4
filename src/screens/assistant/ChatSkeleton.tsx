import { View } from "react-native";
import { Skeleton } from "@/design/frames/Skeleton";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

/** Stands in for the messages of a chat while they load; each pair is a question and its answer. */
export function ChatSkeleton({ messagesCount = 4 }: { messagesCount?: number }) {
  const styles = useStyles();
  return (
    <View accessible role="progressbar" aria-label="در حال دریافت پیام‌ها" style={styles.pairs}>
      {Array.from({ length: messagesCount }, (_, at) => (
        <View key={at} style={styles.pair}>
          <View style={[styles.block, styles.question]}>
            <Skeleton height={16} fullWidth />
          </View>
          <View style={[styles.block, styles.answer]}>
            <Skeleton height={16} fullWidth />
            <Skeleton height={16} fullWidth />
            <Skeleton height={16} width={100} />
          </View>
        </View>
      ))}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  pairs: { gap: vs(20), paddingVertical: vs(20) },
  pair: { gap: vs(20) },
  block: { gap: vs(12), padding: vs(16), backgroundColor: theme.B900, ...setBorderRadius(12) },
  question: { width: "65%", alignSelf: "flex-start" },
  answer: { width: "85%", alignSelf: "flex-end" },
}));
