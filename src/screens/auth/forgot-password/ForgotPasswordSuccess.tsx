import { router, Stack } from "expo-router";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useForgetPasswordStore } from "@/core/iam/forget-password-store";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";

/** The way back in is open. */
export function Success() {
  // Not before: the page for the password would miss its token, and lead to the start of the flow.
  useEffect(() => useForgetPasswordStore.getState().clearSession(), []);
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
