/*
 * Shows alerts, badges, a templated text and a retry state side by side, with awkward input among
 * the ordinary: a hint without text, colour or icon, a template variable that is zero, and a
 * placeholder with no variable at all.
 */
import { useState } from "react";
import { View } from "react-native";
import { Alert, HintAlert } from "@/design/frames/Alert";
import { Badge } from "@/design/frames/Badge";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { TemplatedText } from "@/design/frames/TemplatedText";
import { vs } from "@/design/scale";

/**
 * Serves the alerts and the badges; the badges add "neutral" to it.
 */
const variants = ["info", "warning", "success", "danger"] as const;

export default function AlertsGallery() {
  const [isRetrying, setIsRetrying] = useState(false);
  return (
    <>
      {variants.map((variant) => (
        <Alert key={variant} variant={variant} value="تغییر رمز کارت تا ۲۴ ساعت دیگر در همه درگاه‌ها اعمال می‌شود." />
      ))}
      <Alert hideIcon value="یادداشتی بدون آیکن" />
      <HintAlert hint={{ text: "راهنمای سرور با آیکن خودش", color: "success", icon: "Gift" }} />
      <HintAlert hint={{ text: "" }} />

      <View style={{ flexDirection: "row", flexWrap: "wrap", gap: vs(8) }}>
        {[...variants, "neutral"].map((variant) => (
          <Badge key={variant} variant={variant} title="به زودی" />
        ))}
      </View>

      <TemplatedText
        template="با انجام این ماموریت {{points}} امتیاز و {{cash}} ریال بگیرید؛ {{missing}}"
        variables={{ points: 0, cash: "۲۰٬۰۰۰" }}
      />

      <RetryErrorState
        message="در برقراری ارتباط مشکلی پیش آمده است"
        isRetrying={isRetrying}
        onRetry={() => {
          // Set before the timer starts, so the waiting look appears at once.
          setIsRetrying(true);
          // Plays a request that ends after two seconds, which brings the state back to where it
          // can be retried.
          setTimeout(() => setIsRetrying(false), 2000);
        }}
      />
    </>
  );
}
