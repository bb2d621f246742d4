// Compares the first page with an empty app of the same versions, and the app's rows with plain ones.
import { spawnSync } from "node:child_process";
import { cpSync, mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { register } from "tsx/esm/api";
import { buildWeb, cache, checkNode, findChromium, installPackages, root } from "./prepare.mjs";

checkNode();
installPackages();
register();
const { chromium } = await import("@playwright/test");
const { BankServer } = await import("../bank/server.ts");

const empty = join(cache, "empty-app");

function buildEmptyApp() {
  rmSync(empty, { recursive: true, force: true });
  mkdirSync(join(empty, "app"), { recursive: true });
  const page = 'import { Text } from "react-native";\nexport default () => <Text>ready</Text>;\n';
  writeFileSync(join(empty, "app", "index.tsx"), page);
  writeFileSync(join(empty, "package.json"), JSON.stringify({ name: "empty", main: "expo-router/entry" }));
  writeFileSync(
    join(empty, "app.json"),
    JSON.stringify({ expo: { name: "empty", slug: "empty", web: { output: "single", bundler: "metro" }, plugins: ["expo-router"] } }),
  );
  writeFileSync(
    join(empty, "metro.config.js"),
    `const config = require("expo/metro-config").getDefaultConfig(__dirname);\nconfig.watchFolders = [${JSON.stringify(join(root, "node_modules"))}];\nmodule.exports = config;\n`,
  );
  cpSync(join(root, "babel.config.js"), join(empty, "babel.config.js"));
  symlinkSync(join(root, "node_modules"), join(empty, "node_modules"));
  const expo = join(root, "node_modules", "expo", "bin", "cli");
  const result = spawnSync(process.execPath, [expo, "export", "--platform", "web"], { cwd: empty, encoding: "utf8", env: { ...process.env, CI: "1" } });
  if (result.status !== 0) throw new Error(result.stderr);
}

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Compressed script bytes and milliseconds until `ready` can be seen, with the processor slowed four times. */
async function measure(browser, address, ready) {
  const runs = [];
  for (let run = 0; run < 7; run++) {
    const page = await browser.newPage({ viewport: { width: 393, height: 852 } });
    const session = await page.context().newCDPSession(page);
    await session.send("Network.enable");
    await session.send("Emulation.setCPUThrottlingRate", { rate: 4 });
    const scripts = new Set();
    let bytes = 0;
    session.on("Network.responseReceived", ({ requestId, type }) => type === "Script" && scripts.add(requestId));
    session.on("Network.loadingFinished", ({ requestId, encodedDataLength }) => scripts.has(requestId) && (bytes += encodedDataLength));
    const started = performance.now();
    await page.goto(address, { waitUntil: "commit" });
    await ready(page).waitFor({ state: "visible" });
    runs.push({ bytes, ms: performance.now() - started });
    await page.close();
  }
  return { kilobytes: median(runs.map((run) => run.bytes)) / 1024, ms: median(runs.map((run) => run.ms)) };
}

const row = (name, ours, theirs, unit) =>
  console.log(`${name.padEnd(34)}${ours.toFixed(0).padStart(7)} ${unit}   ${theirs.toFixed(0).padStart(7)} ${unit}   ${(ours / theirs).toFixed(2)}×`);

buildWeb();
buildEmptyApp();
const app = new BankServer({ site: join(root, "dist") });
const plain = new BankServer({ site: join(empty, "dist") });
const [appAddress, plainAddress] = [await app.start(), await plain.start()];
const browser = await chromium.launch({ executablePath: findChromium(), args: ["--disable-gpu"] });

const ours = await measure(browser, appAddress, (page) => page.getByRole("textbox").first());
const theirs = await measure(browser, plainAddress, (page) => page.getByText("ready"));
console.log(`\n${"".padEnd(34)}${"the app".padStart(10)}   ${"compared".padStart(10)}`);
row("Scripts of the sign-in page", ours.kilobytes, theirs.kilobytes, "KB");
row("Sign-in page ready", ours.ms, theirs.ms, "ms");

const page = await browser.newPage({ viewport: { width: 393, height: 852 } });
await page.goto(`${appAddress}/gallery/row-cost`);
const cost = JSON.parse(await page.getByTestId("row-cost").textContent({ timeout: 60_000 }));
row("600 rows against plain ones", cost.rows, cost.plain, "ms");

await browser.close();
await Promise.all([app.stop(), plain.stop()]);
