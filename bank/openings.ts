import type { ProfileStepsEnum } from "@/core/iam/types";
import type { Bank } from "./bank";
import { makeCustomer, type Customer } from "./customers";
import { Refusal } from "./http";

/** What a stranger goes through to become a customer. */
const STEPS: ProfileStepsEnum[] = [
  "REFERRAL",
  "IDENTITY_INFORMATION",
  "INIT_PASSWORD",
  "SET_PREFERENCES",
  "SIGNATURE",
  "NATIONAL_CARD_INFORMATION",
  "DETAIL_INFORMATION",
  "IDENTITY_VERIFICATION",
  "ACCOUNT_CREATION",
];
const OPENING_TAKES_MS = 3_000;

/** National ids with a story: one has an account at the mother bank under another number, one must come to a branch. */
const KNOWN_BY_ANOTHER_NUMBER = "0056789012";
const MUST_COME_TO_A_BRANCH = "0067890123";

const FIRST_NAMES = ["پریسا", "کیان", "مینا", "آرش", "لاله"];
const LAST_NAMES = ["صادقی", "نادری", "بهرامی", "یوسفی", "توکلی"];

/** Opens accounts, and sends applicants back to the step whose papers the bank has refused. */
export class Openings {
  /** What the back office finds wrong in the next applications, one after another. */
  readonly objections: ProfileStepsEnum[] = [];
  private underReview = new Set<string>();
  private corrected = new Set<string>();

  constructor(private bank: Bank) {}

  /** Someone who has begun before goes on where they stopped. */
  apply(phone: string, nationalId: string): Customer {
    if (!/^09\d{9}$/.test(phone)) throw new Refusal("شماره همراه معتبر نیست.", 400, "INVALID_PHONE");
    if (!/^\d{10}$/.test(nationalId)) throw new Refusal("کد ملی معتبر نیست.", 400, "INVALID_NATIONAL_ID");
    const known = this.bank.customers.find((one) => one.phone === phone || one.nationalId === nationalId);
    if (known) {
      if (known.phone !== phone || known.nationalId !== nationalId) {
        throw new Refusal("شماره همراه و کد ملی با هم همخوانی ندارند.", 400, "MISMATCH");
      }
      if (known.password) throw new Refusal("شما پیش از این ثبت‌نام کرده‌اید. وارد شوید.", 409, "ALREADY_REGISTERED");
      return known;
    }
    const number = 100_001 + this.bank.customers.length;
    const person = { firstName: "", lastName: "", gender: "FEMALE" as const, hasCard: false, wallets: [] };
    const customer = makeCustomer({ number, phone, nationalId, step: "REFERRAL", ...person });
    customer.password = "";
    customer.profile.address.list = [];
    Object.assign(customer.profile.details, { birthDate: "", birthLocation: "", identityIssuanceLocation: "" });
    Object.assign(customer.profile.details, { maritalStatus: "", homePhone: "" });
    this.bank.customers.push(customer);
    return customer;
  }

  /** Leaves a step that was accepted. */
  pass(customer: Customer, step: ProfileStepsEnum) {
    const { profile, userId } = customer;
    if (profile.step !== step) throw new Refusal("این مرحله پیش از این انجام شده است.", 409, "STEP_DONE");
    profile.step = this.corrected.has(userId) ? "ACCOUNT_CREATION" : (STEPS[STEPS.indexOf(step) + 1] ?? step);
    return { step: profile.step };
  }

  /** The registry knows the name of whoever gives their birth date and the serial of their card. */
  identify(customer: Customer, birthDate: string, serialNumber: string) {
    const answer = this.pass(customer, "IDENTITY_INFORMATION");
    const { details } = customer.profile;
    const at = Number(customer.nationalId.slice(-3));
    details.firstName ||= FIRST_NAMES[at % FIRST_NAMES.length] ?? "";
    details.lastName ||= LAST_NAMES[at % LAST_NAMES.length] ?? "";
    Object.assign(details, { birthDate, nationalCardSerialNumber: serialNumber });
    if (customer.nationalId !== KNOWN_BY_ANOTHER_NUMBER || customer.password) return answer;
    customer.profile.step = "CHECK_MOBILE";
    return { step: customer.profile.step };
  }

  takeOverPhone(customer: Customer) {
    if (customer.profile.step === "CHECK_MOBILE") customer.profile.step = "INIT_PASSWORD";
    return { step: customer.profile.step, userId: customer.userId };
  }

  /** Takes a moment; the profile tells when it is done. */
  open(customer: Customer) {
    const { profile, userId, nationalId } = customer;
    if (profile.step === "ACCOUNT_CREATION" && !this.underReview.has(userId)) {
      this.underReview.add(userId);
      const objection = this.objections.shift();
      const decide = () => {
        this.underReview.delete(userId);
        this.corrected.add(userId);
        if (objection) profile.step = objection;
        else if (nationalId === MUST_COME_TO_A_BRANCH) profile.step = "BANK_ACCOUNT_CLEARANCE";
        else this.openHoldings(customer);
      };
      setTimeout(decide, OPENING_TAKES_MS).unref();
    }
    return { step: profile.step };
  }

  private openHoldings(customer: Customer) {
    const { userId: owner, depositNumber, profile } = customer;
    const id = `wallet-${owner}`;
    customer.wallets = [{ id, title: "کیف پول تیکسا", description: "کیف پول اصلی", type: "ORDINARY" }];
    this.bank.ledger.open({ id: depositNumber, owner, title: "حساب تیکسابانک", balance: 0 });
    this.bank.ledger.open({ id, owner, title: "کیف پول تیکسا", balance: 0 });
    profile.step = "CARD_ISSUANCE";
  }
}
