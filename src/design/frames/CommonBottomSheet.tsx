import {
  BottomSheetBackdrop,
  BottomSheetFooter,
  BottomSheetFooterContainer,
  BottomSheetModal,
  useBottomSheet,
  useBottomSheetInternal,
  type BottomSheetBackdropProps,
  type BottomSheetFooterProps,
} from "@gorhom/bottom-sheet";
import { NavigationContext } from "expo-router/react-navigation";
import {
  createContext,
  use,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
} from "react";
import { BackHandler, Pressable, StyleSheet, View } from "react-native";
import { useSheetVisit } from "@/core/place";
import { useKeyboardOpen } from "@/design/keyboard";
import { useSafeAreaInsets, useScreenDimensions, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { SheetBody, SheetContainerSlot, SheetFooterSlot, type CommonBottomSheetProps } from "./sheet-parts";
import { SheetScrollView } from "./sheet-scroll";
import { FOOTER_GUESS, sheetSnapPoints } from "./sheet-size";

/** Goes around the whole app, outside its safe area: sheets keep clear of the device's edges by themselves. */
export { BottomSheetModalProvider as SheetProvider } from "@gorhom/bottom-sheet";
export { useCommonBottomSheetActions, type CommonBottomSheetProps, type CommonBottomSheetRef } from "./sheet-parts";

const KEYBOARD_SETTLES = 400;
/** Smaller changes of the content do not move an open sheet. */
const SMALLEST_MOVE = vs(8);

/**
 * The app's one modal sheet; a ref presents and dismisses it. It takes the height of its content.
 * The browser has a simpler one of its own in `CommonBottomSheet.web.tsx`.
 */
export function CommonBottomSheet({
  ref,
  onClose,
  disableBackdropClose = false,
  full = false,
  enabledContentSize = false,
  enableDynamicSizing = false,
  snapPoints: givenSnapPoints,
  containerComponent,
  enableContentPanningGesture,
  enableHandlePanningGesture,
  onChange,
  onDismiss,
  onHardwareBack,
  ...body
}: CommonBottomSheetProps) {
  const { disableClose = false, footerComponent } = body;
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const screenHeight = useScreenDimensions().height;
  /** What is drawn in the sheet still belongs to the screen that opened it. */
  const navigation = use(NavigationContext);

  const isMeasuring = useMeasuringTime();
  const [contentHeight, onContentHeight, forgetContent] = useGrowingHeight(isMeasuring);
  const [measuredFooter, onFooterHeight, forgetFooter] = useGrowingHeight(isMeasuring);
  const footerHeight = footerComponent ? measuredFooter || FOOTER_GUESS : 0;
  const snapPoints =
    givenSnapPoints ??
    sheetSnapPoints({
      contentHeight,
      footerHeight,
      screenHeight,
      full,
      fitContent: enabledContentSize || enableDynamicSizing,
    });

  const { sheet, isOpen, present, dismiss, closeByHand, platformEvents } = useModal({
    onClose: () => {
      forgetContent();
      forgetFooter();
      onClose?.();
    },
    onDismiss,
  });
  const snapToIndex = (index: number) =>
    sheet.current?.snapToIndex(Math.max(-1, Math.min(index, snapPoints.length - 1)));
  useImperativeHandle(ref, () => ({ present, dismiss, close: dismiss, forceClose: dismiss, snapToIndex }));
  useHardwareBack(isOpen, onHardwareBack ?? closeByHand);

  return (
    <BottomSheetModal
      ref={sheet}
      {...platformEvents}
      onChange={onChange}
      stackBehavior="push"
      snapPoints={snapPoints}
      enableDynamicSizing={false}
      topInset={insets.top}
      enablePanDownToClose={!disableClose}
      enableContentPanningGesture={enableContentPanningGesture}
      enableHandlePanningGesture={enableHandlePanningGesture}
      // The app is drawn edge to edge, where the keyboard resizes no window: the sheet itself makes room for it.
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      android_keyboardInputMode="adjustPan"
      backgroundStyle={styles.background}
      handleStyle={styles.handle}
      handleIndicatorStyle={styles.handleIndicator}
      backdropComponent={disableClose || disableBackdropClose ? InertBackdrop : Backdrop}
      accessible={false}
    >
      <NavigationContext value={navigation}>
        <SheetContainerSlot container={containerComponent} actions={{ snapToContent: () => snapToIndex(0) }}>
          <KeyboardFollower>
            <SheetBody
              {...body}
              onClosePress={closeByHand}
              ScrollView={SheetScrollView}
              spaceBelow={footerHeight}
              onContentHeight={onContentHeight}
            />
            {footerComponent ? (
              <FooterContext value={<SheetFooterSlot footer={footerComponent} onHeightChange={onFooterHeight} />}>
                <BottomSheetFooterContainer footerComponent={FloatingFooter} />
              </FooterContext>
            ) : null}
          </KeyboardFollower>
        </SheetContainerSlot>
      </NavigationContext>
    </BottomSheetModal>
  );
}

/**
 * The library forgets a call that comes while its sheet mounts or slides away. This remembers what was wanted
 * last and asks again as soon as the sheet listens.
 */
function useModal({ onClose, onDismiss }: Pick<CommonBottomSheetProps, "onClose" | "onDismiss">) {
  const sheet = useRef<BottomSheetModal>(null);
  const phase = useRef<"gone" | "coming" | "up" | "leaving">("gone");
  const wanted = useRef(false);
  const [isOpen, setIsOpen] = useState(false);
  const visit = useSheetVisit();

  useEffect(
    () => () => {
      wanted.current = false;
      phase.current = "gone";
    },
    [],
  );

  const reconcile = () => {
    if (wanted.current && phase.current === "gone") {
      phase.current = "coming";
      sheet.current?.present();
    } else if (!wanted.current && phase.current === "up") {
      phase.current = "leaving";
      sheet.current?.dismiss();
    }
  };
  const closed = () => {
    setIsOpen(false);
    onClose?.();
  };

  const leave = (byHand: boolean) => {
    if (wanted.current) visit.end({ byHand });
    wanted.current = false;
    reconcile();
  };

  return {
    sheet,
    isOpen,
    present: () => {
      // Presented again while it slides away: that is one close and a new opening.
      if (phase.current === "leaving" && !wanted.current) closed();
      wanted.current = true;
      setIsOpen(true);
      visit.begin();
      reconcile();
    },
    dismiss: () => leave(false),
    closeByHand: () => leave(true),
    platformEvents: {
      onAnimate: () => {
        if (phase.current === "coming") phase.current = "up";
        reconcile();
      },
      onDismiss: () => {
        const { current: before } = phase;
        if (before === "gone") return;
        phase.current = "gone";
        // Dragged down by the user, it was still wanted.
        if (before !== "leaving") leave(true);
        if (!wanted.current) closed();
        onDismiss?.();
        reconcile();
      },
    },
  };
}

/** The listener added last is asked first, so the sheet presented last closes first. */
function useHardwareBack(isOpen: boolean, close: () => void) {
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

/** Layout wavers while the keyboard moves; what is measured then says nothing about the content. */
function useMeasuringTime() {
  const pausedUntil = useRef(0);
  const keyboardOpen = useKeyboardOpen();
  useEffect(() => {
    if (!keyboardOpen) return;
    pausedUntil.current = Infinity;
    return () => {
      pausedUntil.current = Date.now() + KEYBOARD_SETTLES;
    };
  }, [keyboardOpen]);
  return () => Date.now() >= pausedUntil.current;
}

/** An open sheet grows with what it holds but never shrinks. */
function useGrowingHeight(isMeasuring: () => boolean) {
  const [height, setHeight] = useState(0);
  const onHeight = (next: number) => {
    if (isMeasuring()) setHeight((known) => (known && next < known + SMALLEST_MOVE ? known : next));
  };
  return [height, onHeight, () => setHeight(0)] as const;
}

/** The library moves a sheet only for its own text fields; this tells it of every field in the sheet. */
function KeyboardFollower({ children }: { children: ReactNode }) {
  const { animatedKeyboardState } = useBottomSheetInternal();
  return (
    <View
      style={{ flex: 1 }}
      onFocus={({ nativeEvent: { target } }) =>
        animatedKeyboardState.set((state) => ({ ...state, target: target as unknown as number }))
      }
    >
      {children}
    </View>
  );
}

const FooterContext = createContext<ReactNode>(null);

/** The library draws the footer as a component, so this one stays the same while what it holds changes. */
function FloatingFooter(props: BottomSheetFooterProps) {
  return <BottomSheetFooter {...props}>{useContext(FooterContext)}</BottomSheetFooter>;
}

const backdrop = { opacity: 0.5, appearsOnIndex: 0, disappearsOnIndex: -1 };

function Backdrop(props: BottomSheetBackdropProps) {
  const { close } = useBottomSheet();
  const press = () => {
    // The second tap of a double one lands here; it must not close what the first has opened.
    if (props.animatedIndex.get() > -0.1) close();
  };
  return (
    <InertBackdrop {...props}>
      <Pressable role="button" aria-label="بستن" onPress={press} style={StyleSheet.absoluteFill} />
    </InertBackdrop>
  );
}

function InertBackdrop(props: BottomSheetBackdropProps & { children?: ReactNode }) {
  return <BottomSheetBackdrop {...props} {...backdrop} pressBehavior="none" accessible={false} />;
}

const useStyles = createStyles((theme) => ({
  background: { backgroundColor: theme.white, borderRadius: vs(16) },
  handle: { height: vs(8), padding: 0, backgroundColor: "transparent" },
  handleIndicator: { height: 0, backgroundColor: "transparent" },
}));
