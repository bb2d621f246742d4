import { useEffect, useEffectEvent } from "react";
import { useAppStore } from "@/core/app-store";
import { useAppUpdate } from "@/core/versions";
import { IconButton } from "@/design/controls/Button";
import { vs } from "@/design/scale";
import { Fingerprint } from "@/icons/Fingerprint";

interface FingerprintButtonProps {
  onPress: () => void;
}

/** Shows while the biometric login is on. */
export function FingerprintButton({ onPress }: FingerprintButtonProps) {
  const isEnabled = useAppStore((state) => state.biometric.enabled);
  return isEnabled ? <EagerButton onPress={onPress} /> : null;
}

/** Presses itself once after the app's start, unless a newer version waits: its sheet would lie over the prompt. */
function EagerButton({ onPress }: FingerprintButtonProps) {
  const { isLoading, hasUpdate } = useAppUpdate();
  const isReady = !isLoading && !hasUpdate;

  const offer = useEffectEvent(() => {
    if (!useAppStore.getState().bioRequested) onPress();
  });
  useEffect(() => {
    if (isReady) offer();
  }, [isReady]);

  return (
    <IconButton bordered aria-label="ورود با اثر انگشت" style={{ marginTop: vs(28) }} onPress={onPress}>
      <Fingerprint color="$secondary500" />
    </IconButton>
  );
}
