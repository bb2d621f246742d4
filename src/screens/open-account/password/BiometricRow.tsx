import { useController, useFormState } from "react-hook-form";
import { useBiometricsHardware } from "@/core/biometric-confirmation";
import { Switch } from "@/design/controls/Switch";
import { Row } from "@/design/frames/Row";
import { Heading2 } from "@/design/text";
import { Fingerprint } from "@/icons/Fingerprint";

/** Offers to sign in by fingerprint from now on; stands inside a `PasswordForm`. */
export function BiometricRow() {
  const { hasHardware, isEnrolled, openFingerprintSettings } = useBiometricsHardware();
  const { isValid, isSubmitting } = useFormState();
  const disabled = !isValid || isSubmitting;
  const { field } = useController({ name: "fingerprint" });
  if (!hasHardware) return null;

  const toggle = () => (isEnrolled ? field.onChange(!field.value) : openFingerprintSettings());
  return (
    <Row
      isBackdrop
      iconLead={<Fingerprint disabled={disabled} />}
      button={
        <Switch
          aria-label="فعال‌سازی اثر انگشت"
          value={Boolean(field.value)}
          disabled={disabled}
          onCheckedChange={() => void toggle()}
        />
      }
      disabled={disabled}
      onPress={() => void toggle()}
    >
      <Heading2 aria-hidden disabled={disabled}>
        فعال‌سازی اثر انگشت
      </Heading2>
    </Row>
  );
}
