/*
 * Sends money from a customer's account to several cards or IBANs in one batch. A batch is opened,
 * gets its recipients, is confirmed with a code and then performed, after which it can't be
 * changed and appears among the receipts. The batches live in one list in memory, which starts
 * with some past ones for the first customer. Whether a payment shows as finished is worked out
 * when the receipt is read.
 */
import type * as api from "@/screens/card-to-many/api";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { DAY_MS } from "../days";
import { bankInfoOf, findDestination, type Destination } from "../directory";
import { pageOf, Refusal, type Router } from "../http";
import { OUTSIDE } from "../ledger";
import { moveMoney } from "../transfers";

const TIKSA_TRANSFER = "/gw/v1/banking/transfer/group/tiksa-transfer";
/**
 * The refusal below names this number in words of its own, so the two have to change together.
 */
const MOST_RECIPIENTS = 4;
const LEAST_AMOUNT = 1_000;
/**
 * Charged for each recipient at another bank: two of them cost 10,000. Recipients at this bank
 * cost nothing.
 */
const FEE_TO_OTHER_BANKS = 5_000;
/** Another bank takes a moment to confirm. */
const CONFIRMED_AFTER_MS = 20_000;

/**
 * The destination is looked up once, on adding, and kept whole, so performing the transfer doesn't
 * search for it again.
 */
interface Recipient {
  id: string;
  to: Destination;
  amount: number;
  fee: number;
  description: string;
  /** How the payment ended, where it isn't a matter of time. */
  ended?: string;
}

interface Batch {
  id: string;
  owner: string;
  from: string;
  recipients: Recipient[];
  /** Set once the money has moved. */
  performedAt?: number;
}

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
/**
 * What the account must hold: 500,000 with a fee of 5,000 and 200,000 without one make 705,000.
 */
const payableOf = ({ recipients }: Batch) => sum(recipients.map(({ amount, fee }) => amount + fee));

/** Money from the account to several cards and IBANs under one code. */
export function cardToMany(router: Router, bank: Bank) {
  const batches = bank.customers.flatMap((customer) => pastBatches(bank, customer));

  // Finds only batches that haven't been performed, so the routes that change or send one can't
  // touch it afterwards. A batch of somebody else looks like an unknown one.
  const find = ({ userId }: Customer, id: string | undefined) => {
    const batch = batches.find((one) => one.owner === userId && one.id === id);
    if (!batch) throw new Refusal("این انتقال پیدا نشد.", 404, "TRANSFER_NOT_FOUND");
    if (!batch.performedAt) return batch;
    throw new Refusal("این انتقال پیش از این انجام شده است. رسید آن در لیست انتقال‌هاست.", 409, "ALREADY_DONE");
  };
  // Used both for sending the code and for performing, because the balance or the recipients may
  // have changed between the two.
  const findReady = (customer: Customer, id: string | undefined) => {
    const batch = find(customer, id);
    if (batch.recipients.length === 0) throw new Refusal("مقصدی افزوده نشده است.", 400, "NO_RECIPIENTS");
    if (bank.ledger.holding(batch.from).balance < payableOf(batch)) {
      throw new Refusal("موجودی کافی نیست.", 400, "INSUFFICIENT_BALANCE");
    }
    return batch;
  };

  router.on<typeof api.initiateTiksaTransfer>("POST", `${TIKSA_TRANSFER}/initiate`, ({ customer }) => {
    const batch = { id: randomUUID(), owner: customer.userId, from: customer.depositNumber, recipients: [] };
    batches.unshift(batch);
    return { trackingId: batch.id };
  });

  router.on<typeof api.addRecipientTiksaTransfer>("POST", `${TIKSA_TRANSFER}/add-recipient`, ({ body, customer }) => {
    // This is the batch's own array, so the push below changes the batch itself.
    const { recipients, from } = find(customer, body.trackingId);
    const { amount, description = "" } = body;
    const to = findDestination(bank, body.recipientIdentifier);
    // findDestination also accepts account numbers, which this kind of transfer doesn't take.
    if (to.kind === "account") throw new Refusal("شماره کارت یا شبا را وارد کنید.", 400, "INVALID_DESTINATION");
    // Compares holdings and not the typed numbers, so the customer's own card and own IBAN are
    // both caught.
    if (to.holding === from) throw new Refusal("مبدا و مقصد یکسان است.", 400, "SAME_ACCOUNT");
    // Refuses fractions, NaN and numbers sent as text as well, so that the sums add up whole
    // numbers only.
    if (!Number.isSafeInteger(amount) || amount < LEAST_AMOUNT) {
      throw new Refusal("مبلغ معتبر نیست.", 400, "INVALID_AMOUNT");
    }
    // Identifiers come without spaces and in capitals, so other spacing doesn't get past this. A
    // card and an IBAN of the same person count as two destinations.
    if (recipients.some((one) => one.to.identifier === to.identifier)) {
      throw new Refusal("این مقصد پیش از این افزوده شده است.", 409, "ALREADY_ADDED");
    }
    if (recipients.length >= MOST_RECIPIENTS) {
      throw new Refusal("حداکثر ۴ مقصد می‌توانید ثبت کنید.", 400, "TOO_MANY_RECIPIENTS");
    }
    const fee = to.holding === OUTSIDE ? FEE_TO_OTHER_BANKS : 0;
    const recipient = { id: randomUUID(), to, amount, fee, description };
    recipients.push(recipient);
    // Accounts were refused above and findDestination never gives a phone, so whatever isn't an
    // IBAN is a card.
    const identifierType = to.kind === "iban" ? "IBAN" : "CARD";
    return { id: recipient.id, identifierType, amount, ...shownDestination(to) };
  });

  router.on<typeof api.removeRecipientTiksaTransfer>(
    "DELETE",
    `${TIKSA_TRANSFER}/remove-recipient`,
    ({ body, customer }) => {
      const batch = find(customer, body.trackingId);
      // An id that isn't in the batch leaves the list as it was, and the answer is the same.
      batch.recipients = batch.recipients.filter(({ id }) => id !== body.recipientId);
      return null;
    },
  );

  router.on<typeof api.getTiksaTransferSummary>("GET", `${TIKSA_TRANSFER}/[id]/summery`, ({ params, customer }) => {
    const batch = find(customer, params.id);
    // The total leaves the fees out and the payable amount includes them; they are equal when all
    // recipients are at this bank.
    return {
      recipients: batch.recipients.map(({ to, amount, fee }) => ({ recipientName: to.ownerName, amount, fee })),
      totalAmount: sum(batch.recipients.map(({ amount }) => amount)),
      payableAmount: payableOf(batch),
    };
  });

  router.on<typeof api.otpTiksaTransfer>("POST", `${TIKSA_TRANSFER}/code`, ({ body, customer }) => {
    // The code is sent under the batch's id, the same key by which perform checks it.
    bank.sendCode(findReady(customer, body.trackingId).id, customer.phone);
    return null;
  });

  router.on<typeof api.performTiksaTransfer>("POST", `${TIKSA_TRANSFER}/perform`, ({ body, customer }) => {
    const batch = findReady(customer, body.trackingId);
    // Comes before the first payment. Its result isn't used, so only a throw can stop the transfer
    // here.
    bank.checkCode(batch.id, body.otp);
    const { owner, from } = batch;
    for (const recipient of batch.recipients) moveMoney(bank, { owner, from, ...recipient });
    // From now on find refuses the batch, so asking again can't send the money twice, and the
    // receipts include it.
    batch.performedAt = Date.now();
    return null;
  });

  // The filter makes a new array, so sorting it doesn't reorder the shared list.
  const performedOf = ({ userId }: Customer) =>
    batches
      .filter(({ owner, performedAt }) => owner === userId && performedAt)
      .sort((a, b) => Number(b.performedAt) - Number(a.performedAt));

  router.on<typeof api.getReceiptsTiksaTransfers>("GET", `${TIKSA_TRANSFER}/receipts`, ({ query, customer }) =>
    pageOf(performedOf(customer), query).map(receiptsOf),
  );

  // Searches performed batches only; one that is still open counts as not found here.
  router.on<typeof api.getReceiptsTiksaTransfer>("GET", `${TIKSA_TRANSFER}/receipts/[id]`, ({ params, customer }) => {
    const batch = performedOf(customer).find(({ id }) => id === params.id);
    if (!batch) throw new Refusal("این انتقال پیدا نشد.", 404, "TRANSFER_NOT_FOUND");
    return receiptsOf(batch);
  });
}

