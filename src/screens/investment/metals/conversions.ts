import { sanitizeNumbers, toLatinDigits } from "@/core/format/numbers";

/** Grams, written with three decimals, or whole milligrams. */
export type MetalMetricUnit = "GR" | "MG";

/** 1.001 × 1000 is a hair less than 1001: before rounding to one side that hair has to go. */
const withoutNoise = (value: number) => Number(value.toPrecision(15));

/** Persian keyboards have a decimal separator of their own. */
const decimalText = (value: unknown) =>
  toLatinDigits(String(value ?? ""))
    .replace(/[,٫]/g, ".")
    .replace(/[^0-9.]/g, "");

export const parseTradeAmount = (value: unknown): number => Number(sanitizeNumbers(String(value ?? "")));

/** What can't be read weighs nothing. */
export const parseTradeMetric = (value: unknown): number => Number(decimalText(value)) || 0;

export function sanitizeMetricInput(text: string): string {
  const [whole = "", ...decimals] = decimalText(text).split(".");
  return decimals.length > 0 ? `${whole}.${decimals.join("").slice(0, 3)}` : whole;
}

export const sanitizeMgMetricInput = (text: string): string => sanitizeNumbers(toLatinDigits(text));

export const metricToGrams = (metric: number, unit: MetalMetricUnit): number =>
  unit === "MG" ? (metric || 0) / 1000 : metric || 0;

/** Metal is held in whole milligrams: both units show the same ones, and never more than there is. */
export function gramsToMetric(grams: number, unit: MetalMetricUnit): string {
  if (!grams) return "";
  const milligrams = Math.max(0, Math.floor(withoutNoise(grams * 1000)));
  return unit === "MG" ? String(milligrams) : (milligrams / 1000).toFixed(3);
}

export const convertMetricBetweenUnits = (text: string, from: MetalMetricUnit, to: MetalMetricUnit): string =>
  text && from !== to ? gramsToMetric(metricToGrams(parseTradeMetric(text), from), to) : text;

/** The weight that an amount in rials buys. */
export const amountToMetric = (amount: number, gramPrice: number | undefined, unit: MetalMetricUnit = "GR"): string =>
  gramPrice ? gramsToMetric(amount / gramPrice, unit) : "";

/** The least amount in whole rials that buys a weight. */
export function metricToAmount(metric: number, gramPrice: number | undefined, unit: MetalMetricUnit = "GR"): string {
  const rials = metricToGrams(metric, unit) * (gramPrice ?? 0);
  return rials ? String(Math.ceil(withoutNoise(rials))) : "";
}
