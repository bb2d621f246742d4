import * as yup from "yup";
import "@/core/validation";

export const INVALID_AMOUNT = "مبلغ معتبر نیست";
const LEAST_CHARGE = 10_000;

/** An amount of a charge: digits as they are typed, of which there must be some. */
export const chargeAmount = yup.string().required(INVALID_AMOUNT).minPrice(LEAST_CHARGE).label("مبلغ");
