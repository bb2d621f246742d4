import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { delimiter, join } from "node:path";
import { fileURLToPath } from "node:url";

export const root = fileURLToPath(new URL("..", import.meta.url));
export const cache = join(root, ".cache");
const npm = process.platform === "win32" ? "npm.cmd" : "npm";

/** Ends the program with one sentence instead of a stack. */
export function stop(sentence) {
  console.error(sentence);
  process.exit(1);
}

function digest(names) {
  const hash = createHash("sha256");
  for (const name of names) {
    const path = join(root, name);
    if (!existsSync(path)) continue;
    const files = statSync(path).isDirectory() ? readdirSync(path, { recursive: true }).map((file) => join(path, file)) : [path];
    for (const file of files.sort()) if (statSync(file).isFile()) hash.update(file.slice(root.length)).update(readFileSync(file));
  }
  return hash;
}

/** Runs `work` only when what `key` stands for has changed since it last succeeded. */
function once(name, key, done, work) {
  const mark = join(cache, name);
  if (done() && existsSync(mark) && readFileSync(mark, "utf8") === key) return;
  work();
  mkdirSync(cache, { recursive: true });
  writeFileSync(mark, key);
}

export function checkNode() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major < 20 || (major === 20 && minor < 19)) stop(`TiksaBank needs Node.js 20.19 or newer; this is ${process.version}.`);
}

export function installPackages() {
  const key = digest(["package-lock.json"]).digest("hex");
  once("installed", key, () => existsSync(join(root, "node_modules")), () => {
    console.log("Installing packages …");
    const result = spawnSync(npm, ["install", "--loglevel=error"], { cwd: root, encoding: "utf8" });
    if (result.status !== 0) {
      const reason = result.stderr?.split("\n").find((line) => line.trim()) ?? result.error?.message ?? "unknown reason";
      stop(`Installing the packages failed: ${reason.trim()}`);
    }
  });
}

/** Writes the finished site to dist/, unless it already shows the present sources and settings. */
export function buildWeb() {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_")).sort();
  const sources = ["app", "src", "assets", "public", "package-lock.json", "app.config.ts", "babel.config.js", "metro.config.js"];
  const key = digest(sources).update(JSON.stringify(settings)).digest("hex");
  once("built", key, () => existsSync(join(root, "dist", "index.html")), () => {
    console.log("Building the web app …");
    const expo = join(root, "node_modules", "expo", "bin", "cli");
    const result = spawnSync(process.execPath, [expo, "export", "--platform", "web"], {
      cwd: root,
      encoding: "utf8",
      env: { ...process.env, EXPO_NO_TELEMETRY: "1", CI: "1" },
    });
    if (result.status !== 0) stop(`Building the web app failed:\n${result.stderr || result.stdout}`);
  });
}

/** The browser that the journeys run in: named by CHROMIUM, found on the path, or installed where that is allowed. */
export function findChromium() {
  const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];
  const look = () =>
    (process.env.PATH ?? "").split(delimiter).flatMap((folder) => names.map((name) => join(folder, name))).find(existsSync);
  const found = process.env.CHROMIUM ?? look();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    console.log("Installing Chromium …");
    spawnSync("apt-get", ["update", "-qq"], { stdio: "ignore" });
    spawnSync("apt-get", ["install", "-y", "-qq", "chromium"], { stdio: "ignore" });
    const installed = look();
    if (installed) return installed;
  }
  return stop("The browser journeys need Chromium: install the package “chromium”, or name its program in CHROMIUM.");
}
