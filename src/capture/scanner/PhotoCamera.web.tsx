/*
 * Takes photos in the browser by drawing the current frame of a live video onto a canvas.
 * `takePhoto` hands the video element and the edit to `drawPhoto`, which cuts and turns in a
 * single draw, and the JPEG that comes out goes on to `compressImage`.
 */
import { useImperativeHandle, useRef } from "react";
import { compressImage } from "@/capture/image-compression.web";
import type { Facing } from "@/capture/recorder-stream";
import type { PhotoCameraProps, PhotoEdit } from "./PhotoCamera";
import { StreamVideo } from "./StreamVideo.web";

/**
 * Only wishes, so a camera with another resolution can still open; `drawPhoto` therefore reads the
 * real size from the video.
 */
const SIZE = { width: { ideal: 1920 }, height: { ideal: 1080 } };

const openCamera = (facing: Facing) => {
  const facingMode = { ideal: facing === "front" ? "user" : "environment" };
  return navigator.mediaDevices.getUserMedia({ video: { facingMode, ...SIZE } });
};

export function PhotoCamera({ ref, ...props }: PhotoCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    takePhoto: async ({ compressionOptions, ...edit }) => {
      if (!video.current) throw new Error("The camera has closed.");
      return compressImage(await drawPhoto(video.current, edit), compressionOptions);
    },
  }));
  return <StreamVideo {...props} ref={video} openStream={openCamera} />;
}

/** Browsers show the picture as they hand it over, so what was in the frame is cut out as it is. */
function drawPhoto(video: HTMLVideoElement, { crop, rotateDegree = 0 }: Omit<PhotoEdit, "compressionOptions">) {
  const picture = { width: video.videoWidth, height: video.videoHeight };
  const { originX, originY, width, height } = crop?.(picture) ?? { originX: 0, originY: 0, ...picture };
  const canvas = document.createElement("canvas");
  // A crop of 900 by 450 turned by -90 needs a canvas of 450 by 900. In JavaScript -90 % 180 is
  // -90, so turns to the left count too.
  const isQuarterTurn = rotateDegree % 180 !== 0;
  canvas.width = isQuarterTurn ? height : width;
  canvas.height = isQuarterTurn ? width : height;
  const context = canvas.getContext("2d");
  context?.translate(canvas.width / 2, canvas.height / 2);
  context?.rotate((rotateDegree * Math.PI) / 180);
  // The origin now lies in the middle of the canvas, so starting at minus half the size keeps the
  // turned picture centred and within the edges.
  context?.drawImage(video, originX, originY, width, height, -width / 2, -height / 2, width, height);
  return new Promise<Blob>((resolve, reject) => {
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error("The browser drew no photo."))), "image/jpeg", 1);
  });
}
