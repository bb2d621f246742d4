import { useInfiniteQuery, useMutation } from "@tanstack/react-query";
import { payloadOf } from "@/core/api/error-state";
import { usePayloadQuery } from "@/core/focus-query";
import { afterLastId, joinPages, toPage } from "@/core/paging";
import { KEPT_FOR_RETURN, queryClient } from "@/core/query-client";
import * as api from "./api";

const LIST = "GET_PHYSICAL_DELIVERY_LIST";
const requestKey = (id: string) => ["GET_PHYSICAL_DELIVERY_REQUEST", id];
const PAGE_SIZE = 20;

/** Asks anew how an order stands. */
export const refreshPhysicalDeliveryRequest = (id: string) =>
  queryClient.invalidateQueries({ queryKey: requestKey(id) });

/** Pages go on from the last request of the page before. The list is kept for the way back from its filters. */
export const useGetPhysicalDeliveryInfiniteQuery = ({ params }: { params: api.PhysicalDeliveryListParams }) =>
  useInfiniteQuery({
    ...KEPT_FOR_RETURN,
    queryKey: [LIST, params],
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
    queryKey: requestKey(id),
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
