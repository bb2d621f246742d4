/*
 * Wraps a chip for a horizontally scrolled row, so that dragging the row doesn't count as pressing
 * a chip.
 */
import { ChipButton } from "@/design/frames/ChipButton";
import { useHorizontalScrollDidDrag } from "@/design/frames/HorizontalScrollView";
import { vs } from "@/design/scale";

interface StarterChipProps {
  text: string;
  disabled: boolean;
  onPress: () => void;
}

/** A question that can be asked with one press. */
export function StarterChip({ text, disabled, onPress }: StarterChipProps) {
  const didDrag = useHorizontalScrollDidDrag();
  return (
    <ChipButton
      variant="filled"
      disabled={disabled}
      onPress={() => {
        // When the hook gives no function, the optional call yields `undefined` and the press goes
        // through.
        if (!didDrag?.()) onPress();
      }}
      style={{ height: 48, minHeight: 48, flexShrink: 0 }}
      textStyle={{ fontSize: vs(14) }}
    >
      {text}
    </ChipButton>
  );
}
