import { View, type ViewProps } from "react-native";
import { setBorderRadius, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";

export function OutlinedCard({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.card, style]} />;
}

const useStyles = createStyles((theme) => ({
  card: { padding: vs(16), borderWidth: 1, borderColor: theme.B700, ...setBorderRadius(12) },
}));
