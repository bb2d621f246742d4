/*
 * Shows a picture and the app's rules under a fixed header title. The header is set outside
 * OnceLoaded, so the title does not wait for the rules; the picture and the text scroll together
 * and appear once the query has brought them.
 */
import { Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { ASSET_PREFIX } from "@/core/settings";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Policies } from "@/design/frames/Policies";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PB, PAGE_PX, vs } from "@/design/scale";
import { useGetAppRulesQuery } from "./queries";

/** The terms of using the app. */
export function PoliciesPage() {
  const query = useGetAppRulesQuery();
  return (
    <>
      <Stack.Screen options={{ headerTitle: "قوانین و مقررات" }} />
      <OnceLoaded query={query}>
        {({ rules }) => (
          <ScrollableYStack style={styles.page}>
            <MemoizeImage source={picture} contentFit="contain" style={styles.picture} />
            <Policies rules={rules} />
          </ScrollableYStack>
        )}
      </OnceLoaded>
    </>
  );
}

/**
 * Joined once, when the module loads. The page reads it only while rendering, so it may stand
 * below the component.
 */
const picture = `${ASSET_PREFIX}/icons/pages/interactive-card.svg`;

const styles = StyleSheet.create({
  page: { paddingHorizontal: PAGE_PX, paddingBottom: PAGE_PB },
  picture: { width: vs(128), height: vs(128), alignSelf: "center", marginTop: vs(32), marginBottom: vs(16) },
});
