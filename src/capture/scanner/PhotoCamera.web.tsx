import { useEffect, useEffectEvent, useImperativeHandle, useRef } from "react";
import { compressImage } from "@/capture/image-compression.web";
import { stopStream } from "@/capture/recorder-stream.web";
import type { PhotoCameraProps, PhotoEdit } from "./PhotoCamera";

const SIZE = { width: { ideal: 1920 }, height: { ideal: 1080 } };

export function PhotoCamera({ ref, facing, onCameraReady, onMountError }: PhotoCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const show = useEffectEvent((stream: MediaStream) => {
    if (video.current) video.current.srcObject = stream;
  });
  const fail = useEffectEvent(onMountError);

  useEffect(() => {
    let stream: MediaStream | undefined;
    let isOpen = true;
    const open = async () => {
      const facingMode = { ideal: facing === "front" ? "user" : "environment" };
      const opened = await navigator.mediaDevices.getUserMedia({ video: { facingMode, ...SIZE } });
      // The customer may have turned away while the browser asked.
      if (!isOpen) return stopStream(opened);
      stream = opened;
      show(opened);
    };
    open().catch((error: unknown) => {
      console.warn("no camera", error);
      if (isOpen) fail();
    });
    return () => {
      isOpen = false;
      if (stream) stopStream(stream);
    };
  }, [facing]);

  useImperativeHandle(ref, () => ({
    takePhoto: async ({ compressionOptions: { maxWidth, maxHeight }, ...edit }) => {
      if (!video.current) throw new Error("The camera has closed.");
      return compressImage(await drawPhoto(video.current, edit), Math.max(maxWidth, maxHeight));
    },
  }));

  return (
    <video
      ref={video}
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

/** Browsers show the picture as they hand it over, so what was in the frame is cut out as it is. */
function drawPhoto(video: HTMLVideoElement, { crop, rotateDegree = 0 }: Omit<PhotoEdit, "compressionOptions">) {
  const picture = { width: video.videoWidth, height: video.videoHeight };
  const { originX, originY, width, height } = crop?.(picture) ?? { originX: 0, originY: 0, ...picture };
  const canvas = document.createElement("canvas");
  const isQuarterTurn = rotateDegree % 180 !== 0;
  canvas.width = isQuarterTurn ? height : width;
  canvas.height = isQuarterTurn ? width : height;
  const context = canvas.getContext("2d");
  context?.translate(canvas.width / 2, canvas.height / 2);
  context?.rotate((rotateDegree * Math.PI) / 180);
  context?.drawImage(video, originX, originY, width, height, -width / 2, -height / 2, width, height);
  return new Promise<Blob>((resolve, reject) => {
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error("The browser drew no photo."))), "image/jpeg", 1);
  });
}
