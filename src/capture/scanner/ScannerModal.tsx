/*
 * Draws the full-screen surroundings that a capture needs, around a camera view and a main button
 * given by the caller. The camera fills the bottom layer, over which come the frame with its
 * texts, the footer and the header. `processing` replaces the middle layers with a black cover,
 * and `hasNoCamera` replaces the camera with a retry message. The state lives in the `scanner`
 * object, which is fed by the layout and the buttons here and read again by each part.
 */
import { StatusBar } from "expo-status-bar";
import { Fragment, type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { IS_IOS, IS_WEB } from "@/core/platform";
import { endPress } from "@/core/press-rest";
import { IconButton } from "@/design/controls/Button";
import { Header } from "@/design/frames/Header";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { HEADER_HEIGHT, PAGE_PX, useSafeAreaInsets, vs } from "@/design/scale";
import { createStyles, ThemeProvider } from "@/design/styles";
import { Body2, Heading1 } from "@/design/text";
import { Cross } from "@/icons/Cross";
import { FlashLightOff } from "@/icons/FlashLightOff";
import { FlashLightOn } from "@/icons/FlashLightOn";
import { Flip } from "@/icons/Flip";
import { Photo } from "@/icons/Photo";
import { FullScreen } from "./FullScreen";
import { FrameMask } from "./FrameMask";
import type { ScannerLook } from "./scanner-props";
import type { Scanner } from "./useScanner";

interface ScannerModalProps extends ScannerLook {
  /**
   * Belongs to the caller, whose camera callbacks change it as well, so nothing here may keep a
   * copy of its state.
   */
  scanner: Scanner;
  /** The camera's view; fills the screen. */
  children: ReactNode;
  /** In the middle of the footer. */
  mainButton: ReactNode;
  /**
   * Takes the flip button away; the gallery button depends on `disableGallery` alone.
   */
  isRecording?: boolean;
  /** It opens with the camera or not at all, and nobody learns which of the two was missing. */
  needsMicrophone?: boolean;
  /** Over the lower part of the picture. */
  progress?: ReactNode;
  /** Says what is being made of the capture, over everything; nothing can be pressed meanwhile. */
  processing?: string;
  /** Below that text. */
  processingFooter?: ReactNode;
  /**
   * Can be pressed even when no camera opened, so a picture can still be chosen then.
   */
  onPressOnGallery: () => void;
  /**
   * Used by the cross and as the screen's back action; both are withheld while `processing` is
   * set.
   */
  onClose: () => void;
}

/** A camera with a clear frame for what is to be captured. */
export function ScannerModal({ processing, needsMicrophone = false, onClose, ...props }: ScannerModalProps) {
  // What isn't taken out above stays together in `props`, because `Frame` and `Footer` receive it
  // whole.
  const { title, scanner, children } = props;
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  // It comes and goes like a page.
  useEffect(() => {
    endPress();
    // Handed back as the clean-up, so the same call is made on leaving as on arriving; the empty
    // dependency list keeps it from running on other renders.
    return endPress;
  }, []);
  // An iPhone's camera says once only that it is ready, so each side gets a view of its own. Android says it for each
  // side, and there the old view would switch the new one's camera off as it goes.
  const viewOfSide = IS_IOS ? scanner.facing : undefined;
  // Icon and label name what a press will do, not the present state: with the torch on, the button
  // offers to turn it off.
  const torch = scanner.enableTorch ? { Icon: FlashLightOff, label: "خاموش کردن چراغ" } : turnOn;
  // The order of the children is the order of the layers. The camera stays mounted beneath the
  // processing cover, because the photo or video being waited for still comes from it. The header
  // comes last, so its title remains visible above the cover.
  return (
    <FullScreen title={title} onBack={processing ? undefined : onClose}>
      <StatusBar style="light" />
      <ThemeProvider name="light">
        <View style={styles.screen}>
          <View onLayout={scanner.measureArea} style={StyleSheet.absoluteFill}>
            {scanner.hasNoCamera ? (
              <NoCamera needsMicrophone={needsMicrophone} onRetry={() => scanner.setHasNoCamera(false)} />
            ) : (
              <Fragment key={viewOfSide}>{children}</Fragment>
            )}
          </View>
          {processing ? (
            <View style={styles.processing}>
              <Body2 color="$white">{processing}</Body2>
              <AnimatedLoader />
              {props.processingFooter ? <View style={styles.processingFooter}>{props.processingFooter}</View> : null}
            </View>
          ) : (
            <>
              {scanner.hasNoCamera ? null : <Frame {...props} />}
              {props.progress}
              <Footer {...props} />
            </>
          )}
          <View style={[styles.top, { paddingTop: top }, processing ? null : styles.shade]}>
            <Header
              style={styles.header}
              right={
                <Heading1 isHeading numberOfLines={1} color="$white" style={styles.title}>
                  {title}
                </Heading1>
              }
              left={
                processing ? null : (
                  <>
                    {!IS_WEB && scanner.facing === "back" ? (
                      <IconButton aria-label={torch.label} onPress={scanner.toggleTorch}>
                        <torch.Icon color="white" />
                      </IconButton>
                    ) : null}
                    <IconButton aria-label="بستن" onPress={onClose}>
                      <Cross color="$white" />
                    </IconButton>
                  </>
                )
              }
            />
          </View>
        </View>
      </ThemeProvider>
    </FullScreen>
  );
}

/**
 * Stands below its use, which works because it is read only when `ScannerModal` renders, after the
 * whole module has run.
 */
const turnOn = { Icon: FlashLightOn, label: "روشن کردن چراغ" };

/**
 * Stands in the camera's place. Retrying sets `hasNoCamera` back to false, which mounts the
 * children afresh and so gives the camera a new chance to open.
 */
function NoCamera({ needsMicrophone, onRetry }: { needsMicrophone: boolean; onRetry: () => void }) {
  const styles = useStyles();
  // The camera reports one failure for both devices, so with a microphone involved the text has to
  // name the two.
  const message = needsMicrophone
    ? "دوربین یا میکروفون باز نشد.\nدسترسی برنامه به هر دو را بررسی کنید."
    : "دوربین باز نشد.\nدسترسی برنامه به آن را بررسی کنید.";
  return (
    <View style={styles.noCamera}>
      <View style={styles.message}>
        <RetryErrorState message={message} onRetry={onRetry} />
      </View>
    </View>
  );
}

/**
 * Leaves out what `ScannerModal` takes from its props for itself and therefore doesn't pass on.
 */
type PartProps = Omit<ScannerModalProps, "processing" | "needsMicrophone" | "onClose">;

/**
 * Lays the mask, the placeholder and the two texts over the camera. The texts and the placeholder
 * let touches through, so they can't block what lies beneath them.
 */
function Frame({ scanner, description, secondaryDescription, placeholder }: PartProps) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  // `area` is empty until the first layout, and the mask waits for it. `frame` can be read from
  // the start and is used directly as a position on the screen: with y 200 and height 400, the
  // second text begins at 600 plus the gap.
  const { frame, area } = scanner;
  return (
    <>
      {area ? <FrameMask area={area} frame={frame} /> : null}
      <View style={[styles.placeholder, { top: frame.y, left: frame.x, width: frame.width, height: frame.height }]}>
        {placeholder}
      </View>
      <View style={[styles.description, { top: HEADER_HEIGHT + top + vs(16) }]}>{description}</View>
      <View style={[styles.secondaryDescription, { top: frame.y + frame.height + vs(16) }]}>
        {secondaryDescription}
      </View>
    </>
  );
}

