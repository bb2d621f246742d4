import { navigateToArchive } from "@/core/navigation";
import { IconButton } from "@/design/controls/Button";
import { History } from "@/icons/History";
import type { ArchiveServiceTypeEnum } from "./api";

type ArchiveHeaderButtonProps =
  | { serviceType: keyof typeof ArchiveServiceTypeEnum; onPress?: () => void }
  | { serviceType?: undefined; onPress: () => void };

/** The header button that leads to a service's receipts, or to a list of the screen's own. */
export function ArchiveHeaderButton({ serviceType, onPress }: ArchiveHeaderButtonProps) {
  const open = () => {
    if (onPress) onPress();
    else if (serviceType) navigateToArchive(serviceType);
  };
  return (
    <IconButton aria-label="بایگانی" onPress={open}>
      <History color="$primary" />
    </IconButton>
  );
}
