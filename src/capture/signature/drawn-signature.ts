import { useIsFocused } from "expo-router";
import { useEffect, useEffectEvent } from "react";
import { useAuthStore } from "@/core/auth-store";

/** On its way from the page for drawing to the one that has asked for the signature. */
let drawnSignature: string | undefined;

export function stashDrawnSignatureUri(uri: string) {
  drawnSignature = uri;
}

/** Gives it once. */
export function consumeDrawnSignatureUri(): string | undefined {
  const uri = drawnSignature;
  drawnSignature = undefined;
  return uri;
}

// Nobody may be offered somebody else's signature.
useAuthStore.subscribe((now, before) => {
  if (now.sessionId !== before.sessionId) consumeDrawnSignatureUri();
});

/** Takes a drawing over when the customer comes back with one. */
export function useConsumeDrawnSignature(take: (uri: string) => void) {
  const takeDrawing = useEffectEvent(() => {
    const uri = consumeDrawnSignatureUri();
    if (uri) take(uri);
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) takeDrawing();
  }, [isFocused]);
}
