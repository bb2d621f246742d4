import { openPayment } from "@/core/navigation";
import { usePress } from "@/core/press";
import type { useDonateAmountForm } from "./donate-amount";
import type { useInitiateDirectDonationMutation } from "./queries";

interface DonationOptions {
  form: ReturnType<typeof useDonateAmountForm>;
  mutation: ReturnType<typeof useInitiateDirectDonationMutation>;
  /** Of the charity or the campaign. */
  id: string;
  beforePayment?: () => void;
}

/** Has the bank prepare the payment of a gift, and opens it; the money moves only there. */
export function useDonation({ form, mutation, id, beforePayment }: DonationOptions) {
  const { onePress, nextStep } = usePress();
  const donate = async ({ amount }: { amount: string }) => {
    const { data } = await mutation.mutateAsync({ id, payload: { amount: Number(amount) } });
    nextStep(() => {
      beforePayment?.();
      openPayment(data.data.paymentId, data);
    });
  };
  return () => void onePress(form.handleSubmit(donate));
}
