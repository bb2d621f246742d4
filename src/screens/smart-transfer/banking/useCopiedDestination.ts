import { getStringAsync } from "expo-clipboard";
import { useIsFocused } from "expo-router";
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import { AppState, type AppStateStatus } from "react-native";
import { isSheetOpen } from "@/core/place";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import type { IdentifierInquiryResult } from "@/screens/info/api";
import { extractDestination } from "@/screens/smart-transfer/destination";
import { useLookupCopiedDestinationMutation } from "@/screens/smart-transfer/queries";
import { usePaymentIdentifierPattern } from "@/screens/smart-transfer/useRecipientIdentifierLookup";

/** A destination from the clipboard whose owner the bank knows. */
export interface CopiedDestinationOffer {
  identifier: string;
  queryInfo: IdentifierInquiryResult;
}

export interface CopiedDestinationOptions {
  onConfirm: (offer: CopiedDestinationOffer) => void;
  /** What the destination field holds. */
  currentIdentifier: string;
  /** What the fields hold is on its way to the bank. */
  isBusy: boolean;
}

/** Screens slide in for about this long; reading the clipboard meanwhile would make them stutter. */
const SETTLED_AFTER_MS = 400;

const settle = () => new Promise((resolve) => setTimeout(() => requestAnimationFrame(resolve), SETTLED_AFTER_MS));
const bare = (identifier: string) => identifier.replaceAll(/\s/g, "").toUpperCase();

/** Looks for a destination on the clipboard whenever the screen or the app comes to the front. */
export function useCopiedDestination({
  onConfirm,
  currentIdentifier,
  isBusy,
  sheetRef,
}: CopiedDestinationOptions & { sheetRef: RefObject<CommonBottomSheetRef | null> }) {
  const isFocused = useIsFocused();
  const pattern = usePaymentIdentifierPattern();
  const { mutateAsync: lookUp } = useLookupCopiedDestinationMutation();
  const [destinationInfo, setDestinationInfo] = useState<CopiedDestinationOffer | null>(null);
  const declined = useRef(new Set<string>());

  const isOffering = useEffectEvent(() => destinationInfo !== null);
  const isUnwanted = useEffectEvent(
    (value: string) =>
      isBusy || isSheetOpen() || declined.current.has(value) || bare(value) === bare(currentIdentifier),
  );

  useEffect(() => {
    if (!isFocused || !pattern) return;
    let isInFront = true;
    let isChecking = false;

    const check = async () => {
      if (isChecking || isOffering()) return;
      isChecking = true;
      try {
        await settle();
        const text = isInFront ? await getStringAsync() : "";
        const destination = extractDestination(text, pattern);
        if (!isInFront || !destination || isUnwanted(destination.value)) return;
        const { data } = await lookUp({ payload: destination });
        if (!isInFront || !data.data?.owners?.length || isUnwanted(destination.value)) return;
        setDestinationInfo({ identifier: destination.value, queryInfo: data.data });
      } catch {
        // Without a clipboard or an answer there is nothing to offer.
      } finally {
        isChecking = false;
      }
    };

    void check();
    // An iPhone asks whether the app may paste, and that question alone makes the app inactive and active again.
    let leftAs: AppStateStatus | undefined;
    const listener = AppState.addEventListener("change", (state) => {
      if (state === "active") {
        if (leftAs !== "inactive") void check();
        leftAs = undefined;
      } else if (leftAs !== "background") {
        leftAs = state;
      }
    });
    return () => {
      isInFront = false;
      listener.remove();
      setDestinationInfo(null);
    };
  }, [isFocused, pattern, lookUp]);

  useEffect(() => {
    if (!destinationInfo) return;
    const frame = requestAnimationFrame(() => sheetRef.current?.present());
    return () => cancelAnimationFrame(frame);
  }, [destinationInfo, sheetRef]);

  return {
    destinationInfo,
    handleClose: () => setDestinationInfo(null),
    handleDecline: () => {
      if (destinationInfo) declined.current.add(destinationInfo.identifier);
    },
    handleConfirm: () => {
      if (destinationInfo) onConfirm(destinationInfo);
    },
  };
}
