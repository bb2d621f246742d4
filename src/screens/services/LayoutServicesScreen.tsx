/*
 * Turns one list of the remote layout into a page of service sections, with a search where the
 * header asks for it. The configuration feeds both the page and the search sheet, so the search
 * covers just the sections shown here. The header's button reaches the sheet through a ref,
 * because the two are drawn in different places.
 */
import { Stack } from "expo-router";
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { useGetConfigsQuery } from "@/core/remote-config";
import { IconButton } from "@/design/controls/Button";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { vs } from "@/design/scale";
import { Search } from "@/icons/Search";
import { ServicesSection } from "@/shell/services/ServicesSection";
import type { LayoutPageHeader } from "./page-meta";
import { ServicesSearchBottomSheet } from "./ServicesSearchBottomSheet";

interface LayoutServicesScreenProps {
  /** Names the list of sections in the remote configuration. */
  layoutKey: string;
  header?: LayoutPageHeader;
  /**
   * Follows the header when left out: a leftIcon of "search" brings both the button and the sheet
   * it opens.
   */
  showSearchSheet?: boolean;
}

/** A page of nothing but services, as the server lays them out. */
export function LayoutServicesScreen({
  layoutKey,
  header = {},
  showSearchSheet = header.leftIcon === "search",
}: LayoutServicesScreenProps) {
  const config = useGetConfigsQuery();
  const search = useRef<CommonBottomSheetRef>(null);
  // Disabled until the configuration is there, as the sheet is drawn only with the loaded page;
  // before that the ref holds null and a press would do nothing.
  const searchButton = (
    <IconButton aria-label="جستجو" disabled={!config.data} onPress={() => search.current?.present()}>
      <Search color="$P200" />
    </IconButton>
  );

  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: header.title ?? "",
          headerLeft: () => (header.leftIcon === "search" ? searchButton : null),
        }}
      />
      <OnceLoaded query={config}>
        {({ layout = {} }) => {
          // The key may come from an address.
          const sections = (Object.hasOwn(layout, layoutKey) && layout[layoutKey]) || [];
          // Object.hasOwn above keeps a key such as "toString" from finding an inherited function,
          // on which map would fail. An unknown key gives an empty page instead.
          return (
            <>
              <ScrollableYStack style={styles.page}>
                {sections.map((section, at) => (
                  <ServicesSection key={at} section={section} />
                ))}
              </ScrollableYStack>
              {showSearchSheet ? <ServicesSearchBottomSheet ref={search} sections={sections} /> : null}
            </>
          );
        }}
      </OnceLoaded>
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: vs(24), paddingBottom: vs(110) } });
