/*
 * Explains that the customer has to register first and offers a button that opens the registry's
 * site. The address comes from the route's link parameter, and the button stays disabled while
 * there is none to use.
 */
import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { openBrowser } from "@/core/links";
import { useParams } from "@/core/navigation";
import { asSent } from "@/core/sent-along";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";

/** Sends a customer whom the registry of securities doesn't know to its sign-up. */
export function SejamRegistration() {
  // The parameter alone isn't enough, since anyone can write one into an address. The test expects
  // a typed link to leave the button disabled, and the link that startService passes along to open
  // unchanged. Reading the parameter without asSent would let an address choose the site that
  // opens.
  const link = asSent(useParams().link);
  return (
    <>
      <Stack.Screen options={{ headerTitle: "بررسی سجام" }} />
      <ScrollableYStack style={styles.page}>
        <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/sejam.svg`} contentFit="contain" style={styles.picture} />
        <View style={styles.texts}>
          <Body1>مشخصات سجام با کد ملی شما یافت نشد.</Body1>
          <Body2>
            برای خرید واحدهای صندوق، ابتدا باید سجامی باشید. جهت انجام این کار، لازم است ابتدا در سامانه سجام ثبت‌نام
            کرده و کد سجام دریافت کنید. از طریق دکمه زیر می‌توانید وارد سامانه سجام شده و فرآیند ثبت‌نام را آغاز کنید.
          </Body2>
        </View>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton disabled={!link} onPress={() => void openBrowser(link)}>
          ثبت‌نام در سجام
        </PrimaryButton>
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: PAGE_PX },
  picture: { width: vs(128), height: vs(112), marginTop: vs(32), marginBottom: vs(16), alignSelf: "center" },
  texts: { gap: vs(8) },
});
