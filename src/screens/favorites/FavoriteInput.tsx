import { StyleSheet, View } from "react-native";
import { InputController, type InputControllerProps } from "@/design/controls/Input";
import { vs } from "@/design/scale";
import { FavoriteButton, type FavoriteButtonProps } from "./FavoriteButton";

export interface FavoriteInputProps extends InputControllerProps {
  types?: FavoriteButtonProps["types"];
  subTypes?: FavoriteButtonProps["subTypes"];
  /** The caller puts the chosen favourite into the field. */
  onPressFavorite?: FavoriteButtonProps["onPress"];
  onOpenFavorites?: () => void;
}

/** A form field with the customer's favourites beside it. */
export function FavoriteInput({
  types = [],
  subTypes,
  onPressFavorite,
  onOpenFavorites,
  label,
  ...field
}: FavoriteInputProps) {
  return (
    <View style={styles.row}>
      <InputController {...field} label={label} flex={1} />
      <View style={label ? styles.besideBox : styles.button}>
        <FavoriteButton
          variant="outlined"
          types={types}
          subTypes={subTypes}
          onPress={onPressFavorite}
          onOpen={onOpenFavorites}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: "100%", flexDirection: "row", alignItems: "flex-start", gap: vs(8) },
  button: { flexShrink: 0 },
  // As far down as the label is tall.
  besideBox: { flexShrink: 0, marginTop: vs(28) },
});
