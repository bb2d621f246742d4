import { CameraView } from "expo-camera";
import { useImperativeHandle, useRef, type Ref } from "react";
import { StyleSheet } from "react-native";
import type { CameraProps } from "./PhotoCamera";

export interface RecorderHandle {
  /** Gives the video once it has ended: by `stop`, or by itself when it has become too long. */
  record: (maxSeconds: number) => Promise<{ uri: string; mimeType: string }>;
  stop: () => void;
}

export interface RecorderProps extends CameraProps {
  ref: Ref<RecorderHandle>;
  /** In bits per second. */
  videoBitrate: number;
}

/** A camera that takes videos with sound. */
export function Recorder({ ref, ...props }: RecorderProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    record: async (maxDuration) => {
      // iPhones heed the bit rate only for a codec that is named.
      const video = await camera.current?.recordAsync({ maxDuration, codec: "avc1" });
      if (!video?.uri) throw new Error("The camera gave no video.");
      return { uri: video.uri, mimeType: "video/mp4" };
    },
    stop: () => camera.current?.stopRecording(),
  }));
  return <CameraView ref={camera} {...props} mode="video" videoQuality="480p" style={StyleSheet.absoluteFill} />;
}
