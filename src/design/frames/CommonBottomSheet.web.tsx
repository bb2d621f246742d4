import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from "react";
import { Modal, Pressable, ScrollView, StyleSheet, View, type ViewStyle } from "react-native";
import { enterSheet } from "@/core/browser-history.web";
import { useSheetVisit } from "@/core/place";
import { vs, WEB_MAX_WIDTH } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { useAttention } from "./sheet-attention";
import { SheetBody, SheetContainerSlot, SheetFooterSlot, type CommonBottomSheetProps } from "./sheet-parts";
import { BELOW_CONTENT } from "./sheet-size";

export { useCommonBottomSheetActions, type CommonBottomSheetProps, type CommonBottomSheetRef } from "./sheet-parts";

/** The browser's sheets need nothing around the app. */
export function SheetProvider({ children }: { children: ReactNode }) {
  return children;
}

/**
 * The browser's twin of the phone's sheet: no dragging, and the browser's own layout sizes it, so it stands at its
 * right height from the first picture on.
 */
export function CommonBottomSheet({
  ref,
  onClose,
  disableBackdropClose = false,
  full = false,
  snapPoints = full ? ["60%", "100%"] : undefined,
  containerComponent,
  onChange,
  onDismiss,
  "aria-label": name,
  ...body
}: CommonBottomSheetProps) {
  const { title, disableClose = false, footerComponent } = body;
  const [snapIndex, setSnapIndex] = useState(0);
  const { stage, present, dismiss, closeByHand, onLeft } = useStages({
    onOpen: () => {
      setSnapIndex(0);
      onChange?.(0);
    },
    onClose: () => {
      onChange?.(-1);
      onClose?.();
      onDismiss?.();
    },
  });
  const snapToIndex = (index: number) => {
    if (index < 0) dismiss();
    else setSnapIndex(index);
  };
  useImperativeHandle(ref, () => ({ present, dismiss, close: dismiss, forceClose: dismiss, snapToIndex }));

  if (stage === "closed") return null;
  return (
    <Modal transparent visible aria-label={title ?? name} onRequestClose={closeByHand}>
      <Panel
        open={stage === "open"}
        onLeft={onLeft}
        height={snapPoints?.[Math.min(snapIndex, snapPoints.length - 1)]}
        onBackdropPress={disableClose || disableBackdropClose ? undefined : closeByHand}
      >
        <SheetContainerSlot container={containerComponent} actions={{ snapToContent: () => snapToIndex(0) }}>
          <SheetBody {...body} onClosePress={closeByHand} ScrollView={ScrollView} spaceBelow={BELOW_CONTENT} />
          {footerComponent ? <SheetFooterSlot footer={footerComponent} /> : null}
        </SheetContainerSlot>
      </Panel>
    </Modal>
  );
}

function useStages({ onOpen, onClose }: { onOpen: () => void; onClose: () => void }) {
  const [stage, setStage] = useState<"closed" | "open" | "leaving">("closed");
  /** Several calls may come before the next drawing. */
  const now = useRef(stage);
  const leaveHistory = useRef<() => void>(undefined);
  const visit = useSheetVisit();
  useEffect(() => () => leaveHistory.current?.(), []);

  const move = (next: typeof stage) => {
    now.current = next;
    setStage(next);
  };
  const leave = (byHand: boolean) => {
    if (now.current !== "open") return;
    visit.end({ byHand });
    leaveHistory.current?.();
    move("leaving");
  };
  const closeByHand = () => leave(true);
  return {
    stage,
    dismiss: () => leave(false),
    closeByHand,
    present: () => {
      // Presented again while it slides away: that is one close and a new opening.
      if (now.current === "leaving") onClose();
      leaveHistory.current = enterSheet(closeByHand);
      visit.begin();
      move("open");
      onOpen();
    },
    onLeft: () => {
      if (now.current !== "leaving") return;
      move("closed");
      onClose();
    },
  };
}

interface PanelProps {
  open: boolean;
  /** The panel has slid out of sight. */
  onLeft: () => void;
  /** Without one the panel is as tall as its content. */
  height?: number | `${number}%`;
  onBackdropPress?: () => void;
  children: ReactNode;
}

