import { yupResolver } from "@hookform/resolvers/yup";
import * as yup from "yup";
import { toFaNum } from "@/core/format/numbers";
import "@/core/validation";
import { useAppForm } from "@/design/controls/form";

interface DonationLimits {
  /** In rials; the limits themselves may be given too. */
  minAmount?: number;
  maxAmount?: number;
}

/** An empty field counts as 0, so that it is told the least amount. */
export const createDonateAmountSchema = ({ minAmount = 1, maxAmount = Infinity }: DonationLimits = {}) =>
  yup.object({
    amount: yup
      .string()
      .default("")
      .minPrice(minAmount)
      .test("maximum", `حداکثر مبلغ ${toFaNum(maxAmount)} ریال است.`, (digits) => Number(digits) <= maxAmount),
  });

/** The limits may change while the form stands. */
export const useDonateAmountForm = (limits: DonationLimits) =>
  useAppForm({
    mode: "onChange",
    reValidateMode: "onChange",
    defaultValues: { amount: "" },
    resolver: yupResolver(createDonateAmountSchema(limits)),
  });
