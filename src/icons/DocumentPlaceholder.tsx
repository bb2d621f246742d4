/*
 * Feeds three secondary shades of the theme to the photo card, and gives the mountain the card's
 * middle shade.
 */
import { useTheme } from "@/design/styles";
import { Mountain, PhotoCard } from "./PhotoCard";

export function DocumentPlaceholder() {
  const { secondary800, secondary700, secondary500 } = useTheme();
  return (
    <PhotoCard soft={secondary800} middle={secondary700} strong={secondary500}>
      <Mountain color={secondary700} />
    </PhotoCard>
  );
}
