import { useLocalSearchParams } from "expo-router";
import { ESignScreen } from "@/capture/signature/ESignScreen";
import { useNextStep } from "@/core/navigation";
import { useSignCreditRequestMutation } from "@/screens/credit/request-queries";
import { CREDIT_TYPES_PATH, leaveCreditFlow, parseCreditRouteId } from "@/screens/credit/rules";

/** Last step of a loan request: the signature that makes a loan of it. */
export function CreditEsignPage() {
  const requestId = parseCreditRouteId(useLocalSearchParams<{ requestId?: string | string[] }>().requestId);
  const sign = useSignCreditRequestMutation();
  const next = useNextStep();
  return (
    <ESignScreen
      title="امضا"
      description="با امضای خود، مفاد قرارداد را می‌پذیرید. امضا را بارگذاری یا ترسیم کنید."
      confirmSignature={async (fileId) => {
        if (!requestId) return;
        const { data } = await sign.mutateAsync({ requestId, payload: { fileId } });
        await next(() => leaveCreditFlow(CREDIT_TYPES_PATH, data.data?.action));
      }}
    />
  );
}
