import type { BottomSheetModal } from "@gorhom/bottom-sheet";
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { BackHandler } from "react-native";
import { useSheetVisit } from "@/core/place";
import { layerOf } from "./sheet-layer";
import type { CommonBottomSheetProps } from "./sheet-parts";

type SheetEvents = Pick<CommonBottomSheetProps, "onClose" | "onChange" | "onDismiss">;

/**
 * The library forgets a call that comes while its sheet mounts or slides away. This remembers what was wanted
 * last and asks again as soon as the sheet listens.
 */
export function useModal(events: SheetEvents) {
  const ref = useRef<BottomSheetModal>(null);
  const phase = useRef<"gone" | "coming" | "up" | "leaving">("gone");
  const wanted = useRef(false);
  const [isOpen, setIsOpen] = useState(false);
  const visit = useSheetVisit();
  const [containerComponent] = useState(() => layerOf(visit.sheetId));

  // A sheet that slides away gets no new props from the library, and would call the functions of an older drawing.
  const latest = useRef(events);
  useLayoutEffect(() => {
    latest.current = events;
  });

  useLayoutEffect(
    () => () => {
      // The library closes a sheet whose screen is gone, but not while the keyboard is closing too. So it is told to.
      if (phase.current !== "gone") ref.current?.dismiss();
      wanted.current = false;
      phase.current = "gone";
    },
    [],
  );

  const reconcile = () => {
    if (wanted.current && phase.current === "gone") {
      phase.current = "coming";
      ref.current?.present();
    } else if (!wanted.current && phase.current === "up") {
      phase.current = "leaving";
      ref.current?.dismiss();
    }
  };
  const arrive = () => {
    if (phase.current === "coming") phase.current = "up";
    reconcile();
  };
  const leave = (byHand: boolean) => {
    if (wanted.current) visit.end({ byHand });
    wanted.current = false;
    setIsOpen(false);
    reconcile();
  };

  return {
    isOpen,
    present: () => {
      // Presented again while it slides away: that is one close and a new opening.
      if (phase.current === "leaving" && !wanted.current) latest.current.onClose?.();
      wanted.current = true;
      setIsOpen(true);
      visit.begin();
      reconcile();
    },
    dismiss: () => leave(false),
    closeByHand: () => leave(true),
    modal: {
      ref,
      containerComponent,
      onAnimate: (_from: number, to: number) => {
        arrive();
        // Dragged down by the customer, or closed by a press beside it.
        if (to === -1 && phase.current === "up") leave(true);
      },
      onChange: (index: number) => {
        // `onAnimate` isn't called on phones that are set to reduce motion.
        if (index >= 0) arrive();
        latest.current.onChange?.(index);
      },
      onDismiss: () => {
        const { current: before } = phase;
        if (before === "gone") return;
        phase.current = "gone";
        if (before !== "leaving") leave(true);
        if (!wanted.current) latest.current.onClose?.();
        latest.current.onDismiss?.();
        reconcile();
      },
    },
  };
}

/** The listener added last is asked first, so the sheet presented last closes first. */
export function useHardwareBack(isOpen: boolean, close: () => void) {
  const onBack = useEffectEvent(() => {
    close();
    return true;
  });
  useEffect(() => {
    if (!isOpen) return;
    const listener = BackHandler.addEventListener("hardwareBackPress", () => onBack());
    return () => listener.remove();
  }, [isOpen]);
}
