/*
 * Gives a customer an invitation, sends it by message and shows who has joined. One helper builds
 * the code, link and text, so the screen and the message agree. Sending also records the friend as
 * joining shortly after, and the list of joined friends reads from the same referrals.
 */
import type * as api from "@/screens/referral/api";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { pageOf, Refusal, Reply, type Router } from "../http";

const REFERRAL = "/gw/v1/referral";
/** The friends of demo customers follow an invitation quickly. */
const FRIEND_JOINS_AFTER_MS = 10_000;

/**
 * Fixed to Tehran, so the day does not depend on the server's zone: 21:00 UTC already counts as
 * the next day there.
 */
const day = new Intl.DateTimeFormat("fa-IR", { dateStyle: "medium", timeZone: "Asia/Tehran" });

/** Invitations: the customer's code, and who has come by it. */
export function referral(router: Router, bank: Bank) {
  const { customers, referrals } = bank;
  const invitationOf = (customer: Customer) => {
    const refCode = referrals.codeOf(customer);
    const url = `https://tiksabank.example/invite/${refCode}`;
    const { firstName } = customer.profile.details;
    const lines = [`${firstName} شما را به تیکسابانک دعوت کرده است.`, `کد دعوت: ${refCode}`, url];
    return { refCode, url, referralMessage: lines.join("\n") };
  };

  router.on<typeof api.getReferralCode>("GET", `${REFERRAL}/code`, ({ customer }) => invitationOf(customer));

  router.on<typeof api.sendReferralSMS>("POST", `${REFERRAL}/sms`, ({ body: { phoneNumber }, customer }) => {
    // Eleven digits that start with 09; the prefix +98 is not accepted.
    if (!/^09\d{9}$/.test(phoneNumber)) throw new Refusal("شماره همراه معتبر نیست.", 400, "INVALID_PHONE");
    // Refused before anything is sent, so neither an invited friend nor an existing customer gets
    // a message.
    if (referrals.hasJoined(phoneNumber) || customers.some(({ phone }) => phone === phoneNumber)) {
      throw new Refusal("این شماره پیش از این دعوت شده یا مشتری تیکسابانک است.", 409, "ALREADY_JOINED");
    }
    bank.sendMessage(phoneNumber, invitationOf(customer).referralMessage);
    // The time of joining lies ten seconds ahead of the request. If sending the message throws,
    // nothing is recorded.
    referrals.join(customer, phoneNumber, new Date(Date.now() + FRIEND_JOINS_AFTER_MS));
    return new Reply(null, "دعوت‌نامه ارسال شد.");
  });

  router.on<typeof api.getStats>("GET", `${REFERRAL}/stats/signup`, ({ query, customer }) => {
    return pageOf(referrals.of(customer), query).map(({ id, at, phone, statusName }) => ({
      id,
      joinedAt: day.format(at),
      maskedPhone: `${phone.slice(0, 4)}***${phone.slice(-4)}`,
      statusName,
    }));
  });

  router.on<typeof api.validateReferralCode>("GET", `${REFERRAL}/validate/[code]`, ({ params: { code = "" } }) => {
    // Searches the customers for the one whose code this is; the answer holds no more than that
    // person's name.
    const referrer = referrals.ownerOf(customers, code);
    if (!referrer) throw new Refusal("کد دعوت معتبر نیست.", 404, "INVALID_REFERRAL_CODE");
    const { firstName, lastName } = referrer.profile.details;
    return { referrerTitle: `${firstName} ${lastName}` };
  });
}
