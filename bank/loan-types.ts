import type { CreditTypeEnum } from "@/screens/credit/api";
import type { Asset } from "./savings";

export interface LoanType {
  id: keyof typeof CreditTypeEnum;
  title: string;
  /** In rials. */
  least: number;
  most: number;
  yearRate: number;
  /** How long it may run. */
  months: number[];
  /** Why nobody can ask for it now. */
  closed?: string;
}

export const loanTypes: LoanType[] = [
  {
    id: "COLLATERAL_CREDIT",
    title: "وام با وثیقه",
    least: 20_000_000,
    most: 2_000_000_000,
    yearRate: 0.18,
    months: [6, 12, 18, 24],
  },
  {
    id: "TIKSA_BANK_CREDIT",
    title: "وام تیکسابانک",
    least: 10_000_000,
    most: 500_000_000,
    yearRate: 0.23,
    months: [3, 6, 12],
  },
  {
    id: "FAN_CREDIT",
    title: "وام هواداری",
    least: 10_000_000,
    most: 100_000_000,
    yearRate: 0.04,
    months: [6],
    closed: "ظرفیت این وام برای این ماه پر شده است.",
  },
  {
    id: "SENIOR_CREDIT",
    title: "وام بازنشستگان",
    least: 10_000_000,
    most: 300_000_000,
    yearRate: 0.12,
    months: [12, 24],
  },
];

/** What can be pledged: `grain` of the quantity that the savings count make one of its units. */
export const pledgeable: Record<Asset, { title: string; unit: string; grain: number; lentShare: number }> = {
  gold: { title: "طلا", unit: "گرم", grain: 1000, lentShare: 0.8 },
  silver: { title: "نقره", unit: "گرم", grain: 1000, lentShare: 0.6 },
  funds: { title: "صندوق ورساک", unit: "واحد", grain: 1, lentShare: 0.9 },
};

/** What is paid back each month, in whole thousands of rials. */
export function installmentOf({ yearRate }: LoanType, amount: number, months: number): number {
  const profit = (amount * yearRate * (months + 1)) / 24;
  return Math.ceil((amount + profit) / months / 1000) * 1000;
}
