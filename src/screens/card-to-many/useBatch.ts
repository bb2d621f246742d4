import { useState } from "react";
import type { Id } from "@/core/format/records";
import type { NewRecipient, TiksaTransferRecipient } from "./api";
import {
  useAddRecipientTiksaTransferMutation,
  useInitiateTiksaTransferMutation,
  useRemoveRecipientTiksaTransferMutation,
} from "./queries";

/** The transfer that the customer puts together on this page: the bank keeps it too, from the first recipient on. */
export function useBatch() {
  const initiate = useInitiateTiksaTransferMutation();
  const { mutateAsync: addRecipient, isPending: isAdding } = useAddRecipientTiksaTransferMutation();
  const removal = useRemoveRecipientTiksaTransferMutation();
  const [recipients, setRecipients] = useState<TiksaTransferRecipient[]>([]);
  const trackingId = initiate.data?.data.data.trackingId;

  const start = async () => (await initiate.mutateAsync()).data.data.trackingId;
  const without = (id: Id) => (list: TiksaTransferRecipient[]) => list.filter((one) => one.id !== id);
  return {
    trackingId,
    recipients,
    isStarting: initiate.isPending,
    /** While recipients come and go, nobody knows what the transfer costs. */
    isChanging: initiate.isPending || isAdding || removal.isPending,
    removingId: removal.isPending ? removal.variables.payload.recipientId : undefined,

    add: async (recipient: NewRecipient) => {
      const payload = { ...recipient, trackingId: trackingId ?? (await start()) };
      const added = (await addRecipient({ payload })).data.data;
      setRecipients((list) => [...without(added.id)(list), added]);
    },
    remove: async (recipientId: Id) => {
      if (!trackingId) return;
      await removal.mutateAsync({ payload: { trackingId, recipientId } });
      setRecipients(without(recipientId));
    },
  };
}
