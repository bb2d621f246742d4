import { View } from "react-native";
import { Skeleton } from "@/design/frames/Skeleton";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

/** A receipt's card while the first ones load. */
export function RecipientItemSkeleton() {
  const styles = useStyles();
  const line = (valueWidth: number, valueHeight: number) => (
    <View style={styles.line}>
      <Skeleton width={100} height={20} />
      <Skeleton width={valueWidth} height={valueHeight} />
    </View>
  );
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <Skeleton width={48} height={48} />
        <View style={styles.names}>
          <Skeleton width={140} height={24} />
          <Skeleton width={100} height={20} />
        </View>
        <Skeleton width={24} height={24} />
      </View>
      {line(180, 20)}
      {line(120, 24)}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  card: { gap: vs(16), padding: vs(16), borderWidth: 1, borderColor: theme.B800, ...setBorderRadius(8) },
  heading: { flexDirection: "row", alignItems: "center", gap: vs(8) },
  names: { flex: 1, gap: vs(4) },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
}));
