/*
 * Turns a loan request and its terms into what the customer reads about the loan: costsOf gives
 * the rows of costs, contractOf the text of the contract. Both work out the installment with
 * installmentOf, so the two show the same figure. Nothing is stored or changed here.
 */
import type { ConfigRowModel } from "@/core/config-rows";
import { formattedDate } from "@/core/format/dates";
import { en2fa } from "@/core/format/numbers";
import type { CreditContract } from "@/screens/credit/request-api";
import { installmentOf, pledgeable } from "./loan-types";
import type { LoanRequest } from "./loan-requests";
import type { Pledge } from "./loans";
import { figure, money, percent, row } from "./rows";

/**
 * Terms arrive apart from the request, where they may still be unset; termsOf of LoanRequests
 * yields them or refuses.
 */
type Terms = NonNullable<LoanRequest["terms"]>;

/**
 * A quantity of 1,500 gold, at a grain of 1,000, comes to 1.5 grams.
 */
export const quantityOf = ({ asset, quantity }: Pledge) =>
  `${figure(quantity / pledgeable[asset].grain)} ${pledgeable[asset].unit}`;

/** What the customer pays for the loan, in all. */
export function costsOf({ type }: LoanRequest, { amount, months }: Terms): ConfigRowModel[] {
  // The installment is rounded up to whole thousands, so profit and total come from it and not
  // from the rate. 20,000,000 over 12 months at 0.18 gives 1,830,000 a month, 21,960,000 in all
  // and a profit of 1,960,000, where the bare rate would make it 1,950,000.
  const installment = installmentOf(type, amount, months);
  return [
    row("مبلغ تسهیلات", money(amount)),
    row("تعداد اقساط", `${figure(months)} قسط ماهانه`),
    row("مبلغ هر قسط", money(installment)),
    row(`سود (سالانه ${percent(type.yearRate)})`, money(installment * months - amount)),
    row("جمع بازپرداخت", money(installment * months)),
  ];
}

const rials = (amount: number) => `${figure(amount)} ریال`;
/** Its groups would change places in a Persian sentence. */
const accountNumber = (number: string) => `\u2066${en2fa(number)}\u2069`;

export function contractOf(request: LoanRequest, { amount, months }: Terms): CreditContract {
  const { owner, pledges, type } = request;
  const { firstName, lastName } = owner.profile.details;
  const name = `${firstName} ${lastName}`;
  const pledged = pledges.map((pledge) => `${quantityOf(pledge)} ${pledgeable[pledge.asset].title}`).join(" و ");
  const articles = [
    ["طرفین قرارداد", `این قرارداد میان بانک کلواز و ${name} به کد ملی ${en2fa(owner.nationalId)} بسته می‌شود.`],
    ["موضوع", `بانک ${rials(amount)} تسهیلات به حساب ${accountNumber(owner.depositNumber)} مشتری می‌پردازد.`],
    [
      "بازپرداخت",
      `مشتری تسهیلات را در ${figure(months)} قسط ماهانه، هر قسط ${rials(installmentOf(type, amount, months))}، بازمی‌گرداند.`,
    ],
    [
      "وثیقه",
      `${pledged} تا پایان بازپرداخت در وثیقه بانک می‌ماند و قابل فروش نیست. اگر قسطی بیش از ۶۰ روز عقب بیفتد، بانک می‌تواند طلب خود را از وثیقه بردارد.`,
    ],
    ["تسویه پیش از موعد", "مشتری می‌تواند هر زمان مانده تسهیلات را یک‌جا تسویه کند."],
  ];
  // The date is that of the call: built again tomorrow, the contract bears tomorrow's date.
  return {
    title: `قرارداد ${type.title}`,
    logoUrl: "/icons/banks/kelvaz.svg",
    header: [row("تاریخ", formattedDate(Date.now(), { year: "numeric" }))],
    sections: articles.map(([title, description], at) => ({ title, description, order: at + 1 })),
    signatures: [
      { title: "بانک", description: "بانک کلواز" },
      { title: "مشتری", description: name },
    ],
    submitTitle: "امضای قرارداد",
    cancelTitle: "لغو درخواست",
  };
}
