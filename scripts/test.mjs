// Proves everything, side by side where it can, and closes with the count from the runners' own results.
import { spawn } from "node:child_process";
import { existsSync, mkdirSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { buildWeb, cache, checkNode, findChromium, installPackages, root } from "./prepare.mjs";

checkNode();
installPackages();
process.env.CHROMIUM = findChromium();
mkdirSync(cache, { recursive: true });

const total = { passed: 0, failed: 0, skipped: 0 };

function run(name, script, args, env = {}) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(process.execPath, [join(root, "node_modules", script), ...args], {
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

/** A check without tests of its own counts as one. */
async function check(name, script, args, env) {
  total[(await run(name, script, args, env)) ? "passed" : "failed"]++;
}

/** A runner's own count; one that breaks before it counts is a failure. */
async function suite(name, script, args, env, file, count) {
  const report = join(cache, file);
  rmSync(report, { force: true });
  const ok = await run(name, script, args, env);
  const counted = existsSync(report) ? count(JSON.parse(readFileSync(report, "utf8"))) : { passed: 0, failed: 0, skipped: 0 };
  if (!ok && counted.failed === 0) counted.failed = 1;
  for (const key of Object.keys(total)) total[key] += counted[key];
}

const types = () => check("types", "typescript/bin/tsc", ["--noEmit"]);
const lint = () => check("lint", "eslint/bin/eslint.js", [".", "--max-warnings=0"]);
const units = () =>
  suite("unit and component tests", "jest/bin/jest.js", ["--json", `--outputFile=${join(cache, "jest.json")}`, "--maxWorkers=4"], {}, "jest.json", (report) => ({
    passed: report.numPassedTests,
    failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
    skipped: report.numPendingTests,
  }));
const journeys = () =>
  suite("browser journeys", "@playwright/test/cli.js", ["test", "--reporter=json"], { PLAYWRIGHT_JSON_OUTPUT_NAME: join(cache, "journeys.json") }, "journeys.json", ({ stats }) => ({
    passed: stats.expected + stats.flaky,
    failed: stats.unexpected,
    skipped: stats.skipped,
  }));
const bundles = () =>
  check("Android and iOS bundles", "expo/bin/cli", ["export", "--platform", "android", "--platform", "ios", "--output-dir", join(cache, "bundles")]);

buildWeb();
total.passed++; // the web bundle stands, or buildWeb has ended the run
await Promise.all([types().then(lint), units().then(bundles), journeys()]);

console.log(`\n${total.passed} passed, ${total.failed} failed${total.skipped ? `, ${total.skipped} skipped` : ""}`);
process.exit(total.failed ? 1 : 0);
