import { useEffect, useEffectEvent } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { View, type ViewProps } from "react-native";
import { useAppForm } from "@/design/controls/form";
import { InputController } from "@/design/controls/Input";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";

interface FavoritesSearchBarProps extends ViewProps {
  placeholder: string;
  /** Receives the text once it has been still for half a second. */
  onSearchChange: (search: string) => void;
}

const STILL_FOR_MS = 500;

export function FavoritesSearchBar({ placeholder, onSearchChange, style, ...props }: FavoritesSearchBarProps) {
  const form = useAppForm({ defaultValues: { search: "" } });
  const search = useWatch({ control: form.control, name: "search" });
  const report = useEffectEvent(() => onSearchChange(search));

  useEffect(() => {
    const timer = setTimeout(() => report(), STILL_FOR_MS);
    return () => clearTimeout(timer);
  }, [search]);

  return (
    <View {...props} style={[{ paddingHorizontal: PAGE_PX, paddingTop: PAGE_PX }, style]}>
      <FormProvider {...form}>
        <InputController name="search" role="searchbox" accessibilityLabel="جستجو" placeholder={placeholder} />
      </FormProvider>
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
