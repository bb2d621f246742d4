import { num2persian } from "@/core/format/numbers";

const units: [days: number, one: string, many: string][] = [
  [365, "یک ساله", "ساله"],
  [30, "یک ماهه", "ماهه"],
  [7, "یک هفته", "هفته"],
];

/** How long a package lasts, in the largest unit that fits: 210 days are seven months, not thirty weeks. */
export function getDurationLabel(days: number): string {
  if (!Number.isFinite(days) || days <= 0) return `${days} روزه`;
  const unit = units.find(([length]) => days % length === 0);
  if (!unit) return `${num2persian(days)} روزه`;
  const [length, one, many] = unit;
  return days === length ? one : `${num2persian(days / length)} ${many}`;
}
