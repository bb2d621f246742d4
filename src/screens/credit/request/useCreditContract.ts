import { runConfigAction } from "@/core/config-rows";
import { useNextStep } from "@/core/navigation";
import { useOnePress } from "@/core/one-press";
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
  const onePress = useOnePress();
  const next = useNextStep();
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
        next(action ? () => runConfigAction(action) : creditRequestPath(requestId, "esign"));
      }),

    handleCancel: () =>
      onePress(async () => {
        if (!requestId) return;
        const { data } = await cancel.mutateAsync({ requestId });
        await next(() => leaveCreditFlow(CREDIT_HOME_PATH, data.data?.action));
      }),
  };
}
