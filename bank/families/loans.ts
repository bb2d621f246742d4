/*
 * Shows customers their loans and starts the repayment of installments. Loans come from the bank's
 * book, and leftOf, statusOf and settlementOf derive from them what is still owed; shown turns one
 * installment into the record that both the loan page and the installment list use. Paying begins
 * with a summary that totals the chosen installments, after which the payments route requests a
 * payment and sends the customer to its page. No handler here marks an installment as paid itself.
 */
import type { ConfigHint, ConfigRowModel } from "@/core/config-rows";
import { formattedDate, formattedFullDate } from "@/core/format/dates";
import type { getCreditHome } from "@/screens/credit/api";
import type * as repayments from "@/screens/credit/repayment-api";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { Refusal, type Router } from "../http";
import { loanTypes, pledgeable } from "../loan-types";
import { type Installment, isPaid, leftOf, type Loan, settlementOf, statusOf, sumOf } from "../loans";
import { figure, money, opens, percent, row, text } from "../rows";

const CREDIT = "/gw/v1/banking/credit";

/**
 * An upcoming installment has no label, so readers of this table must cope with undefined. Each
 * status that statusOf can return needs a key here.
 */
const statuses = {
  UPCOMING: undefined,
  OVERDUE: text("سررسید گذشته", "error"),
  PROCESSING: text("در حال بررسی پرداخت", "warning"),
  PAID: text("پرداخت شده", "success"),
  PAID_FROM_COLLATERAL: text("پرداخت شده از محل وثیقه", "success"),
};

const opensLoan = ({ id }: Loan) => opens(`/credit/${id}`);
const opensInstallment = ({ id }: Installment) => opens(`/credit/installment/${id}`);
const nameOf = ({ number }: Installment) => `قسط ${figure(number)}`;

