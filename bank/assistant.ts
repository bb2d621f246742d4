import type { AssistantReplyPayload } from "@/screens/assistant/api";
import { toLatinDigits } from "@/core/format/numbers";
import { getBillLabel } from "@/screens/bills/kinds";
import type { Bank } from "./bank";
import type { Customer } from "./customers";
import { findDestination } from "./directory";
import { offered } from "./families/transfer";
import { Refusal } from "./http";
import { inRials } from "./receipts";

interface Answer {
  text: string;
  /** What the assistant has prepared for the customer. */
  payload?: AssistantReplyPayload;
}

function tellBalance({ ledger }: Bank, { depositNumber, wallets }: Customer): Answer {
  const holdings = [depositNumber, ...wallets.map(({ id }) => id)].map((id) => ledger.holding(id));
  return { text: ["موجودی شما:", ...holdings.map(({ title, balance }) => `${title}: ${inRials(balance)}`)].join("\n") };
}

function tellPayments({ receipts }: Bank, { userId }: Customer): Answer {
  const last = receipts.of(userId).slice(0, 3);
  if (last.length === 0) return { text: "هنوز تراکنشی ندارید." };
  return { text: ["آخرین تراکنش‌های شما:", ...last.map((one) => `${one.title}: ${inRials(one.amount)}`)].join("\n") };
}

function startBill({ bills }: Bank, customer: Customer, question: string): Answer {
  const ofCustomer = bills.of(customer);
  const named = ofCustomer.find(({ type, name }) => [name, getBillLabel(type)].some((word) => question.includes(word)));
  const open = (named ? [named] : ofCustomer).flatMap((bill) =>
    bill.terms.filter(({ state }) => state === "open").map((term) => ({ bill, term })),
  )[0];
  if (!open) return { text: "قبض پرداخت‌نشده‌ای پیدا نکردم." };
  const { id, amount } = bills.requestPayment(customer, open.term.trackingId);
  const text = `قبض «${open.bill.name}» به مبلغ ${inRials(amount)} آمادهٔ پرداخت است.`;
  return { text, payload: { type: "BILL", content: { paymentId: id, trackingId: "" } } };
}

/** Understands an amount in rials and a card, an IBAN or an account of ours. */
function startTransfer(bank: Bank, customer: Customer, question: string): Answer {
  const written = toLatinDigits(question).replaceAll(/(?<=\d)[,٬،](?=\d)/g, "");
  const amount = /(\d+)\s*ریال/.exec(written)?.[1];
  const identifier = /IR\d{24}|\b\d{16}\b|\b1001-\d{6}-\d\b/i.exec(written)?.[0];
  if (!amount || !identifier) {
    const example = bank.customers.find((one) => one.pan && one !== customer)?.pan;
    return { text: `مبلغ و شماره کارت، شبا یا حساب مقصد را بنویسید؛ مثلاً:\nانتقال ۲۰۰٬۰۰۰ ریال به کارت ${example}` };
  }
  const to = findDestination(bank, identifier);
  const started = bank.transfers.start(customer.userId, customer.depositNumber, to, Number(amount));
  const method = offered(started).find(({ most }) => started.amount <= most);
  if (!method) return { text: "این مبلغ بیش از سقف انتقال است." };
  bank.transfers.choose(started, method.type, method.fee);
  const text = `انتقال ${inRials(started.amount)} به ${to.ownerName} آماده است. جزئیات را کامل کنید.`;
  return { text, payload: { type: method.type, content: { paymentId: "", trackingId: started.trackingId } } };
}

const skills: [RegExp, (bank: Bank, customer: Customer, question: string) => Answer][] = [
  [/قبض/, startBill],
  [/موجودی/, tellBalance],
  [/تراکنش|آخرین پرداخت/, tellPayments],
  [/انتقال|کارت به کارت|واریز/, startTransfer],
];

/** What the assistant says to a customer's message. */
export function answer(bank: Bank, customer: Customer, question: string): Answer {
  const skill = skills.find(([words]) => words.test(question))?.[1];
  if (!skill) {
    return { text: "می‌توانم موجودی و آخرین تراکنش‌هایتان را بگویم، قبضتان را پرداخت کنم یا انتقالی را آغاز کنم." };
  }
  try {
    return skill(bank, customer, question);
  } catch (error) {
    if (error instanceof Refusal) return { text: error.detail };
    throw error;
  }
}
