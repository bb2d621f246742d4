/*
 * Sells airtime and internet packages by turning each order into a payment request and answering
 * with that payment's id. The operators and the offers are constants, from which the package
 * catalogue is worked out once at load. Both order handlers first look up what is bought and check
 * the phone number, and a failed check throws a Refusal before any payment is requested.
 */
import type * as api from "@/screens/top-up/api";
import { getDurationLabel } from "@/screens/top-up/durations";
import type { Bank } from "../bank";
import { Refusal, type Router } from "../http";
import { inRials, rials } from "../receipts";

const TOP_UP = "/gw/v1/banking/top-up";
/**
 * A share of the charge, added on top of it: 0.1 makes 5,000 rials of tax on 50,000.
 */
const TAX = 0.1;
const SMALLEST_CHARGE = 10_000;
const LARGEST_CHARGE = 10_000_000;

interface Operator extends api.TopUpOperator {
  /** The amounts that it suggests, in rials before tax. */
  normal: number[];
  wonderful: number[];
  /** How dear its packages are. */
  priceLevel: number;
}

const operators: Operator[] = [
  {
    id: "1",
    name: "MCI",
    persianName: "همراه اول",
    normal: [50_000, 100_000, 200_000, 500_000, 1_000_000, 2_000_000],
    wonderful: [],
    priceLevel: 1,
  },
  {
    id: "2",
    name: "MTN",
    persianName: "ایرانسل",
    normal: [50_000, 100_000, 200_000, 500_000, 1_000_000],
    wonderful: [100_000, 250_000, 500_000, 1_000_000],
    priceLevel: 0.95,
  },
  {
    id: "3",
    name: "RIGHTEL",
    persianName: "رایتل",
    normal: [20_000, 50_000, 100_000, 200_000, 500_000],
    wonderful: [],
    priceLevel: 0.8,
  },
];

/** Days, gigabytes and the price at the dearest operator. */
type Offer = [days: number, gigabytes: number, price: number];

/**
 * Keyed by the kind of SIM. Days and gigabytes together must be unique within a kind, since they
 * make up the package's id.
 */
const offers: Record<string, Offer[]> = {
  credit: [
    [1, 1, 95_000],
    [1, 4, 180_000],
    [3, 2, 190_000],
  ],
  permanent: [[1, 2, 140_000]],
  permanentCredit: [
    [7, 3, 340_000],
    [7, 7, 590_000],
    [30, 5, 720_000],
    [30, 10, 1_150_000],
    [30, 20, 1_890_000],
    [30, 50, 3_600_000],
    [90, 30, 3_100_000],
    [90, 90, 6_900_000],
    [365, 200, 14_500_000],
  ],
  tdlte: [
    [30, 60, 2_900_000],
    [30, 150, 5_400_000],
    [90, 300, 11_800_000],
    [180, 700, 23_900_000],
  ],
};

/**
 * Crosses each operator with each offer. The price is scaled by the operator's level and rounded
 * to whole thousands: 95,000 at level 0.95 is 90,250, which becomes 90,000. That package gets the
 * id "MTN-credit-1-1", by which an order finds it again, so changing a duration or a size also
 * changes the id.
 */
const catalogue: api.InternetChargePackage[] = operators.flatMap(({ name: operator, priceLevel }) =>
  Object.entries(offers)
    // Rightel has no modems.
    .filter(([simType]) => operator !== "RIGHTEL" || simType !== "tdlte")
    .flatMap(([simType, ofKind]) =>
      ofKind.map(([duration, gigabytes, price]) => ({
        id: `${operator}-${simType}-${duration}-${gigabytes}`,
        name: `${gigabytes.toLocaleString("fa-IR")} گیگابایت ${getDurationLabel(duration)}`,
        operator,
        simType,
        duration,
        priceNumber: Math.round((price * priceLevel) / 1000) * 1000,
      })),
    ),
);

/**
 * Wants exactly eleven Latin digits beginning with 09, so "+98" forms, spaces and Persian digits
 * are refused. A missing number counts as an empty text and fails too.
 */
