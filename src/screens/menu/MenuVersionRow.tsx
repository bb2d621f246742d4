import { useRef } from "react";
import { Pressable, StyleSheet, ToastAndroid, View } from "react-native";
import { getReleaseStoreLetter, getVersion } from "@/core/app-facts";
import { IS_ANDROID } from "@/core/platform";
import { PAGE_PX, vs } from "@/design/scale";
import { Caption } from "@/design/text";

const TAPS = 8;
const LONGEST_PAUSE_MS = 3000;

/** The app's version. For the support desk, a row of quick taps shows which store the app came from. */
export function MenuVersionRow() {
  const taps = useRef({ count: 0, last: 0 });

  const tap = () => {
    const letter = getReleaseStoreLetter();
    if (!letter || !IS_ANDROID) return;
    const now = Date.now();
    const { count, last } = taps.current;
    const next = now - last > LONGEST_PAUSE_MS ? 1 : count + 1;
    taps.current = { count: next % TAPS, last: now };
    if (next === TAPS) ToastAndroid.show(letter, ToastAndroid.SHORT);
  };

  return (
    <View style={styles.row}>
      <Caption color="$grey7">شماره نسخه:</Caption>
      <Pressable hitSlop={8} tabIndex={IS_ANDROID ? 0 : -1} onPress={tap} style={styles.version}>
        <Caption color="$grey7">{getVersion()}</Caption>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: vs(4),
    paddingHorizontal: PAGE_PX,
  },
  version: { height: vs(32), justifyContent: "center" },
});
