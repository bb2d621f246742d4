import { runConfigAction } from "@/core/config-rows";
import { usePress } from "@/core/press";
import {
  useCancelCreditRequestMutation,
  useGetCreditContractQuery,
  useSubmitCreditRequestMutation,
} from "@/screens/credit/request-queries";
import { CREDIT_HOME_PATH, creditRequestPath, leaveCreditFlow } from "@/screens/credit/rules";

/** A contract is accepted or given up, never both: the two share one press. */
export function useCreditContract({ requestId }: { requestId: string | undefined }) {
  const contractQuery = useGetCreditContractQuery({ requestId });
  const submit = useSubmitCreditRequestMutation();
  const cancel = useCancelCreditRequestMutation();
  const { onePress, nextStep } = usePress();
  return {
    contractQuery,
    contract: contractQuery.data,
    isSubmitting: submit.isPending,
    isCancelling: cancel.isPending,

    handleSubmit: () =>
      onePress(async () => {
        if (!requestId) return;
        const { data } = await submit.mutateAsync({ requestId, payload: { contractAccepted: true } });
        const action = data.data?.action;
        nextStep(action ? () => runConfigAction(action) : creditRequestPath(requestId, "esign"));
      }),

    handleCancel: () =>
      onePress(async () => {
        if (!requestId) return;
        const { data } = await cancel.mutateAsync({ requestId });
        await nextStep(() => leaveCreditFlow(CREDIT_HOME_PATH, data.data?.action));
      }),
  };
}
