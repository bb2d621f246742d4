import { Pressable, View, type PressableProps, type ViewProps } from "react-native";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

interface OutlinedCardProps extends ViewProps {
  /** Makes a button of the whole card. */
  onPress?: PressableProps["onPress"];
}

export function OutlinedCard({ onPress, style, ...props }: OutlinedCardProps) {
  const styles = useStyles();
  const look = [styles.card, style];
  if (!onPress) return <View {...props} style={look} />;
  return <Pressable accessibilityRole="button" {...props} onPress={onPress} style={look} />;
}

const useStyles = createStyles((theme) => ({
  card: { padding: vs(16), borderWidth: 1, borderColor: theme.B700, borderRadius: vs(12) },
}));
