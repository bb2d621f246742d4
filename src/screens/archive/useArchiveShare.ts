/*
 * Prepares a receipt for leaving the app as an image or as text. The caller attaches `contentRef`
 * and `headingOpacity` to the receipt view; taking a picture switches that view to its picture
 * look, captures it and switches it back.
 */
import { useRef, useState } from "react";
import type { View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { usePress } from "@/core/press";
import { shareImage, shareText as shareAsText } from "@/core/share";
import { toastService } from "@/core/toast";
import { downloadReceipt } from "./download-receipt";

const title = "رسید تراکنش";

const nextFrame = () => new Promise(requestAnimationFrame);

/** Hands a receipt on, as a picture or as text. */
export function useArchiveShare({ shareText = "" }: { shareText?: string }) {
  const contentRef = useRef<View>(null);
  const headingOpacity = useSharedValue(0);
  const [isSharing, setIsSharing] = useState(false);
  const { onePress } = usePress();

  /** Only the picture has a heading; on the screen the header names the receipt. */
  const takePicture = (send: () => Promise<void>, onDone?: () => void) =>
    onePress(async () => {
      setIsSharing(true);
      headingOpacity.set(1);
      // The shared value reaches the native view with a delay. Waiting two frames lets the heading
      // appear and the copy buttons go before the capture.
      await nextFrame();
      await nextFrame();
      // The error ends here, so the lines below run after a failure as well: the receipt returns
      // to its screen look, `onDone` is called and the loading state ends.
      try {
        await send();
      } catch (error) {
        console.error(error);
        toastService.error("خطایی رخ داده است");
      }
      headingOpacity.set(0);
      onDone?.();
      setIsSharing(false);
    });

  return {
    contentRef,
    headingOpacity,
    isSharing,
    // Text needs no capture, so neither the heading nor `isSharing` is touched.
    handleShareText: (onDone?: () => void) =>
      onePress(async () => {
        await shareAsText({ title, text: shareText });
        onDone?.();
      }),
    handleShareImage: (onDone?: () => void) => takePicture(() => shareImage({ title, ref: contentRef }), onDone),
    handleDownloadImage: () => takePicture(() => downloadReceipt(contentRef)),
  };
}
