import { type Href, router } from "expo-router";
import { returnToHomeEntry } from "@/core/browser-history";
import { runConfigAction } from "@/core/config-rows";
import { decimalPlaces } from "@/core/format/numbers";
import { isAppPath } from "@/core/links";
import { firstParam } from "@/core/navigation";
import type { ServiceAction } from "@/core/service-actions";
import type { CreditRepayment, CreditRepaymentStatus } from "./repayment-api";

export const CREDIT_HOME_PATH = "/credit/home";
export const CREDIT_TYPES_PATH = "/credit/types";

type CreditRequestStep = "collateral" | "amount" | "summary" | "contract" | "esign";

export const creditRequestPath = (requestId: string, step: CreditRequestStep) =>
  ({ pathname: `/credit/request/[requestId]/${step}`, params: { requestId } }) as const;

/** An address without its id opens a screen that says so. */
export const parseCreditRouteId = (param: string | string[] | undefined) => firstParam(param) || undefined;

/** Leaves the steps of a request behind, so that home is next; what opens outside the app lies over them instead. */
export async function leaveCreditFlow(fallbackPath: Href, action?: ServiceAction) {
  if (action && action.actionType !== "IN_APP") return runConfigAction(action);
  if (!(await returnToHomeEntry())) router.dismissTo("/home");
  router.navigate(action?.url && isAppPath(action.url) ? (action.url as Href) : fallbackPath);
}

export const isCreditInstallmentPaid = (status: CreditRepaymentStatus) =>
  status === "PAID" || status === "PAID_FROM_COLLATERAL";

/**
 * The choice after a tap: the installments of a loan are paid in their order, so the chosen ones are always its first.
 * Nothing when the tap would break that.
 */
export function toggleCreditInstallmentSelection(
  items: CreditRepayment[],
  selected: string[],
  id: string,
): string[] | undefined {
  const tapped = items.find((item) => item.id === id && item.selectable);
  if (!tapped) return selected;

  const peers = items.filter(({ creditId, selectable }) => selectable && creditId === tapped.creditId);
  const chosen = peers.filter((peer) => selected.includes(peer.id)).length;
  const place = peers.indexOf(tapped);
  if (selected.includes(id)) return place === chosen - 1 ? selected.filter((other) => other !== id) : undefined;
  return place === chosen ? [...selected, id] : undefined;
}

/** A quantity as it is typed or pasted, with no more decimals than its step has. */
export function normalizeDecimalInput(text: string, step: number): string {
  const places = decimalPlaces(step);
  const [whole = "", ...fraction] = text
    .replace(/[٫,]/g, ".")
    .replace(/[^0-9.]/g, "")
    .split(".");
  if (places === 0 || fraction.length === 0) return whole;
  return `${whole || "0"}.${fraction.join("").slice(0, places)}`;
}

/** Whether a quantity is a whole multiple of its step; decimals are counted as whole numbers, which divide exactly. */
export function isOnStep(value: number, step: number): boolean {
  const scale = 10 ** decimalPlaces(step);
  const [scaledValue, scaledStep] = [value * scale, Math.round(step * scale)];
  const whole = Math.round(scaledValue);
  return scaledStep > 0 && Math.abs(scaledValue - whole) < 1e-6 && whole % scaledStep === 0;
}

export type CollateralProblem = "required" | "exceeds" | "step";

export function validateCollateralAmount(
  text: string,
  { available, step }: { available: number; step: number },
): CollateralProblem | undefined {
  const amount = Number(text);
  if (!text || !Number.isFinite(amount) || amount <= 0) return "required";
  if (amount > available) return "exceeds";
  return isOnStep(amount, step) ? undefined : "step";
}
