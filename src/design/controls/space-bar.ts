import { IS_WEB } from "@/core/platform";

/** In a browser the space bar presses only buttons; checkboxes, switches and the like need this beside `onPress`. */
export function pressBySpaceBar(press: () => void) {
  if (!IS_WEB) return null;
  return {
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (event.key !== " ") return;
      event.preventDefault();
      press();
    },
  };
}
