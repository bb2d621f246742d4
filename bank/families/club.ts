/*
 * Shows the club's missions and turns points into rials in two steps. The first checks the score
 * and stores a quote in memory under a random id. The second takes that id, checks owner, deadline
 * and score, and only then moves the money, lowers the points and writes a receipt. The rate is a
 * constant, so a quote stores the score and not the amount. Missions are fixed data that no route
 * here changes.
 */
import type * as api from "@/screens/club/api";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { Refusal, type Router } from "../http";
import { OUTSIDE } from "../ledger";
import { iconUrl } from "../pictures";
import { rials } from "../receipts";

const CLUB = "/gw/v1/club";
const RIALS_PER_POINT = 250;
/**
 * Shared with the config document, so the app and `checkScore` use the same minimum; at 250 rials
 * a point it is worth 25,000 rials.
 */
export const MINIMUM_SCORE = 100;
/**
 * The hint in the quote says two minutes in words, so a change here needs one there too.
 */
const QUOTE_HOLDS_MS = 2 * 60_000;

const points = (score: number) => ({ value: score.toLocaleString("fa-IR"), unit: "امتیاز" });

const missions: api.ClubMissionRecord[] = [
  {
    title: "دعوت از دوستان",
    subtitle: "با هر دوستی که حساب باز کند امتیاز بگیرید.",
    iconUrl: iconUrl("invite"),
    leading: "Invitation",
    reward: { template: "{{points}} امتیاز برای هر دوست", variables: { points: "۲۰۰" } },
    descriptions: [],
    footers: ["بدون سقف"],
    status: "AVAILABLE",
    action: { type: "IN_APP", name: "invite", url: "/settings/invite" },
  },
  {
    title: "پیش‌بینی بازی هفته",
    subtitle: "نتیجه بازی‌های لیگ را درست پیش‌بینی کنید.",
    iconUrl: iconUrl("match"),
    leading: "Processing",
    reward: { template: "تا {{points}} امتیاز برای هر بازی", variables: { points: "۵۰" } },
    descriptions: ["پیش‌بینی تا آغاز بازی پذیرفته می‌شود."],
    footers: [],
    status: "PENDING",
    action: { type: "MERCHANT_WEB_VIEW", name: "prediction" },
  },
  {
    title: "پرداخت سه قبض در یک ماه",
    iconUrl: iconUrl("bill"),
    leading: "CheckCircle",
    reward: { template: "{{points}} امتیاز", variables: { points: "۱۰۰" } },
    descriptions: ["قبض‌های آب، برق، گاز و تلفن به حساب می‌آیند.", "هر قبض یک بار شمرده می‌شود."],
    footers: ["۳ از ۳ قبض پرداخت شد.", "امتیاز شما واریز شده است."],
    status: "COMPLETED",
    action: { type: "IN_APP", name: "bill_payment" },
  },
  {
    title: "خرید با کارت هواداری",
    subtitle: "این ماموریت از ماه آینده آغاز می‌شود.",
    iconUrl: iconUrl("card"),
    leading: "PaymentTime",
    descriptions: [],
    footers: [],
    status: "COMING_SOON",
  },
  {
    title: "جشنواره شب یلدا",
    leading: "Cross",
    reward: { template: "{{points}} امتیاز", variables: { points: "۳۰۰" } },
    descriptions: [],
    footers: ["مهلت این ماموریت به پایان رسیده است."],
    status: "EXPIRED",
  },
];

interface Quote {
  owner: string;
  score: number;
  expiresAt: number;
}

/** The loyalty club: points that can be turned into money. */
export function club(router: Router, { ledger, receipts }: Bank) {
  const quotes = new Map<string, Quote>();

  // Runs for the quote and again for the conversion. A customer without `clubPoints` counts as
  // having 0 and is refused whatever the score.
  const checkScore = ({ clubPoints = 0 }: Customer, score: number) => {
    if (!Number.isSafeInteger(score) || score <= 0) throw new Refusal("امتیاز معتبر نیست.", 400, "INVALID_SCORE");
    if (score < MINIMUM_SCORE) throw new Refusal("امتیاز کمتر از حداقل تبدیل است.", 400, "SCORE_TOO_LOW");
    if (score > clubPoints) throw new Refusal("امتیاز شما کافی نیست.", 400, "NOT_ENOUGH_POINTS");
  };

  router.on<typeof api.getClubMissions>("GET", `${CLUB}/missions`, ({ customer }) => ({
    missions: customer.clubPoints === undefined ? [] : missions,
  }));

  router.on<typeof api.getClubConvertEstimate>("GET", `${CLUB}/convert-estimate`, ({ query, customer }) => {
    // An estimate tests neither the minimum nor the points held, and a missing score counts as 0.
    return customer && { amount: Number(query.get("score")) * RIALS_PER_POINT };
  });

  router.on<typeof api.clubInitiateConversion>(
    "POST",
    `${CLUB}/initiate-conversion`,
    ({ body: { score }, customer }) => {
      checkScore(customer, score);
      const trackingId = randomUUID();
      // Kept in milliseconds for the comparison with `Date.now()`, but sent in whole seconds.
      // Rounding down means the deadline the app gets is never later than the one held here.
      const expiresAt = Date.now() + QUOTE_HOLDS_MS;
      quotes.set(trackingId, { owner: customer.userId, score, expiresAt });
      return {
        trackingId,
        expireDateTime: Math.floor(expiresAt / 1000),
        title: "تبدیل امتیاز به پول",
        iconUrl: iconUrl("club"),
        sections: [
          [
            { persianName: "امتیاز", ...points(score) },
            { persianName: "ارزش هر امتیاز", ...rials(RIALS_PER_POINT) },
          ],
          [{ persianName: "واریز به", value: ledger.holding(customer.depositNumber).title }],
        ],
        items: [{ persianName: "مبلغ واریزی", ...rials(score * RIALS_PER_POINT) }],
        hint: "این پیشنهاد تا دو دقیقه معتبر است.",
      };
    },
  );

  router.on<typeof api.clubConvert>("POST", `${CLUB}/convert`, ({ body: { trackingId }, customer }) => {
    const quote = quotes.get(trackingId);
    // An unknown id and another customer's quote get the same 404, as `?.` turns the first into
    // undefined, which equals no user id.
    if (quote?.owner !== customer.userId) throw new Refusal("این تبدیل پیدا نشد.", 404, "QUOTE_NOT_FOUND");
    if (quote.expiresAt < Date.now()) {
      throw new Refusal("مهلت این پیشنهاد به پایان رسیده است. دوباره امتحان کنید.", 400, "QUOTE_EXPIRED");
    }
    const { score } = quote;
    // The points may have gone since the quote: with 300 points, two quotes of 200 both pass at
    // first, but after one is converted 100 are left and the other is refused.
    checkScore(customer, score);
    // Deleting the quote before the money moves makes it good for one conversion. The points come
    // off after `ledger.move`, so they remain if that call throws.
    quotes.delete(trackingId);
    const amount = score * RIALS_PER_POINT;
    ledger.move(OUTSIDE, customer.depositNumber, amount, "تبدیل امتیاز");
    customer.clubPoints = (customer.clubPoints ?? 0) - score;
    const archiveId = receipts.write({
      owner: customer.userId,
      service: "CLUB",
      type: "DEPOSIT",
      title: "تبدیل امتیاز",
      amount,
      rows: [
        { persianName: "امتیاز", ...points(score) },
        { persianName: "واریز به", value: ledger.holding(customer.depositNumber).title },
      ],
    });
    return { archiveId };
  });
}
