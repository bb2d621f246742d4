import { useEffect, useEffectEvent, type RefObject } from "react";
import type { Facing } from "@/capture/recorder-stream";
import { stopStream } from "@/capture/recorder-stream.web";
import type { CameraProps } from "./PhotoCamera";

interface StreamVideoProps extends CameraProps {
  ref: RefObject<HTMLVideoElement | null>;
  openStream: (facing: Facing) => Promise<MediaStream>;
}

/** A browser's camera, which goes out with this view. */
export function StreamVideo({ ref, facing, openStream, onCameraReady, onMountError }: StreamVideoProps) {
  const open = useEffectEvent(() => openStream(facing));
  const show = useEffectEvent((stream: MediaStream) => {
    if (ref.current) ref.current.srcObject = stream;
  });
  const fail = useEffectEvent(onMountError);

  useEffect(() => {
    let stream: MediaStream | undefined;
    let isOpen = true;
    const start = async () => {
      const opened = await open();
      // The customer may have turned away while the browser asked.
      if (!isOpen) return stopStream(opened);
      stream = opened;
      show(opened);
    };
    start().catch((error: unknown) => {
      console.warn("no camera", error);
      if (isOpen) fail();
    });
    return () => {
      isOpen = false;
      if (stream) stopStream(stream);
    };
  }, [facing]);

  return (
    <video
      ref={ref}
      autoPlay
      playsInline
      muted
      onLoadedData={onCameraReady}
      style={{
        width: "100%",
        height: "100%",
        objectFit: "cover",
        // People know their face from the mirror.
        transform: facing === "front" ? "scaleX(-1)" : undefined,
      }}
    />
  );
}
