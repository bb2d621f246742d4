// Compares the sign-in page and home with an empty app of the same versions, the app's rows and long lists with plain
// ones, and typing in a long chat with typing in an empty one.
import { spawnSync } from "node:child_process";
import { cpSync, mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import { fling } from "./bench/fling.mjs";
import { buildWeb, cache, checkNode, findChromium, installPackages, root, stop } from "./prepare.mjs";

checkNode();
installPackages();
const require = createRequire(import.meta.url);
require("tsx/cjs");
const { chromium } = require("@playwright/test");
const { BankServer } = require("../bank/server.ts");
const { DEMO_PASSWORD } = require("../bank/customers.ts");
process.env.CHROMIUM = findChromium();
const { launchOptions } = require("../playwright.config.ts").default.use;

/** Builds an app whose only page is the one of that name in scripts/bench/. */
function buildPage(name) {
  const app = join(cache, "bench", name);
  const packages = join(root, "node_modules");
  rmSync(app, { recursive: true, force: true });
  mkdirSync(app, { recursive: true });
  cpSync(join(root, "scripts", "bench", `${name}.tsx`), join(app, "app", "index.tsx"));
  cpSync(join(root, "babel.config.js"), join(app, "babel.config.js"));
  symlinkSync(packages, join(app, "node_modules"));
  const write = (file, content) => writeFileSync(join(app, file), JSON.stringify(content));
  const expo = {
    name,
    slug: name,
    web: { output: "single", bundler: "metro" },
    plugins: ["expo-router"],
    experiments: { reactCompiler: true },
  };
  write("app.json", { expo });
  write("package.json", { name, main: "expo-router/entry" });
  write("tsconfig.json", { compilerOptions: { paths: { "@/*": [join(root, "src", "*")] } } });
  // Without a version of its own, one page would get the other's route table from the cache.
  const config = JSON.stringify({ cacheVersion: name, watchFolders: [packages, join(root, "src")] });
  writeFileSync(
    join(app, "metro.config.js"),
    `module.exports = { ...require("expo/metro-config").getDefaultConfig(__dirname), ...${config} };\n`,
  );
  const cli = join(packages, "expo", "bin", "cli");
  const env = { ...process.env, EXPO_NO_TELEMETRY: "1", CI: "1" };
  const result = spawnSync(process.execPath, [cli, "export", "--platform", "web"], { cwd: app, encoding: "utf8", env });
  if (result.status !== 0) stop(`Building the page “${name}” failed:\n${result.stderr || result.stdout}`);
  return join(app, "dist");
}

const middle = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Runs in the page, which alone can tell when something was drawn without being slowed by the question. */
function watch(selector) {
  window.drawn = new Promise((resolve) => {
    const look = () =>
      requestAnimationFrame(document.querySelector(selector) ? () => resolve(performance.now()) : look);
    look();
  });
}

/** Milliseconds until what is watched for was drawn, and the compressed kilobytes of script that had come by then. */
async function measure(page) {
  return page.evaluate(async () => {
    const end = await window.drawn;
    const scripts = performance
      .getEntriesByType("resource")
      .filter(({ name, responseEnd }) => name.endsWith(".js") && responseEnd <= end);
    const bytes = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    return { ms: end - (window.pressedAt ?? 0), kilobytes: bytes / 1024 };
  });
}

/** Opens a page with the processor slowed four times. */
async function open(browser, address) {
  const page = await browser.newPage({ viewport: { width: 393, height: 852 } });
  const session = await page.context().newCDPSession(page);
  await session.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await page.addInitScript(watch, "input, #ready");
  await page.goto(address, { waitUntil: "commit" });
  return page;
}

async function signIn(page) {
  await page.locator("input").first().fill("09120000001");
  await page.locator("input").last().fill(DEMO_PASSWORD);
  await page.evaluate(() => addEventListener("click", (press) => (window.pressedAt = press.timeStamp), true));
  await page.evaluate(watch, '[aria-label="انتقال هوشمند"]');
  await page.getByRole("button", { name: "ورود", exact: true }).click();
}

/** Milliseconds that a letter costs in a chat, up to a finished layout; the whole chat is loaded before. */
async function typeInChat(page, address, count) {
  await page.goto(address);
  await page.locator("#chat-input").waitFor();
  return page.evaluate(async (count) => {
    const frame = () => new Promise(requestAnimationFrame);
    const isChat = (view) => getComputedStyle(view).flexDirection === "column-reverse";
    let chat;
    while (count > 0 && !(chat?.firstElementChild.childElementCount > count)) {
      chat ??= [...document.querySelectorAll("div")].find(isChat);
      if (chat) chat.scrollTop = chat.clientHeight - chat.scrollHeight;
      await frame();
    }

    const field = document.querySelector("#chat-input");
    const write = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), "value").set;
    const times = [];
    for (let letter = 0; letter < 300; letter++) {
      await frame();
      const started = performance.now();
      write.call(field, "سلام".repeat(1 + (letter % 5)));
      field.dispatchEvent(new Event("input", { bubbles: true }));
      await Promise.resolve();
      document.body.getBoundingClientRect();
      times.push(performance.now() - started);
    }
    return times;
  }, count);
}

