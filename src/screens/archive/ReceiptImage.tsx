import type { ImageStyle } from "react-native";
import { MemoizeImage } from "@/design/frames/MemoizeImage";

export interface ReceiptImageProps {
  /** Its address. */
  source: string | undefined;
  style: ImageStyle;
}

/** A picture that is drawn on the saved receipt as well. */
export function ReceiptImage(props: ReceiptImageProps) {
  return <MemoizeImage {...props} contentFit="contain" />;
}
