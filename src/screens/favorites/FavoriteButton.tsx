import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { IconButton } from "@/design/controls/Button";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { vs } from "@/design/scale";
import { Star } from "@/icons/Star";
import type { FavoriteItem, IFavoriteType } from "./api";
import { FavoritesListPanel } from "./FavoritesListPanel";

export interface FavoriteButtonProps {
  onPress?: (item: FavoriteItem) => void;
  /** Takes the place of the button's own sheet, and with it of `onPress`. */
  onOpen?: () => void;
  types: IFavoriteType[];
  /** Kinds of bills; without any, all of them count. */
  subTypes?: string[];
  variant?: "outlined";
}

/** A star that opens the customer's favourites, to choose one. */
export function FavoriteButton({ onPress, onOpen, types, subTypes, variant }: FavoriteButtonProps) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const [search, setSearch] = useState("");
  return (
    <>
      <IconButton
        aria-label="علاقه‌مندی‌ها"
        bordered={variant === "outlined"}
        onPress={onOpen ?? (() => sheet.current?.present())}
      >
        <Star />
      </IconButton>
      {onOpen ? null : (
        <CommonBottomSheet ref={sheet} title="علاقه‌مندی‌ها" disabledView enabledContentSize pb={0}>
          {({ header, onContentSizeChange }) => (
            <View style={styles.sheet}>
              {header}
              <FavoritesListPanel
                types={types}
                subTypes={subTypes}
                search={search}
                onSearchChange={setSearch}
                onContentSizeChange={onContentSizeChange}
                onSelect={(item) => {
                  onPress?.(item);
                  sheet.current?.dismiss();
                }}
              />
            </View>
          )}
        </CommonBottomSheet>
      )}
    </>
  );
}

const styles = StyleSheet.create({ sheet: { flex: 1, paddingTop: vs(8) } });
