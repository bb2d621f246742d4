/*
 * Leads an applicant through the steps of opening an account and lets a customer set a forgotten
 * password. Most opening routes check their input, pass a named step in openings, and then write
 * to the customer, whose answer comes from that step. The password reset is a chain of its own: a
 * code sent to the phone, a picture of the face, then the new password. A map of tracking ids ties
 * its calls together, and each id is good for one step.
 */
import type { uploadFile } from "@/capture/upload";
import type * as api from "@/core/iam/api";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { Refusal, Reply, type Router } from "../http";

const IAM = "/gw/v1/banking/iam";
/**
 * Nine or ten Latin letters or digits, in either case.
 */
const SERIAL = /^[a-z0-9]{9,10}$/i;

/** The way from a stranger to an account, and back in for who has forgotten the password. */
export function registration(router: Router, bank: Bank) {
  const { files, openings, referrals } = bank;
  /** Resets of passwords by their tracking id: who, and whether their face was seen. */
  const resets = new Map<string, { customer: Customer; isVerified: boolean }>();

  // Throws instead of returning a result, so it has to run before a step is passed or the serial
  // is stored.
  const checkSerial = (serial: string) => {
    if (!SERIAL.test(serial)) throw new Refusal("سریال کارت ملی معتبر نیست.", 400, "INVALID_SERIAL");
  };
  const checkPassword = (password: string) => {
    if (password.length < 8) throw new Refusal("این رمز عبور کوتاه است.", 400, "WEAK_PASSWORD");
  };

  router.on<typeof uploadFile>("POST", "/gw/v1/banking/file", ({ body, headers }) => ({
    id: files.keep(bank.visitor(headers.authorization), body.base64Data),
  }));

  router.on<typeof api.signUp>("POST", `${IAM}/sign-up`, ({ body }) => {
    // The application comes first because the code is sent to the user id it yields.
    const customer = openings.apply(body.phone, body.nationalId);
    bank.sendCode(customer.userId, customer.phone);
    return new Reply({ userId: customer.userId }, "کد تایید ارسال شد.");
  });

  router.on<typeof api.setReferralCode>("PUT", `${IAM}/referral`, ({ body: { referralCode }, customer }) => {
    // The code is optional: without one the step is passed and nobody is recorded as the referrer.
    if (referralCode) {
      const referrer = referrals.ownerOf(bank.customers, referralCode);
      // Customers are compared as objects, so nobody can refer themselves.
      if (!referrer || referrer === customer) throw new Refusal("کد معرف معتبر نیست.", 400, "INVALID_REFERRAL_CODE");
      // A phone that has already joined, for instance through an invitation by message, is not
      // recorded a second time.
      if (!referrals.hasJoined(customer.phone)) referrals.join(referrer, customer.phone);
    }
    return openings.pass(customer, "REFERRAL");
  });

  router.on<typeof api.inquiryAndUpdate>("PUT", `${IAM}/inquiry-and-update`, ({ body, customer }) => {
    checkSerial(body.serialNumber);
    // Eight digits without separators, starting with 13 or 14, such as 13700115.
    if (!/^1[34]\d{6}$/.test(body.birthDate)) throw new Refusal("تاریخ تولد معتبر نیست.", 400, "INVALID_BIRTH_DATE");
    return openings.identify(customer, body.birthDate, body.serialNumber);
  });

  router.on<typeof api.syncToCore>("PUT", `${IAM}/phone-number/sync-to-core`, ({ customer }) =>
    openings.takeOverPhone(customer),
  );

  router.on<typeof api.initPassword>("POST", `${IAM}/init-password`, ({ body, customer }) => {
    checkPassword(body.password);
    // The step is passed before the password is written: if it throws, the old state stays. The
    // other steps here keep this order.
    const answer = openings.pass(customer, "INIT_PASSWORD");
    customer.password = body.password;
    if (!body.bioMetricEnabled) return answer;
    // Made only when asked for, and kept in a set, so earlier tokens of the customer stay in it.
    const bioToken = randomUUID();
    customer.bioTokens.add(bioToken);
    return { ...answer, bioToken };
  });

  router.on<typeof api.setPreferences>("PUT", `${IAM}/profile/preferences`, ({ body, customer }) => {
    const { layout, tone } = body;
    const answer = openings.pass(customer, "SET_PREFERENCES");
    // Only these two settings are replaced; the others keep their values.
    Object.assign(customer.profile.settings, { layout, tone });
    return answer;
  });

  router.on<typeof api.confirmSignature>("PUT", `${IAM}/confirm-signature`, ({ body, customer }) => {
    // The file must pass as an image for this customer before the step counts.
    files.check(customer, body.fileId, "image");
    return openings.pass(customer, "SIGNATURE");
  });

  router.on<typeof api.confirmNationalCard>("PUT", `${IAM}/confirm-national-card`, ({ body, customer }) => {
    files.check(customer, body.frontFileId, "image");
    files.check(customer, body.backFileId, "image");
    // Both pictures and the serial are checked before the step is passed, so one bad input leaves
    // the stored serial as it was.
    checkSerial(body.serialNumber);
    const answer = openings.pass(customer, "NATIONAL_CARD_INFORMATION");
    customer.profile.details.nationalCardSerialNumber = body.serialNumber;
    return answer;
  });

  router.on<typeof api.confirmInformation>(
    "PUT",
    `${IAM}/confirm-information`,
    ({ body, customer: { profile }, customer }) => {
      if (!/^\d{10}$/.test(body.postalCode)) throw new Refusal("کد پستی معتبر نیست.", 400, "INVALID_POSTAL_CODE");
      const answer = openings.pass(customer, "DETAIL_INFORMATION");
      // The body's names differ from those of the profile, so the fields are mapped one by one.
      // Details not named here are kept.
      Object.assign(profile.details, {
        birthLocationId: body.birthLocationCityId,
        birthLocation: body.birthLocationCityIdLabel,
        identityIssuanceLocationId: body.issuanceCityId,
        identityIssuanceLocation: body.issuanceCityIdLabel,
        maritalStatus: body.maritalStatus,
        homePhone: body.homePhone,
      });
      // Replaces the whole list, so one address remains even if the step is passed again.
      profile.address.list = [{ address: body.address, postalCode: body.postalCode }];
      return answer;
    },
  );

  // Built from the stored names and national id each time. The text that is shown and the one that
  // is checked both come from here.
  const kycText = ({ profile: { details }, nationalId }: Customer) =>
    `اینجانب ${details.firstName} ${details.lastName} با کد ملی ${nationalId} درخواست افتتاح حساب در تیکسابانک را دارم.`;
  router.on<typeof api.getKYCText>("GET", `${IAM}/kyc-text`, ({ customer }) => kycText(customer));
  router.on<typeof api.identityVerification>("PUT", `${IAM}/identity-verification`, ({ body, customer }) => {
    files.check(customer, body.imageId, "image");
    files.check(customer, body.videoId, "video");
    // Compared letter by letter with a text built anew, so a changed space or name is enough for a
    // refusal.
    if (body.kycText !== kycText(customer)) throw new Refusal("متن خوانده‌شده درست نیست.", 400, "WRONG_TEXT");
    return openings.pass(customer, "IDENTITY_VERIFICATION");
  });

  router.on<typeof api.updateNationalCardSerial>("PUT", `${IAM}/update-national-card-serial`, ({ body, customer }) => {
    checkSerial(body.serialNumber);
    const answer = openings.pass(customer, "NATIONAL_ID_SERIAL_CORRECTION");
    // Writes the same field as the national card step, but passes the step for corrections.
    customer.profile.details.nationalCardSerialNumber = body.serialNumber;
    return answer;
  });

  router.on<typeof api.registerInBank>("PUT", `${IAM}/register-in-bank`, ({ customer }) => openings.open(customer));

  router.on<typeof api.forgetPassword>("POST", `${IAM}/forget-password`, ({ body }) => {
    // Both must belong to the same customer; a phone of one and a national id of another find
    // nobody.
    const customer = bank.customers.find((one) => one.phone === body.phone && one.nationalId === body.nationalId);
    if (!customer) throw new Refusal("شماره همراه و کد ملی با هم همخوانی ندارند.", 400, "USER_NOT_FOUND");
    bank.sendCode(customer.userId, customer.phone);
    return new Reply({ userId: customer.userId }, "کد تایید ارسال شد.");
  });

  router.on<typeof api.forgetPasswordVerifyCode>("POST", `${IAM}/forget-password/verify-code`, ({ body }) => {
    const customer = bank.customers.find(({ userId }) => userId === body.userId);
    if (!customer) throw new Refusal("کاربر پیدا نشد.", 400, "USER_NOT_FOUND");
    // Must come before the tracking id is made: a wrong code that throws here leaves no reset
    // behind.
    bank.checkCode(customer.userId, body.code);
    const trackingId = randomUUID();
    // Not verified yet, so this id is accepted for the face check but not for setting a password.
    resets.set(trackingId, { customer, isVerified: false });
    return { token: bank.letVisit(customer), trackingId };
  });

  // Spends a tracking id. It must belong to this visitor and be at the expected stage, otherwise
  // the reset starts over; an unknown id fails the same way. Deleting it stops the same id from
  // being used twice.
  const resetOf = (visitor: Customer, trackingId: string, isVerified: boolean) => {
    const reset = resets.get(trackingId);
    if (reset?.customer !== visitor || reset.isVerified !== isVerified) {
      throw new Refusal("این درخواست معتبر نیست. از ابتدا شروع کنید.", 400, "INVALID_TRACKING_ID");
    }
    resets.delete(trackingId);
  };

  router.on<typeof api.forgetPasswordKyc>("POST", `${IAM}/forget-password/kyc`, ({ body, headers }) => {
    const customer = bank.visitor(headers.authorization);
    // Checked before the id is spent, so a picture that is refused can be sent again with the same
    // id.
    files.check(customer, body.imageId, "image");
    resetOf(customer, body.trackingId, false);
    const trackingId = randomUUID();
    // A new id carries the verified mark, which the last step asks for.
    resets.set(trackingId, { customer, isVerified: true });
    return { trackingId };
  });

  router.on<typeof api.forgetPasswordSetPassword>("PUT", `${IAM}/forget-password`, ({ body, headers }) => {
    const customer = bank.visitor(headers.authorization);
    // Before the id is spent, so a password that is too short does not cost the customer the whole
    // reset.
    checkPassword(body.password);
    resetOf(customer, body.trackingId, true);
    customer.password = body.password;
    // The visit was opened for the reset and ends with it, after the password is stored.
    bank.endVisit(headers.authorization);
    return new Reply(null, "رمز عبور شما تغییر کرد.");
  });
}
