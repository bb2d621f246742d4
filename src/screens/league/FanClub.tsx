import { StyleSheet } from "react-native";
import { useGetConfigsQuery } from "@/core/remote-config";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { ServicesSection } from "@/shell/services/ServicesSection";

/** What the bank offers to the fans of its club. */
export function FanClub() {
  return (
    <OnceLoaded query={useGetConfigsQuery()}>
      {({ layout }) => (
        <ScrollableYStack style={styles.page}>
          {layout?.fandom?.map((section, at) => (
            <ServicesSection key={at} section={section} />
          ))}
        </ScrollableYStack>
      )}
    </OnceLoaded>
  );
}

const styles = StyleSheet.create({ page: { gap: vs(24), paddingTop: PAGE_PX } });
