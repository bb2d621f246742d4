// Proves everything, side by side where it can, and closes with the count from the runners' own results.
import { spawn } from "node:child_process";
import { existsSync, mkdirSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { buildWeb, cache, checkNode, findChromium, installPackages, root } from "./prepare.mjs";

checkNode();
installPackages();
process.env.CHROMIUM = findChromium();

const reports = join(cache, "reports");
rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });

/** Runs a program of a package or of this folder and tells whether it succeeded; only a failure shows what it printed. */
function run(name, program, args, env = {}) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(process.execPath, [join(root, "node_modules", program), ...args], {
      cwd: root,
      env: { ...process.env, EXPO_NO_TELEMETRY: "1", CI: "1", FORCE_COLOR: "0", ...env },
    });
    let output = "";
    for (const stream of [child.stdout, child.stderr]) stream.on("data", (chunk) => (output += chunk));
    child.on("exit", (code) => {
      const seconds = Math.round((Date.now() - started) / 1000);
      console.log(`${code === 0 ? "ok    " : "FAILED"} ${name} (${seconds} s)`);
      if (code !== 0) console.log(output.trimEnd());
      resolve(code === 0);
    });
  });
}

const total = { passed: 0, failed: 0, skipped: 0 };

/** A check without tests of its own counts as one. */
async function check(name, program, args, env) {
  const hasSucceeded = await run(name, program, args, env);
  total[hasSucceeded ? "passed" : "failed"]++;
  return hasSucceeded;
}

/** Adds up a runner's report; one that breaks without counting a failure is a failure itself. */
function addReport(hasSucceeded, file, read) {
  const { passed, failed, skipped } = existsSync(file)
    ? read(JSON.parse(readFileSync(file, "utf8")))
    : { passed: 0, failed: 0, skipped: 0 };
  total.passed += passed;
  total.failed += hasSucceeded ? failed : Math.max(1, failed);
  total.skipped += skipped;
}

async function units() {
  const file = join(reports, "units.json");
  const args = ["--json", `--outputFile=${file}`, "--maxWorkers=4"];
  addReport(await run("unit and component tests", "jest/bin/jest.js", args), file, (report) => ({
    passed: report.numPassedTests,
    failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
    skipped: report.numPendingTests,
  }));
}

async function journeys(name, env = {}) {
  const file = join(reports, `${name}.json`);
  const args = ["test", "--reporter=json"];
  addReport(
    await run(name, "@playwright/test/cli.js", args, { PLAYWRIGHT_JSON_OUTPUT_NAME: file, ...env }),
    file,
    ({ stats }) => ({ passed: stats.expected + stats.flaky, failed: stats.unexpected, skipped: stats.skipped }),
  );
}

const bundling = ["export", "--platform", "android", "--platform", "ios", "--output-dir", join(cache, "bundles")];

buildWeb();
total.passed++; // the web bundle stands, or buildWeb has ended the run
await Promise.all([
  // Expo knows the app's addresses, and writes their types at `npm run dev` too.
  check("types of the addresses", "expo/bin/cli", ["customize", "tsconfig.json"])
    .then(() => check("types", "typescript/bin/tsc", ["--noEmit"]))
    .then(() => check("import cycles", "../scripts/import-cycles.mjs", []))
    .then(() => check("format", "prettier/bin/prettier.cjs", ["--check", "--log-level=warn", "."]))
    .then(() => check("lint", "eslint/bin/eslint.js", [".", "--max-warnings=0"]))
    .then(() => journeys("journeys with the phones' sheets", { JOURNEYS: "phone-sheets" })),
  units().then(() => check("Android and iOS bundles", "expo/bin/cli", bundling)),
  journeys("browser journeys"),
]);

console.log(`\n${total.passed} passed, ${total.failed} failed${total.skipped ? `, ${total.skipped} skipped` : ""}`);
process.exit(total.failed ? 1 : 0);
