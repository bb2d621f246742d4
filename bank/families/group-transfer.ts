/*
 * Sends money from one account to several IBANs with a single code. A group is initiated, gets its
 * recipients one by one, and is then confirmed by a code and performed; until that last step no
 * money moves. Groups sit in an array shared by the handlers and are found by owner and
 * trackingId. Once done, a group can't be changed and is reached by its receiptId, under which the
 * state of each recipient is worked out from the time passed.
 */
import type * as api from "@/screens/group-transfer/api";
import { randomUUID } from "node:crypto";
import type { Bank } from "../bank";
import type { Customer } from "../customers";
import { findDestination, type Destination } from "../directory";
import { Refusal, type Router } from "../http";
import { OUTSIDE } from "../ledger";
import { amountOf, moveMoney } from "../transfers";

const GROUP = "/gw/v1/banking/transfer/group";

interface Recipient {
  to: Destination;
  amount: number;
  fee: number;
}

/**
 * Open while done is missing: recipients may then be added and removed. Setting done closes the
 * group for every route that goes through find.
 */
interface Group {
  trackingId: string;
  owner: string;
  recipients: Recipient[];
  /** Set once the money has moved. */
  done?: { receiptId: string; at: number };
}

/** Money to another bank goes out with the next clearing. */
const CLEARED_AFTER_MS = 20_000;
/**
 * Charged for each recipient at another bank; recipients at this bank go free.
 */
const CLEARING_FEE = 3_000;
/** Accounts at other banks that take no money any more. */
const isClosed = ({ holding, identifier }: Destination) => holding === OUTSIDE && identifier.endsWith("0000");

/**
 * What the account must hold, fees included: 500,000 to another bank and 200,000 within this one
 * make 703,000. Closed recipients count too, although perform sends them nothing.
 */
const totalOf = ({ recipients }: Group) => recipients.reduce((sum, { amount, fee }) => sum + amount + fee, 0);

/**
 * Computed at each request, with no stored state. The closed test comes first, since such accounts
 * are also outside and would otherwise turn SUCCESSFUL with time. Other outside accounts are
 * PROCESSING 5,000 ms after the transfer and SUCCESSFUL from 20,000 ms on; our own are SUCCEEDED
 * at once.
 */
function stateOf({ to }: Recipient, performedAt: number): api.GroupTransferState {
  if (isClosed(to)) return "FAILED";
  if (to.holding !== OUTSIDE) return "SUCCEEDED";
  return Date.now() - performedAt < CLEARED_AFTER_MS ? "PROCESSING" : "SUCCESSFUL";
}

const shown = ({ to, amount, fee }: Recipient) => ({
  recipientName: to.ownerName,
  recipientIdentifier: to.identifier,
  amount,
  fee,
});

