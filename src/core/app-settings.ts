import { Alert, Linking } from "react-native";

/** Opens this app's page in the system settings. */
export function openAppSettings() {
  void Linking.openSettings();
}

/** After a refusal for good the system asks no more; from then on only its settings help. */
export function offerAppSettings(access: string, openSettings = openAppSettings) {
  Alert.alert(
    `دسترسی به ${access}`,
    `برای استفاده از این قابلیت، لطفاً دسترسی به ${access} را از تنظیمات گوشی فعال کنید.`,
    [
      { text: "بستن", style: "cancel" },
      { text: "تنظیمات", onPress: openSettings },
    ],
  );
}
