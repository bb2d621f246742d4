import { StyleSheet, View } from "react-native";
import { useFieldError } from "@/design/controls/form";
import { HelperText } from "@/design/controls/HelperText";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { vs } from "@/design/scale";

/** Under the destination: its bank and owner, as far as they are known. What lies below stays in its place. */
export function RecipientText({ isLookingUp, children }: { isLookingUp: boolean; children: string }) {
  const hasError = useFieldError("recipientIdentifier") !== undefined;
  if (hasError && !isLookingUp && !children) return null;
  return (
    <View aria-live="polite" style={styles.line}>
      {isLookingUp ? <AnimatedLoader mode="dark" size={4} style={styles.loader} /> : null}
      <HelperText style={isLookingUp && styles.besideLoader}>
        {isLookingUp ? "در حال استعلام" : children || " "}
      </HelperText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center" },
  loader: { paddingTop: vs(4), paddingRight: vs(16) },
  besideLoader: { paddingRight: vs(8) },
});
