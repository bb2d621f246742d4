/*
 * Starts a BankServer with settings from the environment and the command line, then prints where
 * it answers and how to sign in; a failed start prints its reason and exits with code 1.
 */
import { join } from "node:path";
import { FIRST_PIN } from "./cards";
import { DEMO_PASSWORD } from "./customers";
import { BankServer } from "./server";

/** Starts the bank on PORT; with --site it also hands out the built app. */
async function main() {
  // Only an unset PORT gives 8040; a set one goes through Number, so PORT=8050 gives 8050.
  const port = Number(process.env.PORT ?? 8040);
  const site = process.argv.includes("--site") ? join(__dirname, "..", "dist") : undefined;
  const server = new BankServer({ port, site, fixedCode: process.env.BANK_CODE });
  try {
    const address = await server.start();
    const [customer] = server.bank.customers;
    console.log(`\n${site ? "TiksaBank is" : "The bank answers"} at ${address}`);
    console.log(`Sign in with ${customer?.phone} and the password ${DEMO_PASSWORD}; one-time codes appear here.`);
    console.log(`The first PIN of every card is ${FIRST_PIN}.\n`);
  } catch (error) {
    const taken = (error as NodeJS.ErrnoException).code === "EADDRINUSE";
    console.error(taken ? `Port ${port} is taken; name another one, for example PORT=8050 npm start.` : String(error));
    process.exit(1);
  }
}

void main();
