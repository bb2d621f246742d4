import type { ConfigRowModel, ConfigRowPartModel } from "@/core/config-rows";
import type { ServiceAction } from "@/core/service-actions";

/* What the bank words and the app only draws. */

export const figure = (value: number) => value.toLocaleString("fa-IR");

export const opens = (url: string) => ({ actionType: "IN_APP" as const, url });

export const text = (words: string, color?: string): ConfigRowPartModel => ({ type: "text", text: words, color });

export const percent = (share: number) => `${figure(share * 100)}٪`;

/** A sum with its unit. */
export const money = (amount: number): ConfigRowPartModel[] => [
  text(figure(amount)),
  { type: "text", text: "ریال", variant: "Body4", color: "textColorLight" },
];

export const row = (
  label: string,
  value: string | ConfigRowPartModel[] = [],
  action?: ServiceAction,
): ConfigRowModel => ({
  label: [text(label)],
  value: typeof value === "string" ? [text(value)] : value,
  action,
});
