/** Browsers hold no biometric login. */
export function FingerprintButton(_props: { onPress: () => void }) {
  return null;
}
