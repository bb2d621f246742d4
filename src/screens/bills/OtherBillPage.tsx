import { BillPaymentForm } from "./BillForm";
import { BillHeader } from "./BillHeader";

/** Any bill with both identifiers, whatever it is for. */
export function OtherBillPage() {
  return (
    <>
      <BillHeader title="پرداخت قبض" />
      <BillPaymentForm />
    </>
  );
}
