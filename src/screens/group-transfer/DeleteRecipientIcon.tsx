import { usePress } from "@/core/press";
import { PressableIcon } from "@/design/controls/FormInput";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { Delete } from "@/icons/Delete";
import { useRemoveGroupTransferRecipientMutation } from "./queries";

interface DeleteRecipientIconProps {
  trackingId: string;
  recipientIdentifier: string;
  recipientName: string;
}

export function DeleteRecipientIcon({ trackingId, recipientIdentifier, recipientName }: DeleteRecipientIconProps) {
  const { mutateAsync: remove, isPending } = useRemoveGroupTransferRecipientMutation();
  const { onePress } = usePress();
  return (
    <PressableIcon
      aria-label={`حذف مقصد ${recipientName}`}
      aria-busy={isPending}
      disabled={isPending}
      onPress={() => void onePress(() => remove({ payload: { trackingId, recipientIdentifier } }))}
    >
      {isPending ? <AnimatedLoader mode="dark" /> : <Delete />}
    </PressableIcon>
  );
}
