import { CameraView } from "expo-camera";
import { ImageManipulator } from "expo-image-manipulator";
import { useImperativeHandle, useRef, type Ref } from "react";
import { StyleSheet } from "react-native";
import { compressImage, type CompressionOptions } from "@/capture/image-compression";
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

export function PhotoCamera({ ref, ...props }: PhotoCameraProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    takePhoto: async ({ crop, rotateDegree, compressionOptions }) => {
      const photo = await camera.current?.takePictureAsync({ quality: 0.8, shutterSound: false });
      if (!photo) throw new Error("The camera has closed.");
      if (!crop && !rotateDegree) return compressImage(photo.uri, compressionOptions);
      const picture = await ImageManipulator.manipulate(photo.uri).renderAsync();
      const edited = ImageManipulator.manipulate(picture);
      // Some cameras hand over a picture that lies on its side, whatever their view shows.
      const isOnItsSide = Boolean(rotateDegree) && picture.width > picture.height;
      if (isOnItsSide) edited.rotate(90);
      const { width, height } = picture;
      if (crop) edited.crop(crop(isOnItsSide ? { width: height, height: width } : { width, height }));
      if (rotateDegree) edited.rotate(rotateDegree);
      return compressImage(await edited.renderAsync(), compressionOptions);
    },
  }));
  return <CameraView ref={camera} {...props} style={StyleSheet.absoluteFill} />;
}
