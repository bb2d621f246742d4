/*
 * Draws white placeholder bubbles, each with a long and a short bar, in the place of messages that
 * are still loading.
 */
import { View } from "react-native";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

export function DialogSkeleton({ itemsCount = 8 }: { itemsCount?: number }) {
  const styles = useStyles();
  // The index will do as the key, because the placeholders are all alike, hold no state and don't
  // change their order.
  return (
    <View>
      {Array.from({ length: itemsCount }, (_, index) => (
        <View key={index} style={styles.bubble}>
          <Skeleton fullWidth height={16} borderRadius={8} />
          <Skeleton width={160} height={12} borderRadius={6} />
        </View>
      ))}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  bubble: {
    height: vs(80),
    gap: vs(16),
    marginBottom: vs(16),
    padding: vs(12),
    backgroundColor: theme.white,
    borderRadius: vs(16),
    borderTopRightRadius: vs(4),
  },
}));
