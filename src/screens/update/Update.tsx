/*
 * Reads the latest version and, once it is there, lays the page out in one of two ways, as
 * `getHasUpdate` answers for its code. With an update the page shows the bank's description, the
 * changes with coloured ticks and a footer that starts the update. Without one it says that the
 * app is up to date, greys the card and its ticks, and has no footer.
 */
import { Stack } from "expo-router";
import { View } from "react-native";
import { getVersion } from "@/core/app-facts";
import { type AppVersionRecord, getHasUpdate, useGetVersionsLatestQuery } from "@/core/versions";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { Body, Body2Semibold } from "@/design/text";
import { applyUpdate } from "@/shell/updates/apply-update";
import { IconText } from "./IconText";

/** Whether there is a newer version of the app, and what it brings. */
export function Update() {
  // The title is set outside `OnceLoaded`, so the header has it while the query is still under
  // way.
  const query = useGetVersionsLatestQuery();
  return (
    <>
      <Stack.Screen options={{ headerTitle: "به‌روزرسانی" }} />
      <OnceLoaded query={query}>{(latest) => <LatestVersion {...latest} />}</OnceLoaded>
    </>
  );
}

/**
 * The record is spread into the props, so a field the bank left out arrives as undefined: no
 * `imageUrl` means no picture, and no `changes` means an empty list.
 */
function LatestVersion({ code, description, imageUrl, changes = [], downloadPageUrl }: AppVersionRecord) {
  const styles = useStyles();
  const theme = useTheme();
  // This one answer steers the message, the colours, the footer and the place of `CurrentVersion`,
  // which stands in the card without an update and in the footer with one, never in both.
  const hasUpdate = getHasUpdate(code);
  return (
    <>
      <ScrollableYStack style={styles.page}>
        {imageUrl ? <MemoizeImage source={imageUrl} contentFit="contain" style={styles.picture} /> : null}
        <Body2Semibold style={styles.message}>
          {hasUpdate ? description : "نسخه اپلیکیشن شما به‌روز می‌باشد."}
        </Body2Semibold>
        <View style={[styles.card, hasUpdate ? null : styles.grey]}>
          {hasUpdate ? null : <CurrentVersion />}
          <View style={styles.changes}>
            {changes.map((change, at) => (
              <IconText key={at} value={change} iconColor={hasUpdate ? theme.success700 : theme.grey7} />
            ))}
          </View>
        </View>
      </ScrollableYStack>
      {hasUpdate ? (
        <ScreenFooter style={styles.footer}>
          <View style={[styles.card, styles.grey]}>
            <CurrentVersion />
          </View>
          <PrimaryButton onPress={() => void applyUpdate(downloadPageUrl)}>به‌روزرسانی</PrimaryButton>
        </ScreenFooter>
      ) : null}
    </>
  );
}

/**
 * Shows the version that runs on this device, not the one the query brought.
 */
function CurrentVersion() {
  const styles = useStyles();
  return (
    <View style={styles.version}>
      <Body>نسخه فعلی:</Body>
      <Body2Semibold>{getVersion()}</Body2Semibold>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  page: { alignItems: "center", gap: vs(16), paddingHorizontal: PAGE_PX },
  picture: { width: vs(128), height: vs(128) },
  message: { textAlign: "center" },
  card: { width: "100%", gap: vs(16), padding: vs(16), borderRadius: vs(8) },
  grey: { backgroundColor: theme.grey3 },
  changes: { gap: vs(8) },
  footer: { gap: vs(16) },
  version: { flexDirection: "row", justifyContent: "space-between" },
}));
