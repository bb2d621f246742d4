/*
 * Lays out the security switches and the look of the app on one page. The switches read their
 * state from the app store and the preferences from the profile, though both show loading while
 * the profile does. A switch doesn't flip by itself: its press decides from the store what to do,
 * and it moves when the store has changed. That is why the handlers ignore the value that the
 * switch reports.
 */
import { router, Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useAppStore } from "@/core/app-store";
import { useBiometricsHardware, withBiometricConfirmation } from "@/core/biometric-confirmation";
import { useBioTokenRevokeMutation, useGetProfileQuery } from "@/core/iam/queries";
import type { UserProfile } from "@/core/iam/types";
import { IS_WEB } from "@/core/platform";
import { usePress } from "@/core/press";
import { toastService } from "@/core/toast";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { SecondarySwitch } from "@/design/frames/SettingRows";
import { PAGE_PX, vs } from "@/design/scale";
import { Heading2 } from "@/design/text";
import { LayoutSettings, ToneSettings } from "./PreferenceSettings";

export function AppSettingsPage() {
  const query = useGetProfileQuery();
  const { isLoading } = query;
  return (
    <>
      <Stack.Screen options={{ headerTitle: "تنظیمات برنامه" }} />
      <ScrollableYStack style={styles.page}>
        <View>
          <SectionTitle>امنیت</SectionTitle>
          {IS_WEB ? null : <BiometricSwitch isLoading={isLoading} />}
          <SecurePaymentSwitch isLoading={isLoading} />
        </View>
        <View>
          <SectionTitle>شخصی‌سازی برنامه</SectionTitle>
          <OnceLoaded query={query} loader={<Preferences isLoading />}>
            {({ settings }) => <Preferences settings={settings} />}
          </OnceLoaded>
        </View>
      </ScrollableYStack>
    </>
  );
}

/**
 * Doubles as its own loader: without settings, tone and layout are undefined and both rows are
 * told that they are loading.
 */
function Preferences({
  settings,
  isLoading = false,
}: Partial<Pick<UserProfile, "settings">> & { isLoading?: boolean }) {
  return (
    <>
      <ToneSettings tone={settings?.tone} isLoading={isLoading} borderBottom />
      <LayoutSettings layout={settings?.layout} isLoading={isLoading} />
    </>
  );
}

function SectionTitle({ children }: { children: string }) {
  return (
    <Heading2 isHeading style={styles.title}>
      {children}
    </Heading2>
  );
}

function BiometricSwitch({ isLoading }: { isLoading: boolean }) {
  const { enabled } = useAppStore((state) => state.biometric);
  const { isEnrolled, openFingerprintSettings } = useBiometricsHardware();
  const { mutateAsync: revoke } = useBioTokenRevokeMutation();
  const { onePress } = usePress();

  // Runs from the device to the account: without an enrolled fingerprint it opens the device's
  // settings, and with biometrics still off it goes to the page that turns them on. Only what is
  // left, turning them off, happens here. If revoke fails, disableBiometric is not reached and the
  // switch stays on.
  const press = async () => {
    if (!isEnrolled) return openFingerprintSettings();
    if (!enabled) return router.navigate("/settings/biometric");
    // Read at the press, not during the render, so the press works with the store as it is now.
    const { getBiometricToken, disableBiometric } = useAppStore.getState();
    const bioToken = await getBiometricToken();
    if (!bioToken) return;
    // First at the bank: a token that only the device forgets could still sign in.
    await revoke({ payload: { bioToken } });
    await disableBiometric();
  };
  return (
    <SecondarySwitch
      label="فعال‌سازی بیومتریک"
      checked={enabled}
      onCheckedChange={() => void onePress(press)}
      isLoading={isLoading}
      borderBottom
    />
  );
}

function SecurePaymentSwitch({ isLoading }: { isLoading: boolean }) {
  const { enabled } = useAppStore((state) => state.securePayment);
  // Picks the description. The web always speaks of the password; elsewhere it is named only when
  // secure payment is on while biometrics are off. With both off, the text speaks of biometrics,
  // which have to be turned on first anyway.
  const asksForPassword = useAppStore((state) => IS_WEB || (enabled && !state.biometric.enabled));
  const { onePress } = usePress();

  const press = () => {
    const { biometric, enableSecurePayment, disableSecurePayment } = useAppStore.getState();
    // Whoever holds the phone unlocked would else begin here.
    if (enabled) return withBiometricConfirmation(disableSecurePayment, { force: true })(undefined);
    // On the web there is no biometric switch on this page, so secure payment is turned on without
    // one. On a device, biometrics come first, and the toast says so.
    if (IS_WEB || biometric.enabled) return enableSecurePayment();
    return toastService.info("ابتدا بیومتریک را فعال کنید.");
  };
  return (
    <SecondarySwitch
      label="پرداخت امن"
      description={asksForPassword ? "رمز عبور برای هر پرداخت" : "تایید بیومتریک برای هر پرداخت"}
      checked={enabled}
      onCheckedChange={() => void onePress(press)}
      isLoading={isLoading}
    />
  );
}

/**
 * The page has no side padding of its own; the titles bring theirs.
 */
const styles = StyleSheet.create({
  page: { paddingTop: vs(16), gap: vs(24) },
  title: { paddingHorizontal: PAGE_PX },
});
