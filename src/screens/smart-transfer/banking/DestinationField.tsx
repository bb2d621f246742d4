import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { announce } from "@/core/announce";
import { IS_IOS } from "@/core/platform";
import { useFieldError } from "@/design/controls/form";
import { HelperText } from "@/design/controls/HelperText";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { FavoriteInput, type FavoriteInputProps } from "@/screens/favorites/FavoriteInput";
import type { useRecipientIdentifierLookup } from "@/screens/smart-transfer/useRecipientIdentifierLookup";

interface DestinationFieldProps extends Omit<FavoriteInputProps, "name"> {
  lookup: ReturnType<typeof useRecipientIdentifierLookup>;
}

/** The card or the account that gets the money, with its bank and its owner as far as they are known. */
export function DestinationField({ lookup, ...props }: DestinationFieldProps) {
  const logo = lookup.bankInfo?.bankIconUrl;
  return (
    <View>
      <FavoriteInput
        name="recipientIdentifier"
        startIcon={logo ? <MemoizeImage source={{ uri: logo }} style={styles.logo} /> : null}
        enableLtr
        onlyNumbers
        inputMode="numeric"
        autoComplete="off"
        maxLength={26}
        normalizeText={lookup.normalizeRecipientText}
        onChangeText={lookup.onChangeRecipientIdentifier}
        {...props}
      />
      <RecipientText isLookingUp={lookup.isLookingUp}>{lookup.bankHelperText}</RecipientText>
    </View>
  );
}

/** Keeps its room while it has nothing to tell, so that what lies below stays in its place. */
function RecipientText({ isLookingUp, children }: { isLookingUp: boolean; children: string }) {
  const found = isLookingUp ? "" : children;
  useEffect(() => {
    // An iPhone finds no news on the screen by itself.
    if (IS_IOS && found) announce(found);
  }, [found]);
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
  logo: { width: vs(24), height: vs(24) },
  line: { flexDirection: "row", alignItems: "center" },
  loader: { paddingTop: vs(4), paddingRight: vs(16) },
  besideLoader: { paddingRight: vs(8) },
});