function Panel({ open, onLeft, height, onBackdropPress, children }: PanelProps) {
  const styles = useStyles();
  const panel = useRef<View>(null);
  const backdrop = useRef<View>(null);
  useAttention(panel, open);
  useSlide(panel, backdrop, open, onLeft);
  useGrowth(panel, height === undefined);
  return (
    <View style={[styles.screen, useVisibleArea()]}>
      <View ref={panel} tabIndex={-1} style={[styles.panel, heightTransition, { height }]}>
        {children}
      </View>
      <View ref={backdrop} style={styles.backdrop}>
        <Pressable tabIndex={-1} aria-hidden onPress={onBackdropPress} style={StyleSheet.absoluteFill} />
      </View>
    </View>
  );
}

const elementOf = (view: RefObject<View | null>) => view.current as unknown as HTMLElement | null;
const timing = { duration: 250, easing: "cubic-bezier(0.2, 0, 0, 1)", fill: "both" } as const;

function useSlide(panel: RefObject<View | null>, backdrop: RefObject<View | null>, open: boolean, onLeft: () => void) {
  const animations = useRef<Animation[]>([]);
  const handleLeft = useEffectEvent(onLeft);
  useLayoutEffect(() => {
    if (animations.current.length === 0) {
      // Closed before it was drawn.
      if (!open) return handleLeft();
      const slide = elementOf(panel)?.animate({ transform: ["translateY(100%)", "none"] }, timing);
      const fade = elementOf(backdrop)?.animate({ opacity: [0, 1] }, timing);
      if (slide && fade) animations.current = [slide, fade];
      return;
    }
    animations.current.forEach((animation) => animation.reverse());
    if (open) return;
    // Not by its event: Chromium may draw no frame when a reversed animation ends, and tells of the end with the next one.
    let frame = 0;
    const look = () => {
      if (animations.current[0]?.playState === "finished") handleLeft();
      else frame = requestAnimationFrame(look);
    };
    frame = requestAnimationFrame(look);
    return () => cancelAnimationFrame(frame);
  }, [panel, backdrop, open]);
}

/** A sheet as tall as its content grows with it smoothly, and never shrinks while open. */
function useGrowth(panel: RefObject<View | null>, enabled: boolean) {
  useLayoutEffect(() => {
    const element = elementOf(panel);
    if (!element || !enabled) return;
    let height = element.offsetHeight;
    let growing = false;
    const grow = () => {
      const wanted = element.offsetHeight;
      if (growing || wanted <= height) return;
      growing = true;
      const animation = element.animate({ height: [`${height}px`, `${wanted}px`] }, { ...timing, fill: "none" });
      animation.onfinish = () => {
        growing = false;
        height = wanted;
        element.style.minHeight = `min(${height}px, 100%)`;
        grow();
      };
    };
    element.style.minHeight = `min(${height}px, 100%)`;
    const observer = new ResizeObserver(grow);
    observer.observe(element);
    return () => {
      observer.disconnect();
      element.style.minHeight = "";
    };
  }, [panel, enabled]);
}

/** What the software keyboard leaves of the window. */
function useVisibleArea() {
  const read = () => {
    const viewport = window.visualViewport;
    return viewport?.scale === 1
      ? { top: viewport.offsetTop, height: viewport.height }
      : { top: 0, height: window.innerHeight };
  };
  const [area, setArea] = useState(read);
  useEffect(() => {
    const update = () => setArea(read());
    const viewport = window.visualViewport;
    viewport?.addEventListener("resize", update);
    viewport?.addEventListener("scroll", update);
    return () => {
      viewport?.removeEventListener("resize", update);
      viewport?.removeEventListener("scroll", update);
    };
  }, []);
  return area;
}

const heightTransition = { transitionProperty: "height", transitionDuration: "250ms" } as ViewStyle;

const useStyles = createStyles((theme) => ({
  screen: { position: "absolute", left: 0, right: 0, alignItems: "center", justifyContent: "flex-end" },
  panel: {
    zIndex: 1,
    width: "100%",
    maxWidth: WEB_MAX_WIDTH,
    maxHeight: "100%",
    paddingTop: vs(8),
    borderTopLeftRadius: vs(16),
    borderTopRightRadius: vs(16),
    overflow: "hidden",
    backgroundColor: theme.white,
  },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: "rgba(0, 0, 0, 0.5)" },
}));
