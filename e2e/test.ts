import { test as base, expect } from "@playwright/test";
import { BankServer } from "../bank/server";

/** The one-time code of every test. */
export const CODE = "123456";

/** Each worker has a bank of its own that serves the built app; each test starts on a new day. */
export const test = base.extend<{ bank: BankServer }, { server: { bank: BankServer; address: string } }>({
  server: [
    // eslint-disable-next-line no-empty-pattern -- the runner reads the fixture's needs from this pattern
    async ({}, provide) => {
      const bank = new BankServer({ site: "dist", fixedCode: CODE });
      await provide({ bank, address: await bank.start() });
      await bank.stop();
    },
    { scope: "worker" },
  ],
  baseURL: async ({ server }, provide) => provide(server.address),
  bank: [
    async ({ server }, provide) => {
      server.bank.reset();
      await provide(server.bank);
    },
    { auto: true },
  ],
});

export { expect };
