import { useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import type { Facing } from "@/capture/recorder-stream";
import { IS_WEB } from "@/core/platform";
import { useScreenDimensions } from "@/design/scale";
import { scanFrame, type Size } from "./scan-frame";

export type Scanner = ReturnType<typeof useScanner>;

/** The state of an open camera, of whatever kind. */
export function useScanner({ ratio = 1, facing: defaultFacing = "back" }: { ratio?: number; facing?: Facing }) {
  const window = useScreenDimensions();
  const [area, setArea] = useState<Size>();
  const [facing, setFacing] = useState<Facing>(IS_WEB ? "front" : defaultFacing);
  const [isCameraReady, setIsCameraReady] = useState(false);
  const [hasNoCamera, setHasNoCamera] = useState(false);
  const [enableTorch, setEnableTorch] = useState(false);
  return {
    /** Where the camera's picture is shown, once that is measured. */
    area,
    measureArea: ({ nativeEvent }: LayoutChangeEvent) => setArea(nativeEvent.layout),
    frame: scanFrame(window, area ?? window, ratio),
    facing,
    isCameraReady,
    setIsCameraReady,
    /** Set when the camera did not open, and cleared to try again. */
    hasNoCamera,
    setHasNoCamera,
    /** The other camera takes a moment to get ready. */
    flip: () => {
      if (!isCameraReady) return;
      setIsCameraReady(false);
      setFacing(facing === "front" ? "back" : "front");
    },
    enableTorch,
    toggleTorch: () => setEnableTorch(!enableTorch),
  };
}
