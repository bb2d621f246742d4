import { Image } from "react-native";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import type { ReceiptImageProps } from "./ReceiptImage";

const isDrawing = (address: string) => /\.svg$/i.test(address.replace(/[?#].*/, ""));

/**
 * The app's usual image view keeps photos in graphics memory, from where Android copies nothing onto the saved receipt:
 * saving would fail. React Native's own view doesn't, but it knows no SVG.
 */
export function ReceiptImage({ source, style }: ReceiptImageProps) {
  if (!source || isDrawing(source)) return <MemoizeImage source={source} contentFit="contain" style={style} />;
  return <Image source={{ uri: source }} resizeMode="contain" accessibilityLabel="" style={style} />;
}