function checkPhone(phone: string | null) {
  if (!/^09\d{9}$/.test(phone ?? "")) throw new Refusal("شماره همراه معتبر نیست.", 400, "INVALID_PHONE");
}

/**
 * Ids are texts and are compared strictly: "1" is found, the number 1 or null is refused with 404.
 */
function findOperator(id: string | null): Operator {
  const operator = operators.find((one) => one.id === id);
  if (!operator) throw new Refusal("این اپراتور پشتیبانی نمی‌شود.", 404, "OPERATOR_NOT_FOUND");
  return operator;
}

/** Airtime and internet packages for any number, also one that has moved to another operator. */
export function topUp(router: Router, bank: Bank) {
  router.on<typeof api.getOperatorList>("GET", `${TOP_UP}/airtime-charge/operator`, () =>
    operators.map(({ id, name, persianName }) => ({ id, name, persianName })),
  );

  router.on<typeof api.getAirtimeCharge>("GET", `${TOP_UP}/airtime-charge`, ({ query }) => {
    const { normal, wonderful } = findOperator(query.get("operatorId"));
    checkPhone(query.get("phone"));
    // Takes the kind first and the amount second, so that `option(false)` can be handed straight
    // to `map`. For 50,000 it gives the id "normal-50000" and the text "50,000".
    const option = (isWonderful: boolean) => (amount: number) => ({
      id: `${isWonderful ? "wonderful" : "normal"}-${amount}`,
      chargeAmount: amount.toLocaleString("en-US"),
      payableAmount: amount.toLocaleString("en-US"),
      payableAmountNumber: amount,
      isWonderful,
    });
    return {
      hasWonderfulType: wonderful.length > 0,
      options: [...normal.map(option(false)), ...wonderful.map(option(true))],
    };
  });

  router.on<typeof api.orderCustomAirtimeCharge>("POST", `${TOP_UP}/airtime-charge/custom`, ({ body, customer }) => {
    const { phone, operatorId, amount } = body;
    const operator = findOperator(operatorId);
    checkPhone(phone);
    // Both limits are themselves allowed. The integer check also turns away fractions, NaN and
    // amounts sent as text, which the comparisons alone could let through.
    if (!Number.isSafeInteger(amount) || amount < SMALLEST_CHARGE || amount > LARGEST_CHARGE) {
      const [from, to] = [SMALLEST_CHARGE, LARGEST_CHARGE].map((limit) => rials(limit).value);
      throw new Refusal(`مبلغ شارژ باید بین ${from} و ${to} ریال باشد.`, 400, "INVALID_AMOUNT");
    }
    // Rounded so that the payment stays in whole rials. A charge of 50,000 gives a tax of 5,000
    // and a payment of 55,000, and the rows show the two parts that add up to it.
    const tax = Math.round(amount * TAX);
    const payment = bank.payments.request({
      owner: customer.userId,
      service: "MOBILE_CHARGE",
      title: `شارژ ${operator.persianName}`,
      amount: amount + tax,
      rows: [
        { persianName: "شماره همراه", value: phone },
        { persianName: "مبلغ شارژ", value: inRials(amount) },
        { persianName: "مالیات بر ارزش افزوده", value: inRials(tax) },
      ],
    });
    return { paymentId: payment.id };
  });

  router.on<typeof api.getInternetCharge>("GET", `${TOP_UP}/internet-charge`, () => catalogue);

  router.on<typeof api.paymentInternetCharge>(
    "POST",
    `${TOP_UP}/internet-charge/[id]`,
    ({ params, body, customer }) => {
      // The price comes from the catalogue and not from the request, so the caller can choose a
      // package but not what it costs.
      const offer = catalogue.find(({ id }) => id === params.id);
      if (!offer) throw new Refusal("این بسته دیگر ارائه نمی‌شود.", 404, "PACKAGE_NOT_FOUND");
      checkPhone(body.phone);
      const payment = bank.payments.request({
        owner: customer.userId,
        service: "INTERNET_PACKAGE",
        title: "بسته اینترنت",
        amount: offer.priceNumber,
        rows: [
          { persianName: "بسته", value: offer.name },
          { persianName: "شماره همراه", value: body.phone },
        ],
      });
      return { paymentId: payment.id };
    },
  );
}
