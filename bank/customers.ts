import type { ProfileStepsEnum, UserProfile } from "@/core/iam/types";
import type { Asset } from "./savings";

/** A record of the app with nothing missing. */
type Complete<T> = T extends object ? { [Key in keyof T]-?: Complete<NonNullable<T[Key]>> } : T;

export interface Wallet {
  id: string;
  title: string;
  description: string;
  type: "ORDINARY";
}

/** One customer of the bank; the money lies in the ledger, under `depositNumber` and the wallets' ids. */
export interface Customer {
  userId: string;
  phone: string;
  nationalId: string;
  password: string;
  profile: Complete<UserProfile>;
  depositNumber: string;
  ibanNumber: string;
  pan?: string;
  wallets: Wallet[];
  /** Nothing for who hasn't joined the club. */
  clubPoints?: number;
  avatarBase64?: string;
  bioTokens: Set<string>;
  smsAlerts: boolean;
}

interface Seed {
  number: number;
  phone: string;
  nationalId: string;
  firstName: string;
  lastName: string;
  gender: "MALE" | "FEMALE";
  step?: ProfileStepsEnum;
  clubPoints?: number;
  hasCard?: boolean;
  /** What lies in each of the wallets. */
  wallets: number[];
  /** Units of the fund, and milligrams of metal. */
  savings?: Partial<Record<Asset, number>>;
}

/** Every demo customer signs in with this password. */
export const DEMO_PASSWORD = "Tiksa@1405";

const BANK_CODE = "099";

/** The two check digits that make an Iranian IBAN valid (ISO 7064, mod 97-10). */
function ibanOf(depositNumber: string): string {
  const account = `${BANK_CODE}${depositNumber.replaceAll(/\D/g, "").padStart(19, "0")}`;
  const check = 98n - (BigInt(`${account}182700`) % 97n);
  return `IR${check.toString().padStart(2, "0")}${account}`;
}

/** A card number of our own prefix whose last digit satisfies the Luhn check. */
export function panOf(serial: number): string {
  const digits = `606399${String(serial).padStart(9, "0")}`;
  const sum = [...digits].reverse().reduce((total, digit, at) => {
    const value = Number(digit) * (at % 2 === 0 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return `${digits}${(10 - (sum % 10)) % 10}`;
}

export function makeCustomer(seed: Seed): Customer {
  const depositNumber = `1001-${seed.number}-1`;
  return {
    userId: `user-${seed.number}`,
    phone: seed.phone,
    nationalId: seed.nationalId,
    password: DEMO_PASSWORD,
    profile: {
      step: seed.step ?? "FINALIZED",
      phone: seed.phone,
      nationalId: seed.nationalId,
      email: "",
      gender: seed.gender,
      details: {
        firstName: seed.firstName,
        lastName: seed.lastName,
        birthDate: "13700512",
        birthLocationId: 1,
        birthLocation: "تهران",
        identityIssuanceLocationId: 1,
        identityIssuanceLocation: "تهران",
        maritalStatus: "SINGLE",
        homePhone: "02188001122",
        nationalCardSerialNumber: "",
      },
      address: { list: [{ address: "تهران، خیابان ولیعصر، کوچه بهار، پلاک ۱۲", postalCode: "1434864531" }] },
      settings: { tone: "FORMAL", layout: "NORMAL" },
    },
    depositNumber,
    ibanNumber: ibanOf(depositNumber),
    pan: seed.hasCard === false ? undefined : panOf(seed.number),
    wallets: [
      { id: `wallet-${seed.number}`, title: "کیف پول تیکسا", description: "کیف پول اصلی", type: "ORDINARY" as const },
      { id: `wallet-travel-${seed.number}`, title: "کیف پول سفر", description: "", type: "ORDINARY" as const },
    ].slice(0, seed.wallets.length),
    clubPoints: seed.clubPoints,
    bioTokens: new Set(),
    smsAlerts: false,
  };
}

/** The states that matter: everything open, a second customer to send money to, with two wallets, no money, half-way in. */
export const seeds: (Seed & { balance: number })[] = [
  {
    number: 100001,
    phone: "09120000001",
    nationalId: "0012345679",
    firstName: "سارا",
    lastName: "رضایی",
    gender: "FEMALE",
    clubPoints: 2480,
    balance: 250_000_000,
    wallets: [18_500_000],
    savings: { funds: 2_000, gold: 1_250, silver: 36_400 },
  },
  {
    number: 100002,
    phone: "09120000002",
    nationalId: "0023456787",
    firstName: "امیر",
    lastName: "کریمی",
    gender: "MALE",
    clubPoints: 0,
    balance: 40_000_000,
    wallets: [2_000_000, 750_000],
  },
  {
    number: 100003,
    phone: "09120000003",
    nationalId: "0034567895",
    firstName: "نگار",
    lastName: "احمدی",
    gender: "FEMALE",
    hasCard: false,
    balance: 0,
    wallets: [0],
  },
  {
    number: 100004,
    phone: "09120000004",
    nationalId: "0045678901",
    firstName: "رضا",
    lastName: "موسوی",
    gender: "MALE",
    step: "SIGNATURE",
    hasCard: false,
    balance: 0,
    wallets: [0],
  },
];
