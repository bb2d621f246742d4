import { useState } from "react";
import { isUnknownEnd } from "@/core/api/client";
import type { Id } from "@/core/format/records";
import type { NewRecipient, TiksaTransferRecipient } from "./api";
import {
  useAddRecipientTiksaTransferMutation,
  useInitiateTiksaTransferMutation,
  useRemoveRecipientTiksaTransferMutation,
} from "./queries";

/** As the bank has answered, and as it was asked for. */
type ListedRecipient = TiksaTransferRecipient & { request: NewRecipient };

/** Waits for a change of a list, and runs `doubt` when nobody knows whether the bank has made it. */
async function doubtIfLost<Answer>(call: Promise<Answer>, doubt: () => unknown): Promise<Answer> {
  try {
    return await call;
  } catch (error) {
    if (isUnknownEnd(error)) await doubt();
    throw error;
  }
}

/**
 * The transfer that the customer puts together on this page. The bank keeps a batch of it, which must hold exactly what
 * is listed here: once an answer got lost, nobody knows what it holds, and a new batch takes its place.
 */
export function useBatch() {
  const initiate = useInitiateTiksaTransferMutation();
  const addition = useAddRecipientTiksaTransferMutation();
  const removal = useRemoveRecipientTiksaTransferMutation();
  const [recipients, setRecipients] = useState<ListedRecipient[]>([]);
  /** Of the batch that holds what is listed; missing while there is none. */
  const [trackingId, setTrackingId] = useState<Id>();

  const send = async (batch: Id, request: NewRecipient): Promise<ListedRecipient> => {
    const { data } = await addition.mutateAsync({ payload: { ...request, trackingId: batch } });
    return { ...data.data, request };
  };
  const settle = async () => {
    if (trackingId) return trackingId;
    const batch = (await initiate.mutateAsync()).data.data.trackingId;
    const sentAnew: ListedRecipient[] = [];
    for (const { request } of recipients) sentAnew.push(await send(batch, request));
    setRecipients(sentAnew);
    setTrackingId(batch);
    return batch;
  };
  const abandon = () => setTrackingId(undefined);

  return {
    recipients,
    isStarting: initiate.isPending,
    /** While recipients come and go, nobody knows what the transfer costs. */
    isChanging: initiate.isPending || addition.isPending || removal.isPending,
    removingId: removal.isPending ? removal.variables.payload.recipientId : undefined,

    add: async (recipient: NewRecipient) => {
      const added = await doubtIfLost(send(await settle(), recipient), abandon);
      setRecipients((list) => [...list.filter(({ id }) => id !== added.id), added]);
    },
    remove: async (recipientId: Id) => {
      if (trackingId) await doubtIfLost(removal.mutateAsync({ payload: { trackingId, recipientId } }), abandon);
      setRecipients((list) => list.filter(({ id }) => id !== recipientId));
    },
    /** Gives the id of the batch that holds what is listed. */
    settle,
  };
}
