import { useFonts } from "expo-font";
import { fonts } from "@/design/theme";

/** True once the fonts are there, or can't be had: then the system's own font serves. */
export function useFontsSettled(): boolean {
  const [loaded, error] = useFonts({
    [fonts.body]: require("@/../assets/fonts/Vazirmatn-FD-Regular.ttf"),
    [fonts.heading]: require("@/../assets/fonts/Vazirmatn-FD-SemiBold.ttf"),
  });
  return loaded || error !== null;
}
