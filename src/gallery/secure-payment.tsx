/*
 * Tries out the biometric confirmation wrapper and the two ways of sharing a receipt, as an image
 * and as text. The payment is a success toast, so no money moves.
 */
import { useRef } from "react";
import { View } from "react-native";
import { withBiometricConfirmation } from "@/core/biometric-confirmation";
import { shareImage, shareText } from "@/core/share";
import { toastService } from "@/core/toast";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { Body1 } from "@/design/text";

/**
 * Wrapped once at module level, so renders share one function. The toast is the wrapped action and
 * appears only if the wrapper gets as far as calling it.
 */
const pay = withBiometricConfirmation(async () => toastService.success("پرداخت انجام شد"), { force: true });

export default function SecurePaymentGallery() {
  // Points at the receipt View that `shareImage` is handed. `collapsable={false}` there stops
  // React Native from flattening that View away, which would leave no native view behind the ref.
  // The button above swallows a rejected `pay`, so a refusal raises no unhandled rejection.
  const receipt = useRef<View>(null);
  return (
    <View style={{ gap: vs(16) }}>
      <PrimaryButton onPress={() => pay(undefined).catch(() => {})}>پرداخت با تایید</PrimaryButton>
      <View ref={receipt} collapsable={false} style={{ padding: vs(16), backgroundColor: "white" }}>
        <Body1>رسید ۱۲۳٬۴۵۶ ریال</Body1>
      </View>
      <SecondaryButton onPress={() => shareImage({ title: "رسید تراکنش", ref: receipt })}>اشتراک تصویر</SecondaryButton>
      <SecondaryButton onPress={() => shareText({ title: "رسید تراکنش", text: "رسید ۱۲۳٬۴۵۶ ریال" })}>
        اشتراک متن
      </SecondaryButton>
    </View>
  );
}
