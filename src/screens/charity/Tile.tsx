import { type Href, router } from "expo-router";
import { Pressable, type PressableProps } from "react-native";
import { useHorizontalScrollDidDrag } from "@/design/frames/HorizontalScrollView";

/** Opens a page when it is pressed, but not when the mouse only let go of the strip that it stands in. */
export function Tile({ href, ...props }: PressableProps & { href: Href }) {
  const didDrag = useHorizontalScrollDidDrag();
  const open = () => {
    if (!didDrag?.()) router.navigate(href);
  };
  return <Pressable role="button" {...props} onPress={open} />;
}