/**
 * Keeps three places in a row. Where flipping or the gallery isn't offered, an empty `IconButton`
 * holds the place, since `space-between` would otherwise push the main button out of the middle.
 */
function Footer({ scanner, mainButton, isRecording, disableFlipCamera, disableGallery, onPressOnGallery }: PartProps) {
  const styles = useStyles();
  // Added to the gap below the buttons, so that they stay clear of the system's own area at the
  // screen's edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { bottom: bottom + vs(16) }]}>
      {disableFlipCamera || isRecording || scanner.hasNoCamera ? (
        <IconButton />
      ) : (
        <IconButton bordered aria-label="چرخش دوربین" disabled={!scanner.isCameraReady} onPress={scanner.flip}>
          <Flip color="$white" />
        </IconButton>
      )}
      {scanner.hasNoCamera ? null : mainButton}
      {disableGallery ? (
        <IconButton />
      ) : (
        <IconButton bordered aria-label="گالری" onPress={onPressOnGallery}>
          <Photo color="$white" />
        </IconButton>
      )}
    </View>
  );
}

/**
 * `processing` needs its solid background to hide the live camera under it. `top` has no
 * background of its own: `shade` is added only while the picture shows, as the cover is dark
 * already.
 */
const useStyles = createStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme.black },
  top: { position: "absolute", top: 0, left: 0, right: 0 },
  shade: { backgroundColor: theme.darkAlpha10 },
  header: { backgroundColor: "transparent" },
  title: { flex: 1, marginRight: vs(12) },
  placeholder: {
    position: "absolute",
    padding: vs(16),
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  description: { position: "absolute", left: PAGE_PX, right: PAGE_PX, alignItems: "center", pointerEvents: "none" },
  secondaryDescription: { position: "absolute", left: vs(32), right: vs(32), pointerEvents: "none" },
  footer: {
    position: "absolute",
    left: 0,
    right: 0,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: vs(PAGE_PX * 2),
  },
  noCamera: { flex: 1, justifyContent: "center", padding: vs(32) },
  message: { borderRadius: vs(16), backgroundColor: theme.white },
  processing: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    gap: vs(16),
    backgroundColor: theme.black,
  },
  processingFooter: { position: "absolute", bottom: 0, left: 0, right: 0, padding: PAGE_PX },
}));
