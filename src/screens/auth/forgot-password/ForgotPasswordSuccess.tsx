/*
 * Closes the recovery with a notice and a single button to the login page. The header's back
 * button is hidden, as the steps behind are done with. `dismissTo` goes back to a login page that
 * is already in the stack rather than putting a second one on top.
 */
import { router, Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";

/** The way back in is open. */
export function Success() {
  return (
    <View style={styles.page}>
      <Stack.Screen options={{ headerTitle: "تغییر رمز موفق", headerBackVisible: false }} />
      <ScrollableYStack style={styles.column}>
        <Body2>اکنون می‌توانید با استفاده از نام کاربری و رمز عبور جدید، وارد حساب کاربری خود شوید.</Body2>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton onPress={() => router.dismissTo("/auth/login")}>ورود</PrimaryButton>
      </ScreenFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: "space-between" },
  column: { paddingHorizontal: PAGE_PX, paddingVertical: vs(16) },
});
