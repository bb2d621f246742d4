import type { Customer } from "./customers";
import { DAY_MS } from "./days";

interface SignUp {
  id: string;
  /** Whose code it was. */
  referrer: string;
  phone: string;
  at: Date;
  statusName?: string;
}

/** How many friends the demo customers have brought. */
const seeds = new Map([
  ["user-100001", 23],
  ["user-100002", 3],
]);
const states = ["حساب فعال", "در حال افتتاح حساب", "حساب فعال", undefined, "انصراف از افتتاح حساب"];

/** Who has become a customer by whose invitation. */
export class Referrals {
  private signUps: SignUp[] = [...seeds].flatMap(([referrer, count]) =>
    Array.from({ length: count }, (_, at) => ({
      id: `${referrer}-${count - at}`,
      referrer,
      phone: `0912${String(3_401_207 + at * 104_729).slice(-7)}`,
      at: new Date(Date.now() - (at * 9 + 2) * DAY_MS),
      statusName: states[at % states.length],
    })),
  );

  codeOf({ userId }: Customer): string {
    return userId.replace("user-", "TK");
  }

  /** Codes are typed by hand, in any case. */
  ownerOf(customers: Customer[], code: string): Customer | undefined {
    return customers.find((one) => this.codeOf(one) === code.trim().toUpperCase());
  }

  /** Newest first; who joins later isn't there yet. */
  of({ userId }: Customer): SignUp[] {
    return this.signUps.filter(({ referrer, at }) => referrer === userId && at.getTime() <= Date.now());
  }

  join(referrer: Customer, phone: string, at = new Date()) {
    const id = `${referrer.userId}-${phone}`;
    this.signUps.unshift({ id, referrer: referrer.userId, phone, at, statusName: "در حال افتتاح حساب" });
  }

  hasJoined(phone: string): boolean {
    return this.signUps.some((signUp) => signUp.phone === phone);
  }
}
