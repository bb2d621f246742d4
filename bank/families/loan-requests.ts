/*
 * Leads a customer from choosing pledges to a signed loan contract. The handlers share one
 * LoanRequests store: creating a request returns its id, and the later steps use that id to store
 * pledges, terms and acceptance on the request, or to read what earlier steps stored. The two
 * estimate routes work out figures for a choice without saving it; the matching POST routes save.
 * Signing and cancelling fetch the request with find, while the steps before them use open.
 */
import type * as api from "@/screens/credit/request-api";
import type { Bank } from "../bank";
import { Refusal, type Router } from "../http";
import { contractOf, costsOf, quantityOf } from "../loan-contract";
import { AMOUNT_STEP, isOffered, LoanRequests, type LoanRequest } from "../loan-requests";
import { pledgeable } from "../loan-types";
import type { Pledge } from "../loans";
import { figure, money, opens, percent, row } from "../rows";
import type { Asset } from "../savings";

const REQUESTS = "/gw/v1/banking/credit/requests";

/**
 * Both the form and its estimate are built from this list, so their keys agree. An asset missing
 * here could not be picked in the form.
 */
const categories: { key: string; title: string; subtitle: string; assets: Asset[] }[] = [
  { key: "METAL", title: "طلا و نقره", subtitle: "طلا یا نقره خود را وثیقه کنید", assets: ["gold", "silver"] },
  { key: "FUNDS", title: "صندوق", subtitle: "واحدهای صندوق خود را وثیقه کنید", assets: ["funds"] },
];

/**
 * Gives an empty string when none of the pledges belongs to the category; callers turn that into
 * no selection.
 */
const selectionOf = (pledges: Pledge[], assets: Asset[]) =>
  pledges
    .filter(({ asset }) => assets.includes(asset))
    .map((pledge) => `${pledgeable[pledge.asset].title}: ${quantityOf(pledge)}`)
    .join("، ");

