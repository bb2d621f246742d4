import { IconButton } from "@/design/controls/Button";
import { Filter } from "@/icons/Filter";
import { FilterOn } from "@/icons/FilterOn";

interface FilterButtonProps {
  /** The list leaves something out. */
  isOn: boolean;
  onPress: () => void;
}

/** The header button of a list that leads to its filters. */
export function FilterButton({ isOn, onPress }: FilterButtonProps) {
  const Icon = isOn ? FilterOn : Filter;
  return (
    <IconButton aria-label="فیلترها" onPress={onPress}>
      <Icon color="$P200" />
    </IconButton>
  );
}