const shownDestination = ({ ownerName, identifier, bankName }: Destination) => ({
  recipientName: ownerName,
  recipientIdentifier: identifier,
  bankName,
  bankIconUrl: bankInfoOf(bankName).bankIconUrl,
});

function receiptsOf({ id, from, performedAt = 0, recipients }: Batch): api.TiksaTransferReceiptGroup {
  const createdAt = new Date(performedAt).toISOString();
  // Payments within this bank are confirmed at once, others 20 seconds after the transfer. No
  // timer is needed, since the age is worked out at each reading. An ending that was set
  // beforehand wins over both.
  const isConfirmed = ({ holding }: Destination) =>
    holding !== OUTSIDE || Date.now() - performedAt >= CONFIRMED_AFTER_MS;
  return {
    id,
    createdAt,
    receipts: recipients.map(({ to, amount, description, ended }) => ({
      ...shownDestination(to),
      amount,
      description,
      status: ended ?? (isConfirmed(to) ? "SUCCEEDED" : "PROCESSING"),
      createdAt,
      sourceDepositNumber: from,
    })),
  };
}

/**
 * Picked by (at + place) % 6: the first recipient of batch 1 failed, and that of batch 3 is
 * unknown. Undefined leaves it to time, and as past batches are at least a day old, those have
 * succeeded.
 */
const endings = [undefined, "FAILED", undefined, "UNKNOWN", undefined, undefined];
/**
 * These are looked up while the routes are being registered, and a number that findDestination
 * can't place would throw there.
 */
const familiar = ["6037991234567893", "6219861900001234", "6104337812345674"];

/** What the first customer has sent in the past weeks; the others have sent nothing yet. */
function pastBatches(bank: Bank, { userId, depositNumber }: Customer): Batch[] {
  if (userId !== bank.customers[0]?.userId) return [];
  // Batches lie three days apart, newest first: number 0 is one day old and number 22 is 3 * 22 +
  // 1 = 67. Even ones go to all three cards, odd ones skip the first. The amounts grow with both
  // indexes, so the second recipient of batch 2 gets (2 + 1 + 1) * 500,000 = 2,000,000.
  return Array.from({ length: 23 }, (_, at) => ({
    id: `past-${at}`,
    owner: userId,
    from: depositNumber,
    performedAt: Date.now() - (3 * at + 1) * DAY_MS,
    recipients: familiar.slice(at % 2).map((identifier, place) => ({
      id: `past-${at}-${place}`,
      to: findDestination(bank, identifier),
      amount: (at + place + 1) * 500_000,
      fee: FEE_TO_OTHER_BANKS,
      description: place === 0 ? "شهریه کلاس" : "",
      ended: endings[(at + place) % endings.length],
    })),
  }));
}
