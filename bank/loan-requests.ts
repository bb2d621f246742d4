/*
 * Takes a loan request from its start to a granted loan and keeps it in memory. begin opens it,
 * read turns the customer's input into pledges, choosePledges fixes the limit, chooseTerms the
 * amount and months, and sign hands it all to the bank's loans. Each new choice takes back the
 * acceptance that sign demands. Nothing is set aside in the savings before the signature, so grant
 * checks the pledges again.
 */
import type { CreditCollateralItem } from "@/screens/credit/request-api";
import { randomUUID } from "node:crypto";
import type { Bank } from "./bank";
import type { Customer } from "./customers";
import { Refusal } from "./http";
import { type LoanType, pledgeable } from "./loan-types";
import type { Pledge } from "./loans";
import type { Asset } from "./savings";

export const AMOUNT_STEP = 1_000_000;
const LONG_MONTHS = 18;
const LEAST_FOR_LONG = 60_000_000;

interface Terms {
  amount: number;
  months: number;
}

export interface LoanRequest {
  id: string;
  owner: Customer;
  type: LoanType;
  pledges: Pledge[];
  /** The most that is lent, at the prices of the moment at which the pledges were chosen. */
  limit: number;
  terms?: Terms;
  isAccepted?: boolean;
  isCancelled?: boolean;
  /** The loan that a signature has made of it. */
  loanId?: string;
}

/**
 * hasOwn keeps out names that objects inherit, such as "toString", which the in operator would let
 * through.
 */
const isAsset = (id: string): id is Asset => Object.hasOwn(pledgeable, id);

/**
 * 18 and 24 months need at least 60,000,000; 12 months are open to smaller amounts.
 */
export const isOffered = (months: number, amount: number) => months < LONG_MONTHS || amount >= LEAST_FOR_LONG;

/** Requests for loans on their way from the pledge to the signature. Only the signature binds anything. */
export class LoanRequests {
  private requests = new Map<string, LoanRequest>();

  constructor(private bank: Bank) {}

  begin(owner: Customer, typeId: string): LoanRequest {
    const type = this.bank.loans.typeOf(typeId);
    if (type.closed) throw new Refusal(type.closed, 409, "LOAN_CLOSED");
    const request: LoanRequest = { id: randomUUID(), owner, type, pledges: [], limit: 0 };
    this.requests.set(request.id, request);
    return request;
  }

  find(owner: Customer, id: string | undefined): LoanRequest {
    const request = this.requests.get(id ?? "");
    // Somebody else's request is refused just like an unknown one. Owners are compared as objects,
    // so a copy of the customer would find nothing.
    if (request?.owner !== owner) throw new Refusal("این درخواست وام پیدا نشد.", 404, "REQUEST_NOT_FOUND");
    return request;
  }

  /** One that can still be changed. */
  open(owner: Customer, id: string | undefined): LoanRequest {
    const request = this.find(owner, id);
    if (request.isCancelled) throw new Refusal("این درخواست وام لغو شده است.", 409, "CANCELLED");
    if (request.loanId) throw new Refusal("قرارداد این وام امضا شده است.", 409, "SIGNED");
    return request;
  }

  worthOf({ asset, quantity }: Pledge): number {
    // The price is for a whole unit: 1,500 gold at a price of 40,000,000 is worth 60,000,000.
    return Math.floor((quantity * this.bank.savings.price(asset)) / pledgeable[asset].grain);
  }

  value({ most }: LoanType, pledges: Pledge[]) {
    // Gold worth 76,000,000 counts for 0.8 of that, 60,800,000, which is cut to the step below,
    // 60,000,000, and never exceeds the type's most. total stays the full worth.
    const lent = pledges.reduce((sum, pledge) => sum + this.worthOf(pledge) * pledgeable[pledge.asset].lentShare, 0);
    return {
      total: pledges.reduce((sum, pledge) => sum + this.worthOf(pledge), 0),
      limit: Math.min(Math.floor(lent / AMOUNT_STEP) * AMOUNT_STEP, most),
    };
  }

  /** What the customer has entered, as the savings count it. */
  read(owner: Customer, items: CreditCollateralItem[]): Pledge[] {
    const pledges = items.map(({ assetId, amount }) => {
      const counted = isAsset(assetId) ? amount * pledgeable[assetId].grain : 0;
      const quantity = Math.round(counted);
      // A product of fractions may miss a whole number by a hair, hence the tolerance; 1.2345
      // grams make 1,234.5 and are refused. Written as a negation, the test for a positive
      // quantity also catches NaN.
      if (!isAsset(assetId) || !(quantity > 0) || Math.abs(quantity - counted) > 1e-6) {
        throw new Refusal("میزان وثیقه معتبر نیست.", 400, "INVALID_COLLATERAL");
      }
      if (quantity > this.bank.savings.free(owner, assetId)) {
        throw new Refusal(`موجودی آزاد ${pledgeable[assetId].title} کافی نیست.`, 400, "NOT_ENOUGH");
      }
      return { asset: assetId, quantity };
    });
    // Each item was held against the free quantity by itself, so two of 600 would pass where only
    // 1,000 are free.
    if (new Set(pledges.map(({ asset }) => asset)).size < pledges.length) {
      throw new Refusal("هر دارایی را یک بار وثیقه کنید.", 400, "PLEDGED_TWICE");
    }
    return pledges;
  }

  choosePledges(request: LoanRequest, pledges: Pledge[]) {
    const { limit } = this.value(request.type, pledges);
    if (limit < request.type.least) throw new Refusal("ارزش وثیقه برای این وام کافی نیست.", 400, "TOO_LITTLE");
    // Terms of 60,000,000 outlive a new limit of 80,000,000 but not one of 50,000,000; assigning
    // undefined then clears them.
    const terms = request.terms && request.terms.amount <= limit ? request.terms : undefined;
    Object.assign(request, { pledges, limit, terms, isAccepted: false });
  }

  chooseTerms(request: LoanRequest, { amount, months }: Terms) {
    const { type, limit } = request;
    if (!(amount >= type.least && amount <= limit && amount % AMOUNT_STEP === 0)) {
      throw new Refusal("مبلغ تسهیلات معتبر نیست.", 400, "INVALID_AMOUNT");
    }
    if (!type.months.includes(months) || !isOffered(months, amount)) {
      throw new Refusal("مدت بازپرداخت معتبر نیست.", 400, "INVALID_DURATION");
    }
    Object.assign(request, { terms: { amount, months }, isAccepted: false });
  }

  termsOf({ terms }: LoanRequest): Terms {
    if (!terms) throw new Refusal("ابتدا مبلغ و مدت وام را انتخاب کنید.", 409, "NO_TERMS");
    return terms;
  }

  cancel(request: LoanRequest) {
    if (request.loanId) throw new Refusal("قرارداد این وام امضا شده است.", 409, "SIGNED");
    Object.assign(request, { isCancelled: true, isAccepted: false });
  }

  /** A second signature, after an answer that got lost, finds the same loan. */
  sign(request: LoanRequest): string {
    if (request.loanId) return request.loanId;
    if (!request.isAccepted) throw new Refusal("ابتدا قرارداد را بپذیرید.", 409, "NOT_ACCEPTED");
    const { owner, type, pledges } = request;
    // If grant refuses, loanId stays unset and the request can be signed again later.
    const loan = this.bank.loans.grant(owner, { ...this.termsOf(request), type: type.id, pledges });
    request.loanId = loan.id;
    return loan.id;
  }
}
