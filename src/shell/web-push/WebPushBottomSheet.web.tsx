/*
 * Decides whether a Safari user is offered notifications, and shows either a button to enable them
 * or advice to add the app to the home screen. The browser's facts are read once; then the stored
 * dismissal is looked up, and only when both allow it is the sheet mounted and presented. Closing
 * it stores the dismissal, which ends the offer.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { enableWebPushNotifications } from "@/core/notifications/push";
import { IS_APPLE_SAFARI, isPWA } from "@/core/platform";
import { usePress } from "@/core/press";
import { ASSET_PREFIX, WEB_PUSH_PUBLIC_KEY } from "@/core/settings";
import { storage } from "@/core/storage";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { getWebPushPromptState } from "./prompt-state";

const DISMISSED_KEY = "web_push_prompt_dismissed";

const TEXTS = {
  enable: "برای دریافت اعلان‌های تیکسابانک، اعلان‌ها را فعال کنید.",
  addToHomeScreen:
    "برای دریافت اعلان‌ها، از دکمه Share گزینه Add to Home Screen را بزنید و تیکسابانک را از صفحه اصلی گوشی باز کنید.",
};

/**
 * Without a public key the answer is "hidden" even in Safari. The "in" test comes first because
 * reading Notification where it doesn't exist would throw.
 */
const getPromptState = () =>
  getWebPushPromptState({
    isSafari: IS_APPLE_SAFARI && WEB_PUSH_PUBLIC_KEY !== "",
    isStandalone: isPWA,
    permission: "Notification" in window ? Notification.permission : undefined,
  });

/** Offers notifications once; whoever closes it isn't asked again on this device. */
export function WebPushBottomSheet() {
  // Kept from the first render, so granting permission doesn't change the text and buttons while
  // the sheet is still closing.
  const [state] = useState(getPromptState);
  // Starts as true so that nothing flashes up before the storage has answered.
  const [isDismissed, setIsDismissed] = useState(true);
  const sheet = useRef<CommonBottomSheetRef>(null);
  const isVisible = state !== "hidden" && !isDismissed;

  // Only a stored "1" counts as dismissed. If reading fails, the prompt is shown rather than lost.
  useEffect(() => {
    if (state === "hidden") return;
    storage.getItem(DISMISSED_KEY, "local").then(
      (value) => setIsDismissed(value === "1"),
      () => setIsDismissed(false),
    );
  }, [state]);

  // Kept apart from the lookup, because the sheet exists only after the render in which isVisible
  // became true.
  useEffect(() => {
    if (isVisible) sheet.current?.present();
  }, [isVisible]);

  const dismiss = () => sheet.current?.dismiss();
  const { onePress, isRunning } = usePress();
  // Closes the sheet whether enabling worked or failed; the caught error keeps the chain going to
  // dismiss.
  const enable = () =>
    enableWebPushNotifications()
      .catch(() => undefined)
      .then(dismiss);

  if (!isVisible) return null;
  return (
    <CommonBottomSheet
      ref={sheet}
      title="اعلان‌ها"
      enabledContentSize
      onClose={() => {
        setIsDismissed(true);
        // If this write fails, the prompt stays away until the component is next mounted.
        storage.setItem(DISMISSED_KEY, "1", "local").catch(() => undefined);
      }}
      footerComponent={(props) => (
        <BottomSheetFooter {...props}>
          {state === "enable" ? (
            <View style={styles.buttons}>
              <SecondaryButton onPress={dismiss} style={styles.later}>
                بعدا
              </SecondaryButton>
              <PrimaryButton isLoading={isRunning} onPress={() => onePress(enable)} style={styles.enable}>
                فعال‌سازی
              </PrimaryButton>
            </View>
          ) : (
            <PrimaryButton onPress={dismiss} style={styles.whole}>
              متوجه شدم
            </PrimaryButton>
          )}
        </BottomSheetFooter>
      )}
    >
      <View style={styles.body}>
        <MemoizeImage source={`${ASSET_PREFIX}/icons/pages/interactive-card.svg`} style={styles.picture} />
        <Body2 style={styles.text}>{TEXTS[state]}</Body2>
      </View>
    </CommonBottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: "center", gap: vs(16), paddingBottom: vs(16) },
  picture: { width: vs(128), height: vs(128) },
  text: { textAlign: "center" },
  buttons: { width: "100%", flexDirection: "row", gap: vs(8) },
  later: { flex: 2 },
  enable: { flex: 3 },
  whole: { width: "100%" },
});
