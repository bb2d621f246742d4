import type * as api from "@/core/iam/api";
import type { SignInPayload } from "@/core/iam/types";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Answered, Sent } from "../contract";
import type { Customer } from "../customers";
import { Refusal, Reply } from "../http";
import type { BankRouter } from "../server";

const IAM = "/gw/v1/banking/iam";
const WRONG_LOGIN = "شناسه کاربری یا رمز عبور نادرست است.";

/** Who somebody is: passwords, one-time codes, biometric tokens, the profile. */
export function iam(router: BankRouter, bank: Bank) {
  const known = (find: (customer: Customer) => boolean, detail: string): Customer => {
    const customer = bank.customers.find(find);
    if (!customer) throw new Refusal(detail, 400, "USER_NOT_FOUND");
    return customer;
  };
  const byId = (userId: string) => known((customer) => customer.userId === userId, "کاربر پیدا نشد.");
  const byPassword = ({ identifier, password }: SignInPayload) => {
    const customer = bank.customers.find((one) => [one.phone, one.nationalId].includes(identifier));
    if (!customer || customer.password !== password) throw new Refusal(WRONG_LOGIN, 401, "INVALID_CREDENTIALS");
    return customer;
  };

  router.on<SignInPayload, Answered<typeof api.signIn>>("POST", `${IAM}/sign-in`, ({ body }) =>
    bank.signIn(byPassword(body)),
  );

  router.on<Sent<typeof api.signInByOtp>>("POST", `${IAM}/sign-in-by-otp`, ({ body }) => {
    const customer = known(
      (one) => one.phone === body.phone && one.nationalId === body.nationalId,
      "شماره همراه و کد ملی با هم همخوانی ندارند.",
    );
    bank.sendCode(customer.userId, customer.phone);
    return new Reply({ userId: customer.userId }, "کد تایید ارسال شد.");
  });

  router.on<Sent<typeof api.sendCode>>("POST", `${IAM}/code`, ({ body }) => {
    bank.sendCode(body.userId, byId(body.userId).phone);
    return new Reply(null, "کد تایید دوباره ارسال شد.");
  });

  router.on("GET", `${IAM}/code`, ({ query, session }) => {
    bank.sendCode(query.get("trackingId") ?? "", session.customer.phone);
    return null;
  });

  router.on<Sent<typeof api.verifyCode>>("POST", `${IAM}/verify-code`, ({ body }) => {
    const customer = byId(body.userId);
    bank.checkCode(customer.userId, body.code);
    return bank.signIn(customer);
  });

  router.on<SignInPayload>("POST", `${IAM}/bio/create-token`, ({ body, session }) => {
    if (byPassword(body) !== session.customer) throw new Refusal(WRONG_LOGIN, 401, "INVALID_CREDENTIALS");
    const bioToken = randomUUID();
    session.customer.bioTokens.add(bioToken);
    return { bioToken };
  });

  router.on<Sent<typeof api.bioTokenLogin>, Answered<typeof api.bioTokenLogin>>(
    "POST",
    `${IAM}/bio/login`,
    ({ body }) => {
      const customer = bank.customers.find((one) => one.bioTokens.has(body.bioToken));
      if (!customer) throw new Refusal("ورود با اثر انگشت ممکن نیست.", 401, "INVALID_BIO_TOKEN");
      return bank.signIn(customer);
    },
  );

  router.on<Sent<typeof api.bioTokenRevoke>>("POST", `${IAM}/bio/revoke`, ({ body, session }) => {
    session.customer.bioTokens.delete(body.bioToken);
    return null;
  });

  router.on("GET", `${IAM}/profile`, ({ session }) => session.customer.profile);

  router.on<{ email: string }>("PUT", `${IAM}/profile`, ({ body, session }) => {
    session.customer.profile.email = body.email;
    return new Reply(null, "اطلاعات شما ذخیره شد.");
  });

  router.on<Sent<typeof api.setTone>, Answered<typeof api.setTone>>(
    "PUT",
    `${IAM}/profile/tone`,
    ({ body, session }) => {
      session.customer.profile.settings.tone = body.tone;
      return session.customer.profile;
    },
  );

  router.on<Sent<typeof api.setLayout>, Answered<typeof api.setLayout>>(
    "PUT",
    `${IAM}/profile/layout`,
    ({ body, session }) => {
      session.customer.profile.settings.layout = body.layout;
      return session.customer.profile;
    },
  );

  router.on("GET", `${IAM}/profile/avatar`, ({ session }) => ({ avatarBase64: session.customer.avatarBase64 ?? "" }));

  router.on<Sent<typeof api.updateAvatar>>("POST", `${IAM}/profile/avatar`, ({ body, session }) => {
    session.customer.avatarBase64 = body.avatarBase64;
    return null;
  });

  router.on("GET", `${IAM}/addresses`, ({ session }) => ({
    list: session.customer.profile.address.list.map((address, at) => ({ id: `address-${at + 1}`, ...address })),
  }));

  router.on("GET", `${IAM}/addresses/default`, ({ session }) => session.customer.profile.address.list[0]);
}
