import { useOnePress } from "@/core/one-press";
import { PressableIcon } from "@/design/controls/FormInput";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { Delete } from "@/icons/Delete";
import { changeRecipients } from "./change-recipients";
import { useRemoveGroupTransferRecipientMutation } from "./queries";

interface DeleteRecipientIconProps {
  trackingId: string;
  recipientIdentifier: string;
  recipientName: string;
  /** The recipient is gone, or may be. */
  onDelete: () => void;
}

export function DeleteRecipientIcon({
  trackingId,
  recipientIdentifier,
  recipientName,
  onDelete,
}: DeleteRecipientIconProps) {
  const { mutateAsync: remove, isPending } = useRemoveGroupTransferRecipientMutation();
  const onePress = useOnePress();
  const press = () => changeRecipients(remove({ payload: { trackingId, recipientIdentifier } }), onDelete);
  return (
    <PressableIcon
      aria-label={`حذف مقصد ${recipientName}`}
      aria-busy={isPending}
      disabled={isPending}
      onPress={() => void onePress(press)}
    >
      {isPending ? <AnimatedLoader mode="dark" /> : <Delete />}
    </PressableIcon>
  );
}
