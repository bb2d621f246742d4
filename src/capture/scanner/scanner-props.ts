import type { ReactNode } from "react";
import type { CompressionOptions, PickedFile } from "@/capture/image-compression";
import type { Facing } from "@/capture/recorder-stream";

/** What a field says about its camera. */
export interface ScannerLook {
  title?: string;
  /** Near the top of the picture. */
  description?: ReactNode;
  /** Under the frame. */
  secondaryDescription?: ReactNode;
  /** Inside the frame: an outline of the document. */
  placeholder?: ReactNode;
  disableGallery?: boolean;
  disableFlipCamera?: boolean;
}

/** What a scanner field gives its camera, whatever that captures. */
export interface CaptureProps extends ScannerLook {
  /** Width over height of the frame. */
  ratio?: number;
  /** The camera to start with. */
  facing?: Facing;
  /** Cuts the photo to what was inside the frame. */
  cropEnabled?: boolean;
  /** Turns the photo afterwards, clockwise. */
  rotateDegree?: number;
  compressionOptions: CompressionOptions;
  /** A picture from the gallery is being made smaller. */
  isPicking: boolean;
  onPressOnGallery: () => void;
  onCapture: (file: Partial<PickedFile> & { uri: string }) => void;
  onClose: () => void;
}
