/*
 * Registers the identity routes: signing in by password, one-time code or biometric token, then
 * the profile with its settings, picture and addresses. Handlers look a customer up in
 * bank.customers or take the one the router passes in, and change that object in place, so later
 * requests see the result. Signing in by code takes two calls: the first matches phone and
 * national id, sends a code and returns a userId, and verify-code trades that userId and the code
 * for what bank.signIn returns. Bad input leaves as a thrown Refusal with a message, a status and
 * a code.
 */
import type * as api from "@/core/iam/api";
import type { SignInPayload } from "@/core/iam/types";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { Refusal, Reply, type Router } from "../http";

const IAM = "/gw/v1/banking/iam";
const WRONG_LOGIN = "شماره همراه، کد ملی یا رمز عبور نادرست است.";

/** Who somebody is: passwords, one-time codes, biometric tokens, the profile. */
export function iam(router: Router, bank: Bank) {
  // Throws when nobody matches, so callers can use the result without testing it. They pass their
  // own message because the status and code stay the same for each lookup.
  const known = (find: (customer: Customer) => boolean, detail: string): Customer => {
    const customer = bank.customers.find(find);
    if (!customer) throw new Refusal(detail, 400, "USER_NOT_FOUND");
    return customer;
  };
  const byId = (userId: string) => known((customer) => customer.userId === userId, "کاربر پیدا نشد.");
  const byPassword = ({ identifier, password }: SignInPayload) => {
    const customer = bank.customers.find((one) => [one.phone, one.nationalId].includes(identifier));
    // An unknown identifier, a customer without a password and a wrong password share one refusal,
    // so the reply does not tell which it was. Testing that a password exists also keeps an
    // undefined password in the body from equalling an unset one.
    if (!customer?.password || customer.password !== password)
      throw new Refusal(WRONG_LOGIN, 401, "INVALID_CREDENTIALS");
    return customer;
  };

  router.on<typeof api.signIn>("POST", `${IAM}/sign-in`, ({ body }) => bank.signIn(byPassword(body)));

  router.on<typeof api.signInByOtp>("POST", `${IAM}/sign-in-by-otp`, ({ body }) => {
    const customer = known(
      (one) => one.phone === body.phone && one.nationalId === body.nationalId,
      "شماره همراه و کد ملی با هم همخوانی ندارند.",
    );
    bank.sendCode(customer.userId, customer.phone);
    return new Reply({ userId: customer.userId }, "کد تایید ارسال شد.");
  });

  router.on<typeof api.sendCode>("POST", `${IAM}/code`, ({ body }) => {
    // The argument is worked out first, so an unknown userId is refused before any code is sent.
    bank.sendCode(body.userId, byId(body.userId).phone);
    return new Reply(null, "کد تایید دوباره ارسال شد.");
  });

  router.on<typeof api.verifyCode>("POST", `${IAM}/verify-code`, ({ body }) => {
    const customer = byId(body.userId);
    // The result is not looked at, so only a throw from checkCode can stop the sign-in on the next
    // line.
    bank.checkCode(customer.userId, body.code);
    return bank.signIn(customer);
  });

  router.on<typeof api.createBioToken>("POST", `${IAM}/bio/create-token`, ({ body, customer }) => {
    // Being signed in is not enough to get a token: the password is asked for again and must be
    // this customer's own. The comparison is by object identity, so it needs the very object held
    // in bank.customers, not a copy.
    if (byPassword(body) !== customer) throw new Refusal(WRONG_LOGIN, 401, "INVALID_CREDENTIALS");
    const bioToken = randomUUID();
    customer.bioTokens.add(bioToken);
    return { bioToken };
  });

  router.on<typeof api.bioTokenLogin>("POST", `${IAM}/bio/login`, ({ body }) => {
    const customer = bank.customers.find((one) => one.bioTokens.has(body.bioToken));
    if (!customer) throw new Refusal("ورود با اثر انگشت ممکن نیست.", 401, "INVALID_BIO_TOKEN");
    return bank.signIn(customer);
  });

  router.on<typeof api.bioTokenRevoke>("POST", `${IAM}/bio/revoke`, ({ body, customer }) => {
    // Deleting from a Set ignores missing values, so revoking the same token twice succeeds both
    // times.
    customer.bioTokens.delete(body.bioToken);
    return null;
  });

  router.on<typeof api.getProfile>("GET", `${IAM}/profile`, ({ customer }) => customer.profile);

  router.on<typeof api.updateProfile>("PUT", `${IAM}/profile`, ({ body, customer }) => {
    if (!/^\S+@\S+\.\S+$/.test(body.email)) throw new Refusal("آدرس ایمیل معتبر نیست.", 400, "INVALID_EMAIL");
    customer.profile.email = body.email;
    return new Reply(null, "اطلاعات شما ذخیره شد.");
  });

  router.on<typeof api.setTone>("PUT", `${IAM}/profile/tone`, ({ body, customer }) => {
    if (!["FORMAL", "FRIENDLY"].includes(body.tone)) throw new Refusal("این لحن وجود ندارد.", 400, "INVALID_TONE");
    customer.profile.settings.tone = body.tone;
    return customer.profile;
  });

  router.on<typeof api.setLayout>("PUT", `${IAM}/profile/layout`, ({ body, customer }) => {
    if (!["NORMAL", "KORVANTIS"].includes(body.layout)) throw new Refusal("این پوسته وجود ندارد.", 400, "INVALID_SKIN");
    customer.profile.settings.layout = body.layout;
    return customer.profile;
  });

  router.on<typeof api.getAvatar>("GET", `${IAM}/profile/avatar`, ({ customer }) => ({
    avatarBase64: customer.avatarBase64 ?? "",
  }));

  router.on<typeof api.updateAvatar>("POST", `${IAM}/profile/avatar`, ({ body, customer }) => {
    // The length is that of the whole data URL, prefix included. Base64 spends 4 characters on 3
    // bytes, so the limit allows a picture of just under 150,000 bytes.
    const isSmallPicture =
      /^data:image\/(jpeg|png);base64,/.test(body.avatarBase64) && body.avatarBase64.length < 200_000;
    if (!isSmallPicture) throw new Refusal("این فایل تصویر پروفایل نمی‌شود.", 400, "INVALID_AVATAR");
    customer.avatarBase64 = body.avatarBase64;
    return null;
  });

  // Ids are positions counted from 1 and are not stored, so removing or reordering entries would
  // change them.
  router.on<typeof api.getUserAddresses>("GET", `${IAM}/addresses`, ({ customer }) => ({
    list: customer.profile.address.list.map((address, at) => ({ id: `address-${at + 1}`, ...address })),
  }));

  router.on<typeof api.createUserAddress>("POST", `${IAM}/addresses`, ({ body, customer }) => {
    const { list } = customer.profile.address;
    const { address, postalCode, cityCodeLabel, provinceCodeLabel } = body;
    if (!address || !postalCode) throw new Refusal("نشانی کامل نیست.", 400, "INCOMPLETE_ADDRESS");
    list.push({ address: `${provinceCodeLabel}، ${cityCodeLabel}، ${address}`, postalCode });
    // Read after the push, so it equals the id the list route will give: a third address gets
    // address-3.
    return { id: `address-${list.length}` };
  });

  router.on("PATCH", `${IAM}/card-steps/ignored`, ({ customer: { profile } }) => {
    // Steps without the CARD_ prefix stay as they are, so a second call changes nothing.
    if (profile.step.startsWith("CARD_")) profile.step = "FINALIZED";
    return null;
  });

  // The oldest address is the default, since new ones are pushed to the end; an empty list yields
  // undefined.
  router.on<typeof api.getDefaultBankingAddress>(
    "GET",
    `${IAM}/addresses/default`,
    ({ customer }) => customer.profile.address.list[0],
  );
}
