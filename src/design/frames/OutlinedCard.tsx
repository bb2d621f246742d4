import { View, type ViewProps } from "react-native";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

export function OutlinedCard({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.card, style]} />;
}

const useStyles = createStyles((theme) => ({
  card: { padding: vs(16), borderWidth: 1, borderColor: theme.B700, borderRadius: vs(12) },
}));
