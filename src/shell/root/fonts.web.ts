/** The page itself loads the fonts (public/index.html), side by side with the scripts. */
export function useFontsSettled(): boolean {
  return true;
}
