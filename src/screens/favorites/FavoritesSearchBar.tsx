import { useEffect, useEffectEvent, useState } from "react";
import { View, type ViewProps } from "react-native";
import { Input } from "@/design/controls/Input";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";

interface FavoritesSearchBarProps extends ViewProps {
  placeholder: string;
  initialSearch?: string;
  /** Receives the text once it has been still for half a second. */
  onSearchChange: (search: string) => void;
}

const STILL_FOR_MS = 500;

export function FavoritesSearchBar({
  placeholder,
  initialSearch = "",
  onSearchChange,
  style,
  ...props
}: FavoritesSearchBarProps) {
  const [search, setSearch] = useState(initialSearch);
  const report = useEffectEvent(() => onSearchChange(search));

  useEffect(() => {
    const timer = setTimeout(() => report(), STILL_FOR_MS);
    return () => clearTimeout(timer);
  }, [search]);

  return (
    <View {...props} style={[{ paddingHorizontal: PAGE_PX, paddingTop: PAGE_PX }, style]}>
      <Input
        role="searchbox"
        accessibilityLabel="جستجو"
        placeholder={placeholder}
        value={search}
        onChange={({ target }) => setSearch(target.value)}
        onClear={() => setSearch("")}
      />
    </View>
  );
}

export function FavoritesSearchEmptyState() {
  return (
    <Body2 color="$textColorLight" style={{ paddingVertical: vs(32), paddingHorizontal: PAGE_PX, textAlign: "center" }}>
      موردی یافت نشد
    </Body2>
  );
}
