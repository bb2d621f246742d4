import { randomInt, randomUUID } from "node:crypto";
import { Bills } from "./bills";
import { Cards } from "./cards";
import { makeCustomer, seeds, type Customer, type Wallet } from "./customers";
import { Favorites } from "./favorites";
import { Files } from "./files";
import { recallPast } from "./history";
import { Refusal } from "./http";
import { Leagues } from "./league";
import { Ledger } from "./ledger";
import { Loans } from "./loans";
import { Openings } from "./openings";
import { Payments } from "./payments";
import { Receipts } from "./receipts";
import { Referrals } from "./referrals";
import { Savings, type Asset } from "./savings";
import { Transfers } from "./transfers";

interface SentCode {
  code: string;
  expiresAt: number;
  wrongTries: number;
}

export interface BankOptions {
  /** Every one-time code is this one; without it codes are random and printed. */
  fixedCode?: string;
  /** Gold, silver and the fund keep their prices. */
  steadyPrices?: boolean;
}

const bearer = (authorization = "") => authorization.replace(/^Bearer /, "");

/** The whole state of the stand-in bank; a new one starts fresh. */
export class Bank {
  readonly ledger = new Ledger();
  readonly receipts = new Receipts();
  readonly favorites = new Favorites();
  readonly files = new Files();
  readonly payments = new Payments(this);
  readonly leagues = new Leagues();
  readonly referrals = new Referrals();
  readonly transfers = new Transfers(this);
  readonly customers: Customer[] = [];
  readonly bills: Bills;
  readonly cards: Cards;
  readonly loans: Loans;
  readonly savings: Savings;
  readonly openings = new Openings(this);
  private tokens = new Map<string, Customer>();
  /** Tokens that open no session, only the reset of a password. */
  private visits = new Map<string, Customer>();
  private codes = new Map<string, SentCode>();

  constructor(private options: BankOptions = {}) {
    this.savings = new Savings(options.steadyPrices);
    for (const seed of seeds) {
      const customer = makeCustomer(seed);
      this.customers.push(customer);
      const owner = customer.userId;
      this.ledger.open({ id: customer.depositNumber, owner, title: "حساب تیکسابانک", balance: seed.balance });
      for (const [at, { id, title }] of customer.wallets.entries()) {
        this.ledger.open({ id, owner, title, balance: seed.wallets[at] ?? 0 });
      }
      for (const [asset, quantity] of Object.entries(seed.savings ?? {})) {
        this.savings.add(customer, asset as Asset, quantity);
      }
      this.payments.request({
        id: `bill-${seed.number}`,
        owner,
        title: "قبض برق",
        amount: 1_250_000,
        rows: [{ persianName: "شناسه قبض", value: "8877665544331" }],
        expiresAt: Infinity,
      });
    }
    this.bills = new Bills(this);
    this.cards = new Cards(this.customers);
    this.loans = new Loans(this);
    recallPast(this);
  }

  signIn(customer: Customer) {
    const token = randomUUID();
    this.tokens.set(token, customer);
    return { token, step: customer.profile.step, userId: customer.userId };
  }

  /** Whose session this is; the refusal that the app answers with a new login when it is nobody's. */
  session(authorization: string | undefined): Customer {
    const customer = this.tokens.get(bearer(authorization));
    if (!customer) throw new Refusal("نشست شما به پایان رسیده است. دوباره وارد شوید.", 401, "UNAUTHORIZED");
    return customer;
  }

  letVisit(customer: Customer): string {
    const token = randomUUID();
    this.visits.set(token, customer);
    return token;
  }

  /** Whoever is signed in or resets their password. */
  visitor(authorization: string | undefined): Customer {
    return this.visits.get(bearer(authorization)) ?? this.session(authorization);
  }

  endVisit(authorization: string | undefined) {
    this.visits.delete(bearer(authorization));
  }

  /** Ends every session, as a bank does at night. */
  endSessions() {
    this.tokens.clear();
  }

  /** Texts to a customer's phone appear on the bank's own screen. */
  sendMessage(phone: string, text: string) {
    if (!this.options.fixedCode) console.log(`پیامک به ${phone}: ${text}`);
  }

  /** Sends a one-time code; `key` says what it is for. */
  sendCode(key: string, phone: string) {
    const code = this.options.fixedCode ?? String(randomInt(100_000, 1_000_000));
    this.codes.set(key, { code, expiresAt: Date.now() + 120_000, wrongTries: 0 });
    this.sendMessage(phone, `کد تایید ${code}`);
  }

  /** A code serves once; three wrong tries spend it. */
  checkCode(key: string, code: unknown) {
    const sent = this.codes.get(key);
    if (!sent || sent.expiresAt < Date.now()) throw new Refusal("کد تایید منقضی شده است.", 400, "CODE_EXPIRED");
    if (sent.code !== code) {
      if (++sent.wrongTries >= 3) this.codes.delete(key);
      throw new Refusal("کد تایید نادرست است.", 400, "INVALID_CODE");
    }
    this.codes.delete(key);
  }

  /** A wallet of this very customer; somebody else's is as good as none. */
  walletOf(customer: Customer, id: string | undefined): Wallet {
    const wallet = customer.wallets.find((one) => one.id === id);
    if (!wallet) throw new Refusal("کیف پول پیدا نشد.", 404, "WALLET_NOT_FOUND");
    return wallet;
  }
}
