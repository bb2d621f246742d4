import { Image, type ImageProps } from "expo-image";

const IMAGE_CACHE_POLICY = "memory-disk";

/** The image view for everything that is loaded from an address. Decoration unless it gets a label. */
export function MemoizeImage(props: ImageProps) {
  return <Image cachePolicy={IMAGE_CACHE_POLICY} accessibilityLabel={props.alt ?? ""} {...props} />;
}