const sites = [buildPage("empty"), buildPage("rows"), buildPage("transactions")];
buildWeb();
const servers = [join(root, "dist"), ...sites].map((site) => new BankServer({ site }));
const [app, empty, rows, transactions] = await Promise.all(servers.map((server) => server.start()));
const browser = await chromium.launch(launchOptions);

const runs = { signIn: [], home: [], empty: [] };
for (let run = 0; run < 9; run++) {
  const ours = await open(browser, app);
  runs.signIn.push(await measure(ours));
  await signIn(ours);
  runs.home.push(await measure(ours));
  await ours.close();
  const plain = await open(browser, empty);
  runs.empty.push(await measure(plain));
  await plain.close();
}
const page = await browser.newPage({ viewport: { width: 393, height: 852 } });
await page.goto(rows);
const cost = JSON.parse(await page.getByText("ours").textContent({ timeout: 60_000 }));

const customer = await open(browser, app);
await signIn(customer);
await customer.evaluate(() => window.drawn);
const letter = { long: [], empty: [] };
for (let run = 0; run < 3; run++) {
  letter.long.push(middle(await typeInChat(customer, `${app}/ai/long/text`, 1000)));
  letter.empty.push(middle(await typeInChat(customer, `${app}/ai/empty/text`, 0)));
}

const longest = { ours: [], plain: [] };
for (let run = 0; run < 5; run++) {
  longest.ours.push(...(await fling(browser, transactions)));
  longest.plain.push(...(await fling(browser, `${transactions}/?plain`)));
}

const print = (name, ours, theirs, unit) =>
  console.log(
    `${name.padEnd(30)}${ours.toFixed(0).padStart(6)} ${unit}${theirs.toFixed(0).padStart(8)} ${unit}   ${(ours / theirs).toFixed(2)}×`,
  );
const typical = (name, key) => middle(runs[name].map((run) => run[key]));
const compare = (title, name, key, unit) => print(title, typical(name, key), typical("empty", key), unit);
console.log(`\n${"".padEnd(29)}the app   compared`);
compare("Scripts of the sign-in page", "signIn", "kilobytes", "KB");
compare("Sign-in page ready", "signIn", "ms", "ms");
compare("Scripts until home stands", "home", "kilobytes", "KB");
compare("Home after “ورود”", "home", "ms", "ms");
print("600 rows against plain ones", cost.ours, cost.plain, "ms");
print("A letter among 1000 messages", 1000 * middle(letter.long), 1000 * middle(letter.empty), "µs");
print("Longest frames of a long list", middle(longest.ours), middle(longest.plain), "ms");

await browser.close();
await Promise.all(servers.map((server) => server.stop()));
