import { View } from "react-native";
import { createStyles } from "@/design/styles";
import { Body } from "@/design/text";

export function MerchantsScreen() {
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <Body>به زودی</Body>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: theme.background },
}));