/** Money from the account to several IBANs under one code. */
export function groupTransfer(router: Router, bank: Bank) {
  const groups: Group[] = [];

  // Another customer's group gives the same 404 as one that doesn't exist. A group already
  // performed is refused with 409, which keeps perform from paying it twice.
  const find = ({ userId }: Customer, trackingId: string | undefined) => {
    const group = groups.find((one) => one.owner === userId && one.trackingId === trackingId);
    if (!group) throw new Refusal("این انتقال گروهی پیدا نشد.", 404, "GROUP_NOT_FOUND");
    if (group.done) {
      const detail = "این انتقال گروهی پیش از این انجام شده است. نتیجه آن در تاریخچه تراکنش‌هاست.";
      throw new Refusal(detail, 409, "ALREADY_DONE");
    }
    return group;
  };
  // Used before the code is sent and again before the money moves, because recipients and balance
  // can change between the two requests. A balance equal to the total is enough.
  const findReady = (customer: Customer, trackingId: string) => {
    const group = find(customer, trackingId);
    if (group.recipients.length === 0) throw new Refusal("مقصدی انتخاب نشده است.", 400, "NO_RECIPIENTS");
    if (bank.ledger.holding(customer.depositNumber).balance < totalOf(group)) {
      throw new Refusal("موجودی کافی نیست.", 400, "INSUFFICIENT_BALANCE");
    }
    return group;
  };

  router.on<typeof api.getTransferGroupTypes>("GET", `${GROUP}/types`, () => [
    { type: "PAYA", typeInPersian: "پایا", enable: true },
    { type: "SATNA", typeInPersian: "ساتنا", enable: false },
  ]);

  router.on<typeof api.initiateGroupTransfer>("POST", `${GROUP}/initiate`, ({ body, customer }) => {
    if (body.type !== "PAYA") throw new Refusal("این نوع انتقال در دسترس نیست.", 400, "INVALID_TYPE");
    const group = { trackingId: randomUUID(), owner: customer.userId, recipients: [] };
    groups.push(group);
    return { trackingId: group.trackingId };
  });

  router.on<typeof api.addGroupTransferRecipient>("POST", `${GROUP}/add-recipient`, ({ body, customer }) => {
    const { recipients } = find(customer, body.trackingId);
    // The request carries the IBAN without its IR, which is added for the lookup.
    const to = findDestination(bank, `IR${body.recipientIdentifier}`);
    const amount = amountOf(body.amount);
    if (amount <= 0) throw new Refusal("مبلغ معتبر نیست.", 400, "INVALID_AMOUNT");
    if (to.holding === customer.depositNumber) throw new Refusal("مبدا و مقصد یکسان است.", 400, "SAME_ACCOUNT");
    // Compares the identifiers findDestination returned, not the typed text. An IBAN can thus be
    // in a group once, and removal by identifier has a single match.
    if (recipients.some((one) => one.to.identifier === to.identifier)) {
      throw new Refusal("این مقصد پیش از این به گروه افزوده شده است.", 409, "ALREADY_ADDED");
    }
    // The fee is settled here and kept with the recipient, so the list, the balance check and the
    // transfer use the same figure.
    recipients.push({ to, amount, fee: to.holding === OUTSIDE ? CLEARING_FEE : 0 });
    return null;
  });

  router.on<typeof api.removeGroupTransferRecipient>("DELETE", `${GROUP}/remove-recipient`, ({ body, customer }) => {
    const { recipients } = find(customer, body.trackingId);
    // Expects the identifier as the recipients route shows it, since both use to.identifier.
    const at = recipients.findIndex(({ to }) => to.identifier === body.recipientIdentifier);
    if (at < 0) throw new Refusal("این مقصد در گروه نیست.", 404, "RECIPIENT_NOT_FOUND");
    recipients.splice(at, 1);
    return null;
  });

  router.on<typeof api.getGroupTransferRecipients>(
    "GET",
    `${GROUP}/[trackingId]/recipients`,
    ({ params, customer }) => {
      const group = find(customer, params.trackingId);
      return { recipients: group.recipients.map(shown), totalAmount: totalOf(group) };
    },
  );

  router.on<typeof api.getGroupTransferCode>("POST", `${GROUP}/code`, ({ body, customer }) => {
    // The trackingId is the key of the code, so a code sent for one group is checked against that
    // group in perform.
    bank.sendCode(findReady(customer, body.trackingId).trackingId, customer.phone);
    return null;
  });

  router.on<typeof api.performGroupTransfer>("POST", `${GROUP}/perform`, ({ body, customer }) => {
    const group = findReady(customer, body.trackingId);
    // Stands before the loop, so a code that checkCode rejects with an exception moves no money.
    bank.checkCode(group.trackingId, body.otp);
    const { userId: owner, depositNumber: from } = customer;
    for (const recipient of group.recipients) {
      // What can't arrive never leaves the account.
      if (!isClosed(recipient.to)) moveMoney(bank, { owner, from, ...recipient, description: "انتقال گروهی" });
    }
    // The time recorded here starts the clearing period that stateOf measures. The receiptId is a
    // new id and differs from the trackingId.
    group.done = { receiptId: randomUUID(), at: Date.now() };
    return { receiptId: group.done.receiptId };
  });

  router.on<typeof api.getGroupTransferStatus>("GET", `${GROUP}/[groupId]/status`, ({ params, customer }) => {
    // Searches the array directly, because find refuses groups that are done, and those are the
    // ones wanted here. The groupId in the path is the receiptId from perform.
    const group = groups.find((one) => one.owner === customer.userId && one.done?.receiptId === params.groupId);
    if (!group?.done) throw new Refusal("این انتقال گروهی پیدا نشد.", 404, "GROUP_NOT_FOUND");
    const { at } = group.done;
    return group.recipients.map((recipient) => ({ ...shown(recipient), state: stateOf(recipient, at) }));
  });
}
