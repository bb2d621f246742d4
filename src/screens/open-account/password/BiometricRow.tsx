import { useController, useFormState } from "react-hook-form";
import { useBiometricsHardware } from "@/core/biometric-confirmation";
import { Switch } from "@/design/controls/Switch";
import { Row } from "@/design/frames/Row";
import { Heading2 } from "@/design/text";
import { Fingerprint } from "@/icons/Fingerprint";

/** Offers to sign in by fingerprint from now on; stands inside a `PasswordForm`. */
export function BiometricRow() {
  const { hasHardware, isEnrolled, openFingerprintSettings } = useBiometricsHardware();
  const { isValid } = useFormState();
  const { field } = useController({ name: "fingerprint" });
  if (!hasHardware) return null;

  const toggle = () => (isEnrolled ? field.onChange(!field.value) : openFingerprintSettings());
  return (
    <Row
      role="group"
      iconLead={<Fingerprint disabled={!isValid} />}
      button={
        <Switch
          aria-label="فعال‌سازی اثر انگشت"
          value={Boolean(field.value)}
          disabled={!isValid}
          onCheckedChange={() => void toggle()}
        />
      }
      disabled={!isValid}
      onPress={() => void toggle()}
    >
      <Heading2 disabled={!isValid}>فعال‌سازی اثر انگشت</Heading2>
    </Row>
  );
}
