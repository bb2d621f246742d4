/*
 * Takes the customer's signature and submits it for the loan request. The signature screen
 * delivers a file id, which goes out with the request id through sendOnce, and the done callback
 * then ends the request and leaves the flow.
 */
import { useParams } from "@/core/navigation";
import { ESignScreen } from "@/capture/signature/ESignScreen";
import { useSendOnce } from "@/core/send-once";
import { signCreditRequest } from "@/screens/credit/request-api";
import { endCreditRequest } from "@/screens/credit/request-queries";
import { CREDIT_HOME_PATH, CREDIT_TYPES_PATH, leaveCreditFlow, parseCreditRouteId } from "@/screens/credit/rules";

/** Last step of a loan request: the signature that makes a loan of it. */
export function CreditEsignPage() {
  const requestId = parseCreditRouteId(useParams().requestId);
  const { sendOnce } = useSendOnce(signCreditRequest, {
    done: (result) => {
      if (requestId) endCreditRequest(requestId);
      return leaveCreditFlow(CREDIT_TYPES_PATH, result?.action);
    },
    isDone: "again",
    doneText: "امضای شما ثبت شد و درخواست وام در حال انجام است.",
    shownAt: { name: "وام‌ها", href: CREDIT_HOME_PATH },
  });
  return (
    <ESignScreen
      title="امضا"
      description="با امضای خود، مفاد قرارداد را می‌پذیرید. امضا را بارگذاری یا ترسیم کنید."
      confirmSignature={async (fileId) => {
        if (!requestId) return;
        const refusal = await sendOnce({ requestId, payload: { fileId } });
        // sendOnce hands a refusal back as a value; throwing it rejects the promise, which is how
        // the signature screen learns of it.
        if (refusal) throw refusal;
      }}
    />
  );
}
