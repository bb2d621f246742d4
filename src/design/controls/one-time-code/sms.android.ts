import { startSmsHandling } from "@eabdullazyanov/react-native-sms-user-consent";
import { NativeModules } from "react-native";

/** Asks the user to let the app read a message that arrives now, and reports its text. */
export function listenForSms(onMessage: (message: string) => void): () => void {
  // Expo Go comes without the native half.
  if (!NativeModules.ReactNativeSmsUserConsent) return () => {};
  return startSmsHandling((event) => {
    if (event?.sms) onMessage(event.sms);
  });
}
