/*
 * Puts a second, larger mountain on the grey photo card.
 */
import { greys, Mountain, PhotoCard } from "./PhotoCard";

export function UploadSignPlaceholder() {
  return (
    <PhotoCard {...greys}>
      <Mountain color={greys.middle} />
    </PhotoCard>
  );
}