/** The loans that customers have, and how they are paid back. */
export function loans(router: Router, bank: Bank) {
  const book = bank.loans;

  router.on<typeof getCreditHome>("GET", `${CREDIT}/home`, ({ customer }) => {
    const mine = book.of(customer);
    // Having installments left is what makes a loan running, so one that still awaits its money is
    // included.
    const running = mine.filter((loan) => leftOf(loan).length > 0);
    // The debt adds up only loans already paid out: with 100 left on one and 50 on another that is
    // still waiting, it shows 100. hasCredit also counts settled loans, so it can be true while
    // the list is empty.
    return {
      title: "وام‌های من",
      hasCredit: mine.length > 0,
      shortcuts: [
        { title: "اقساط من", icon: "PaymentList", action: opens("/credit/installments") },
        { title: "وام تازه", icon: "Cash", action: opens("/credit/types") },
      ],
      debt: row(
        "مانده بدهی",
        money(running.filter(({ isDisbursed }) => isDisbursed).reduce((sum, loan) => sum + sumOf(leftOf(loan)), 0)),
      ),
      installmentsTitle: "وام‌های در جریان",
      installments: running.map((loan) => {
        // The first entry of leftOf is taken as the next to pay, so that list has to be in due
        // order. A loan not yet paid out shows its full amount instead.
        const [next] = leftOf(loan);
        return {
          id: loan.id,
          title: loan.type.title,
          amount: money(loan.isDisbursed && next ? next.amount : loan.amount),
          description: loan.isDisbursed && next ? `سررسید ${formattedDate(next.dueAt)}` : "در انتظار واریز",
          actionTitle: loan.isDisbursed ? "پرداخت" : "مشاهده",
          action: opensLoan(loan),
        };
      }),
    };
  });

  const shown = (loan: Loan, installment: Installment): repayments.CreditRepayment => {
    const status = statusOf(installment);
    const left = leftOf(loan);
    const { dueAt, amount } = installment;
    // The group drops the first word of the formatted date, which therefore has to be the day. An
    // installment is selectable only while it is still left and none of the loan's remaining ones
    // is being processed, so one pending payment locks the whole loan.
    return {
      id: installment.id,
      creditId: loan.id,
      status,
      action: opensInstallment(installment),
      statusRow: statuses[status] && { label: [statuses[status]], value: [] },
      title: `${nameOf(installment)} ${loan.type.title}`,
      installmentTitle: nameOf(installment),
      // Month and year.
      group: formattedDate(dueAt, { year: "numeric" }).replace(/^\S+ /, ""),
      rows: [row("مبلغ", money(amount)), row("سررسید", formattedDate(dueAt, { year: "numeric" }))],
      amount: money(amount),
      dueDate: `سررسید ${formattedDate(dueAt, { year: "numeric" })}`,
      selectable: left.includes(installment) && left.every(({ state }) => state !== "PROCESSING"),
    };
  };

  // The order of the checks decides which message wins: waiting for the money comes first, then
  // settled, then a payment in progress, and an overdue installment is mentioned only when none of
  // those applies.
  const hintOf = (loan: Loan): ConfigHint | undefined => {
    const left = leftOf(loan);
    if (!loan.isDisbursed) {
      return { text: "قرارداد شما ثبت شد. مبلغ وام تا یک روز کاری به حساب شما واریز می‌شود.", color: "info" };
    }
    if (left.length === 0) return { text: "این وام تسویه شده است.", color: "success" };
    if (left.some(({ state }) => state === "PROCESSING")) {
      return { text: "پرداخت یک قسط در حال بررسی است. نتیجه تا یک ساعت دیگر روشن می‌شود.", color: "warning" };
    }
    return left.some((one) => statusOf(one) === "OVERDUE")
      ? { text: "سررسید یک یا چند قسط این وام گذشته است.", color: "danger" }
      : undefined;
  };

  // A loan without pledges is backed by an electronic promissory note for its full amount, so the
  // result has at least one row.
  const collateralsOf = ({ pledges, amount }: Loan): ConfigRowModel[] =>
    pledges.length > 0
      ? pledges.map(({ asset, quantity }) => {
          const { title, unit, grain } = pledgeable[asset];
          return row(title, `${figure(quantity / grain)} ${unit}`);
        })
      : [row("سفته الکترونیک", money(amount))];

  router.on<typeof repayments.getCreditLoan>("GET", `${CREDIT}/loans/[id]`, ({ params, customer }) => {
    const loan = book.find(customer, params.id);
    const left = leftOf(loan);
    const [next] = left;
    const isProcessing = left.some(({ state }) => state === "PROCESSING");
    // Once nothing is left to pay, the list is empty and the collateral row says it has been
    // released.
    const collaterals = next ? collateralsOf(loan) : [];
    // Settling early needs more than one installment left, because paying a single last one
    // already clears the loan. The forgiven interest is the difference between the two totals:
    // with 30 left and a settlement of 27, it is 3.
    return {
      id: loan.id,
      status: loan.isDisbursed ? "DISBURSED" : "PENDING_DISBURSEMENT",
      hint: hintOf(loan),
      acknowledgeTitle: "متوجه شدم",
      acknowledgeAction: opens("/credit/home"),
      title: loan.type.title,
      canPay: Boolean(next),
      canSettle: left.length > 1 && !isProcessing,
      settlementRows: [
        row("مانده اقساط", money(sumOf(left))),
        row("بخشودگی سود", money(sumOf(left) - settlementOf(loan))),
        row("مبلغ تسویه", money(settlementOf(loan))),
      ],
      collateralRow: next ? row("وثیقه", `${figure(collaterals.length)} مورد`) : row("وثیقه", "آزاد شده"),
      collaterals,
      rows: [
        row("مبلغ وام", money(loan.amount)),
        row(loan.isDisbursed ? "تاریخ دریافت" : "تاریخ قرارداد", formattedDate(loan.grantedAt, { year: "numeric" })),
        row("سود سالانه", percent(loan.type.yearRate)),
        row("مانده بدهی", money(sumOf(left))),
      ],
      nextInstallment: next && shown(loan, next),
      installments: loan.installments.map((installment) => shown(loan, installment)),
    };
  });

  // Pairs each installment with its loan, since the pages need both, and orders them by due date
  // across loans. The sort works on the new array from flatMap, so the book keeps its own order.
  // Loans not yet paid out are left out, which also hides their installments from the detail
  // route.
  const allOf = (customer: Customer) =>
    book
      .of(customer)
      .filter(({ isDisbursed }) => isDisbursed)
      .flatMap((loan) => loan.installments.map((installment) => ({ loan, installment })))
      .sort((one, other) => one.installment.dueAt - other.installment.dueAt);

  router.on<typeof repayments.getCreditRepayments>("GET", `${CREDIT}/installments`, ({ query, customer }) => {
    // Anything but the exact text "true", including a missing parameter, asks for the unpaid ones.
    const paid = query.get("paid") === "true";
    const typeId = query.get("typeId");
    const all = allOf(customer);
    const found = all.filter(
      ({ loan, installment }) => isPaid(installment) === paid && (!typeId || loan.type.id === typeId),
    );
    // Built from all installments rather than the found ones, so choosing one type does not remove
    // the other filters. Types are compared by identity, so loans must refer to the objects in
    // loanTypes.
    const types = loanTypes.filter((type) => all.some(({ loan }) => loan.type === type));
    // Unpaid installments run from the earliest due date, paid ones from the latest. Reversing in
    // place is fine because filter made a new array.
    return {
      title: "اقساط من",
      emptyMessage: paid ? "هنوز قسطی پرداخت نکرده‌اید." : "قسطی برای پرداخت ندارید.",
      selectionOrderMessage: "اقساط هر وام را به ترتیب سررسید انتخاب کنید.",
      items: (paid ? found.reverse() : found).map(({ loan, installment }) => shown(loan, installment)),
      filters:
        types.length > 0 ? [{ key: "ALL", title: "همه" }, ...types.map(({ id, title }) => ({ key: id, title }))] : [],
    };
  });

  router.on<typeof repayments.getCreditInstallmentDetail>(
    "GET",
    `${CREDIT}/installments/[id]`,
    ({ params, customer }) => {
      // Searches only this customer's installments, so an id belonging to somebody else gets the
      // same 404 as one that does not exist.
      const found = allOf(customer).find(({ installment }) => installment.id === params.id);
      if (!found) throw new Refusal("این قسط پیدا نشد.", 404, "INSTALLMENT_NOT_FOUND");
      const { loan, installment } = found;
      const status = statuses[statusOf(installment)];
      // The status row is dropped for an upcoming installment and the payment date for one without
      // paidAt. The reminder to pay disappears once it is paid.
      return {
        title: nameOf(installment),
        header: row(`${nameOf(installment)} از ${figure(loan.installments.length)}`, money(installment.amount)),
        rows: [
          ...(status ? [row("وضعیت", [status])] : []),
          row("سررسید", formattedFullDate(installment.dueAt)),
          ...(installment.paidAt ? [row("تاریخ پرداخت", formattedFullDate(installment.paidAt))] : []),
        ],
        installmentsTitle: "وام این قسط",
        installments: [{ id: loan.id, rows: [row(loan.type.title, money(loan.amount))], action: opensLoan(loan) }],
        notesTitle: "یادآوری",
        notes: isPaid(installment) ? [] : [row("قسط را تا پایان روز سررسید پرداخت کنید.")],
      };
    },
  );

  // Totals the selection through chosenOf and requests no payment, so it can be called again
  // whenever the selection changes.
  router.on<typeof repayments.getCreditPaymentSummary>(
    "POST",
    `${CREDIT}/installments/summary`,
    ({ body, customer }) => ({
      total: row("مبلغ قابل پرداخت", money(sumOf(book.chosenOf(customer, body.installmentIds)))),
      submitTitle: "پرداخت",
    }),
  );

  router.on<typeof repayments.createCreditPayment>("POST", `${CREDIT}/payments`, ({ body, customer }) => {
    // The book makes the payment from the body; its id is both returned and used in the path of
    // the payment page, so the two refer to the same payment.
    const { id, expiresAt } = book.requestPayment(customer, body);
    return { paymentId: id, expiresAt, action: opens(`/payment/${id}`) };
  });
}