/** From the pledge to the signed contract. */
export function loanRequests(router: Router, bank: Bank) {
  // Created once per registration and closed over by the handlers, so a request begun by one is
  // found by the others.
  const requests = new LoanRequests(bank);
  const path = `${REQUESTS}/[requestId]`;
  const followedBy = (requestId: string, url: string) => ({ requestId, action: opens(url) });

  // Takes the pledges as a parameter because the estimate passes a choice that has not been stored
  // on the request.
  const summaryOf = ({ type }: LoanRequest, pledges: Pledge[]): api.CreditCollateralSummary => {
    const { total, limit } = requests.value(type, pledges);
    const canContinue = limit >= type.least;
    // An empty choice cannot continue either, but it gets no warning, so a fresh form does not
    // open with a complaint. If the least loan is 100 and the pledges allow 80, the warning
    // appears.
    const isTooLittle = pledges.length > 0 && !canContinue;
    return {
      totalValue: row("ارزش وثیقه‌ها", money(total)),
      maxAmount: row("حداکثر مبلغ تسهیلات", money(limit)),
      selected: pledges.map((pledge) => row(pledgeable[pledge.asset].title, quantityOf(pledge))),
      canContinue,
      hint: isTooLittle
        ? { text: `کمترین مبلغ این وام ${figure(type.least)} ریال است. وثیقه بیشتری انتخاب کنید.`, color: "warning" }
        : undefined,
    };
  };

  router.on<typeof api.createCreditRequest>("POST", REQUESTS, ({ customer, body }) => ({
    requestId: requests.begin(customer, body.typeId).id,
  }));

  router.on<typeof api.getCreditCollateralForm>("GET", `${path}/collateral`, ({ customer, params }) => {
    const request = requests.open(customer, params.requestId);
    // Quantities are held in small parts, with grain parts to a unit, and the form works in units.
    // With a grain of 1,000, a free quantity of 1,250 is shown as 1.25 and the step is 0.001.
    const describe = (asset: Asset): api.CreditCollateralAsset => {
      const { title, unit, grain, lentShare } = pledgeable[asset];
      const free = bank.savings.free(customer, asset);
      // An asset not yet pledged leaves selectedAmount undefined and its value an empty row.
      const pledge = request.pledges.find((one) => one.asset === asset);
      return {
        id: asset,
        title,
        conversionRate: percent(lentShare),
        available: row("موجودی در دسترس", quantityOf({ asset, quantity: free })),
        availableAmount: free / grain,
        step: 1 / grain,
        unitPrice: row(`قیمت هر ${unit}`, money(bank.savings.price(asset))),
        inputLabel: `میزان وثیقه ${title} (${unit})`,
        selectedAmount: pledge && pledge.quantity / grain,
        value: pledge ? money(requests.worthOf(pledge)) : [],
      };
    };
    return {
      title: "تعیین وثیقه",
      description: "دارایی‌هایی را که می‌خواهید وثیقه وام شوند انتخاب کنید.",
      summary: summaryOf(request, request.pledges),
      categories: categories.map(({ assets, ...category }) => ({
        ...category,
        selection: selectionOf(request.pledges, assets) || undefined,
        assets: assets.map(describe),
      })),
      submitTitle: "ادامه",
    };
  });
  router.on<typeof api.estimateCreditCollateral>(
    "POST",
    `${path}/collateral/estimate`,
    ({ customer, params, body }) => {
      const request = requests.open(customer, params.requestId);
      // Uses the same reading as the save route, so the estimate and the saved choice interpret
      // the input alike; here the pledges are only measured.
      const pledges = requests.read(customer, body.collaterals);
      // Categories with nothing chosen are left out of selections, so a missing key means an empty
      // selection.
      return {
        summary: summaryOf(request, pledges),
        selections: categories
          .map(({ key, assets }) => ({ key, selection: selectionOf(pledges, assets) }))
          .filter(({ selection }) => selection),
        values: pledges.map((pledge) => ({ assetId: pledge.asset, value: money(requests.worthOf(pledge)) })),
      };
    },
  );
  router.on<typeof api.saveCreditCollateral>("POST", `${path}/collateral`, ({ customer, params, body }) => {
    const request = requests.open(customer, params.requestId);
    requests.choosePledges(request, requests.read(customer, body.collaterals));
  });

  router.on<typeof api.estimateCreditAmount>("GET", `${path}/amount/estimate`, ({ customer, params, query }) => {
    const request = requests.open(customer, params.requestId);
    const { type, limit, terms } = request;
    // Stops the amount step until the pledges reach the least loan. It also guarantees that the
    // lower bound used for clamping below is not above the upper one.
    if (limit < type.least) throw new Refusal("ابتدا وثیقه وام را انتخاب کنید.", 409, "NO_COLLATERAL");
    // The amount in the query wins, then the saved terms, then the full limit.
    const asked = Number(query.get("amount") ?? terms?.amount ?? limit);
    // Clamped first, then rounded to the nearest step. With a step of 10, a least of 50 and a
    // limit of 200, 37 becomes 50 and 123 becomes 120. The bounds need to be multiples of the step
    // for the result to stay between them.
    const amount = Math.round(Math.min(Math.max(asked, type.least), limit) / AMOUNT_STEP) * AMOUNT_STEP;
    const offered = type.months.filter((months) => isOffered(months, amount));
    const wanted = Number(query.get("option") ?? terms?.months ?? 12);
    // Falls back to the longest period offered for this amount: if 6 and 12 are offered and 24 is
    // wanted, the result is 12. At least one period must be offered, since Math.max of nothing is
    // -Infinity.
    const months = offered.includes(wanted) ? wanted : Math.max(...offered);
    // Periods that do not fit the amount are still listed, but disabled. The hint appears only
    // when the wanted period had to be replaced.
    return {
      title: "تعیین مبلغ تسهیلات",
      amount: {
        title: "مبلغ تسهیلات",
        min: type.least,
        max: limit,
        step: AMOUNT_STEP,
        value: amount,
        minLabel: money(type.least),
        maxLabel: money(limit),
      },
      durations: {
        title: "مدت بازپرداخت",
        selected: String(months),
        options: type.months.map((one) => ({
          key: String(one),
          months: one,
          title: `${figure(one)} ماه`,
          enabled: offered.includes(one),
        })),
      },
      summary: costsOf(request, { amount, months }),
      hint:
        months === wanted
          ? undefined
          : { text: `این مبلغ را در ${figure(months)} ماه یا زودتر بازپرداخت کنید.`, color: "info" },
      submitTitle: "ادامه",
    };
  });
  router.on<typeof api.saveCreditAmount>("POST", `${path}/amount`, ({ customer, params, body }) => {
    const request = requests.open(customer, params.requestId);
    // The option is the key sent with the durations, a number of months as a string, so "12"
    // becomes 12.
    requests.chooseTerms(request, { amount: body.amount, months: Number(body.option) });
  });

  router.on<typeof api.getCreditRequestSummary>("GET", path, ({ customer, params }) => {
    const request = requests.open(customer, params.requestId);
    // The costs come from the stored terms through the same costsOf as the estimate, so both pages
    // calculate them in one way.
    return {
      title: "اطلاعات وام",
      rows: [
        row("نوع وام", request.type.title),
        row("واریز به حساب", customer.depositNumber),
        ...request.pledges.map((pledge) => row(`وثیقه ${pledgeable[pledge.asset].title}`, quantityOf(pledge))),
      ],
      summary: costsOf(request, requests.termsOf(request)),
      hint: { text: "دارایی‌های وثیقه تا پایان بازپرداخت وام قابل فروش نیستند.", color: "info" },
      submitTitle: "تأیید و ادامه",
    };
  });
  router.on<typeof api.getCreditContract>("GET", `${path}/contract`, ({ customer, params }) => {
    const request = requests.open(customer, params.requestId);
    return contractOf(request, requests.termsOf(request));
  });
  router.on<typeof api.submitCreditRequest>("POST", `${path}/submit`, ({ customer, params, body }) => {
    const request = requests.open(customer, params.requestId);
    // The returned terms are not needed here, but anything termsOf throws ends the request before
    // acceptance is recorded.
    requests.termsOf(request);
    request.isAccepted = body.contractAccepted;
    return followedBy(request.id, `/credit/request/${request.id}/esign`);
  });
  router.on<typeof api.signCreditRequest>("POST", `${path}/signature`, ({ customer, params, body }) => {
    // Comes before the request is touched, so a file that check refuses leaves it unsigned.
    bank.files.check(customer, body.fileId, "image");
    const request = requests.find(customer, params.requestId);
    // What sign returns becomes the last part of the path, in the same form that opens a loan's
    // page.
    return followedBy(request.id, `/credit/${requests.sign(request)}`);
  });
  router.on<typeof api.cancelCreditRequest>("POST", `${path}/cancel`, ({ customer, params }) => {
    const request = requests.find(customer, params.requestId);
    requests.cancel(request);
    return followedBy(request.id, "/credit/home");
  });
}
