import { useMutation } from "@tanstack/react-query";
import { Unsent } from "@/core/api/client";
import { payloadOf } from "@/core/api/error-state";
import { usePayloadQuery } from "@/core/focus-query";
import { usePagedQuery } from "@/core/paging";
import { patchPayload, queryClient } from "@/core/query-client";
import * as api from "./api";

const DELIVERIES = "PHYSICAL_DELIVERIES";

/** Asks anew how the orders stand: the one in front, and the list that waits below it. */
export const refreshPhysicalDeliveries = () => queryClient.invalidateQueries({ queryKey: [DELIVERIES] });

/** Cancels an order. The answer says how it stands now, also when that can't be read anew. */
export const withdrawPhysicalDelivery = ({ id }: { id: string }) =>
  new Unsent(async () => {
    const answer = await api.confirmPhysicalDeliveryWithdraw({ id }).send();
    patchPayload([DELIVERIES, "one", id], () => answer.data.data);
    return answer;
  });

export const useGetPhysicalDeliveryInfiniteQuery = ({ params }: { params: api.PhysicalDeliveryListParams }) =>
  usePagedQuery({
    queryKey: [DELIVERIES, "list", params],
    ask: async (page) =>
      payloadOf(await api.getPhysicalDeliveryRequests({ params: { ...page, ...params } })).requests ?? [],
  });

export const useGetPhysicalDeliveryRequestQuery = ({ id }: { id: string }) =>
  usePayloadQuery({
    queryKey: [DELIVERIES, "one", id],
    queryFn: () => api.getPhysicalDeliveryRequest({ id }),
    enabled: Boolean(id),
  });

/** Asked only by a press: the bank keeps each summary open for a while. */
export const useGetPhysicalDeliveryWithdrawSummaryMutation = () =>
  useMutation({ mutationFn: api.getPhysicalDeliveryWithdrawSummary });

export const useInitiatePhysicalDeliveryMutation = () => useMutation({ mutationFn: api.initiatePhysicalDelivery });
export const useEvaluatePhysicalDeliveryMutation = () => useMutation({ mutationFn: api.evaluatePhysicalDelivery });
export const useSelectPhysicalDeliveryItemsMutation = () =>
  useMutation({ mutationFn: api.selectPhysicalDeliveryItems });
export const useSelectPhysicalDeliveryBranchMutation = () =>
  useMutation({ mutationFn: api.selectPhysicalDeliveryBranch });
