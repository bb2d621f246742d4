import { CameraView } from "expo-camera";
import type { ImageManipulatorContext } from "expo-image-manipulator";
import { useImperativeHandle, useRef, type Ref } from "react";
import { StyleSheet } from "react-native";
import { deleteCapture, leavingNoPicture } from "@/capture/captured-files";
import { compressImage, editImage, holding, type CompressionOptions } from "@/capture/image-compression";
import type { Facing } from "@/capture/recorder-stream";
import type { cropToFrame, Size } from "./scan-frame";

export interface PhotoEdit {
  /** What to keep of a picture of this size. */
  crop?: (picture: Size) => ReturnType<typeof cropToFrame>;
  /** Clockwise; applied last. */
  rotateDegree?: number;
  compressionOptions: CompressionOptions;
}

export interface PhotoCameraHandle {
  /** Gives the finished photo as a data URI, and its size in bytes. */
  takePhoto: (edit: PhotoEdit) => Promise<{ uri: string; fileSize: number }>;
}

/** What every camera's view is told, and tells. */
export interface CameraProps {
  facing: Facing;
  enableTorch: boolean;
  onCameraReady: () => void;
  onMountError: () => void;
}

export interface PhotoCameraProps extends CameraProps {
  ref: Ref<PhotoCameraHandle>;
}

/** Where memory is short, Android makes the photo up to four times smaller. */
const TAKEN = { quality: 0.8, shutterSound: false, maxDownsampling: 4 } as const;

export function PhotoCamera({ ref, ...props }: PhotoCameraProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    takePhoto: async ({ compressionOptions, ...edit }) => {
      const photo = await camera.current?.takePictureAsync(TAKEN);
      if (!photo) throw new Error("The camera has closed.");
      return leavingNoPicture(async () => {
        const upright = await editImage(photo.uri).finally(() => deleteCapture(photo.uri));
        const cut = await holding(upright, () => editImage(upright, (editing) => cutAndTurn(editing, upright, edit)));
        return holding(cut, () => compressImage(cut, compressionOptions));
      });
    },
  }));
  return <CameraView ref={camera} {...props} style={StyleSheet.absoluteFill} />;
}

function cutAndTurn(
  editing: ImageManipulatorContext,
  { width, height }: Size,
  { crop, rotateDegree }: Omit<PhotoEdit, "compressionOptions">,
) {
  // Some cameras hand over a picture that lies on its side, whatever their view shows.
  const isOnItsSide = Boolean(rotateDegree) && width > height;
  if (isOnItsSide) editing.rotate(90);
  if (crop) editing.crop(crop(isOnItsSide ? { width: height, height: width } : { width, height }));
  if (rotateDegree) editing.rotate(rotateDegree);
}
