import { View } from "react-native";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2, Heading1 } from "@/design/text";

/** Stands on a route whose feature isn't built yet; the layout around it has the header and the way back. */
export function PlaceholderScreen() {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <Heading1>در دست ساخت</Heading1>
      <Body2 color="$textColorLight">این بخش به زودی آماده می‌شود.</Body2>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: vs(8), backgroundColor: theme.background },
}));
