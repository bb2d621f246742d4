import { useMutation } from "@tanstack/react-query";
import type { ApiResponse } from "@/core/api/client";
import { useFocusQuery } from "@/core/focus-query";
import { queryClient } from "@/core/query-client";
import { queryOf } from "./queries";
import * as api from "./request-api";

const GET_CREDIT_REQUEST = "GET_CREDIT_REQUEST";

interface OfRequest {
  requestId: string | undefined;
}

/** What one step of a loan request shows. */
function useCreditRequestQuery<Payload>(
  requestId: string | undefined,
  step: "collateral" | "amount" | "summary" | "contract",
  ask: (request: { requestId: string; signal: AbortSignal }) => Promise<ApiResponse<Payload>>,
  params?: object,
) {
  return useFocusQuery({
    queryKey: [GET_CREDIT_REQUEST, requestId, step, params],
    ...queryOf(requestId, (id, signal) => ask({ requestId: id, signal })),
  });
}

export const useGetCreditCollateralFormQuery = ({ requestId }: OfRequest) =>
  useCreditRequestQuery(requestId, "collateral", api.getCreditCollateralForm);

export const useEstimateCreditAmountQuery = ({ requestId, params }: OfRequest & { params: api.CreditAmountParams }) =>
  useCreditRequestQuery(requestId, "amount", (request) => api.estimateCreditAmount({ ...request, params }), params);

export const useGetCreditRequestSummaryQuery = ({ requestId }: OfRequest) =>
  useCreditRequestQuery(requestId, "summary", api.getCreditRequestSummary);

export const useGetCreditContractQuery = ({ requestId }: OfRequest) =>
  useCreditRequestQuery(requestId, "contract", api.getCreditContract);

/** What was saved may change every step. */
const invalidateCreditRequest = (_answer: unknown, { requestId }: { requestId: string }) =>
  void queryClient.invalidateQueries({ queryKey: [GET_CREDIT_REQUEST, requestId] });

/** A customer who stands in one of its steps by then sees that the request is no more. */
export const endCreditRequest = (requestId: string, { exceptStep }: { exceptStep?: string } = {}) =>
  void queryClient.resetQueries({
    queryKey: [GET_CREDIT_REQUEST, requestId],
    predicate: ({ queryKey }) => queryKey[2] !== exceptStep,
  });

export const useCreateCreditRequestMutation = () => useMutation({ mutationFn: api.createCreditRequest });
export const useEstimateCreditCollateralMutation = () => useMutation({ mutationFn: api.estimateCreditCollateral });

export const useSaveCreditCollateralMutation = () =>
  useMutation({ mutationFn: api.saveCreditCollateral, onSuccess: invalidateCreditRequest });
export const useSaveCreditAmountMutation = () =>
  useMutation({ mutationFn: api.saveCreditAmount, onSuccess: invalidateCreditRequest });

export const useSubmitCreditRequestMutation = () => useMutation({ mutationFn: api.submitCreditRequest });
export const useCancelCreditRequestMutation = () =>
  useMutation({
    mutationFn: api.cancelCreditRequest,
    // The contract, where it is cancelled, is about to go.
    onSuccess: (_answer, { requestId }) => endCreditRequest(requestId, { exceptStep: "contract" }),
  });
