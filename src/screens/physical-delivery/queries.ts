import { useMutation } from "@tanstack/react-query";
import { payloadOf } from "@/core/api/error-state";
import { useInfiniteFocusQuery, usePayloadQuery } from "@/core/focus-query";
import { afterLastId, joinPages, toPage } from "@/core/paging";
import { queryClient } from "@/core/query-client";
import * as api from "./api";

const DELIVERIES = "PHYSICAL_DELIVERIES";
const PAGE_SIZE = 20;

/** Asks anew how the orders stand: the one in front, and the list that waits below it. */
export const refreshPhysicalDeliveries = () => queryClient.invalidateQueries({ queryKey: [DELIVERIES] });

/** Pages go on from the last request of the page before. */
export const useGetPhysicalDeliveryInfiniteQuery = ({ params }: { params: api.PhysicalDeliveryListParams }) =>
  useInfiniteFocusQuery({
    queryKey: [DELIVERIES, "list", params],
    initialPageParam: "",
    queryFn: async ({ pageParam }) => {
      const answer = await api.getPhysicalDeliveryRequests({
        params: { lastId: pageParam, limit: PAGE_SIZE, ...params },
      });
      return toPage(payloadOf(answer).requests ?? [], PAGE_SIZE);
    },
    getNextPageParam: afterLastId,
    select: joinPages,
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
