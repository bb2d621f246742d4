// Modules that import each other in a circle run in an order that nobody has chosen. ESLint's own rule takes minutes.
import { readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import ts from "typescript";
import { root, stop } from "./prepare.mjs";

const files = new Set(
  ts.sys.readDirectory(root, [".ts", ".tsx"], ["node_modules", "dist", ".cache"], ["app", "src", "bank"]),
);

/** What a module needs when it runs: neither types nor what it loads on demand. */
function importsOf(file) {
  const { statements } = ts.createSourceFile(file, readFileSync(file, "utf8"), ts.ScriptTarget.Latest);
  return statements
    .filter(
      ({ moduleSpecifier, importClause, isTypeOnly }) => moduleSpecifier && !isTypeOnly && !isOfTypes(importClause),
    )
    .map(({ moduleSpecifier: { text } }) => text)
    .filter((name) => /^[.@]\.?\//.test(name))
    .map((name) => (name.startsWith("@/") ? join(root, "src", name.slice(2)) : join(dirname(file), name)));
}

const isOfTypes = (clause) =>
  clause?.isTypeOnly || (!clause?.name && clause?.namedBindings?.elements?.every(({ isTypeOnly }) => isTypeOnly));

const imports = new Map(Array.from(files, (file) => [file, importsOf(file)]));

/** The first circle that a walk along the imports comes upon, as the file names in it. */
function findCycle(platform) {
  const endings = [`.${platform}.tsx`, `.${platform}.ts`, ".tsx", ".ts", "/index.ts"];
  const resolve = (name) => endings.map((ending) => name + ending).find((file) => files.has(file));
  const done = new Set();
  const walk = (file, path) => {
    if (path.includes(file)) return [...path.slice(path.indexOf(file)), file];
    if (!file || done.has(file)) return undefined;
    for (const name of imports.get(file)) {
      const cycle = walk(resolve(name), [...path, file]);
      if (cycle) return cycle;
    }
    done.add(file);
    return undefined;
  };
  for (const file of files) {
    const cycle = walk(file, []);
    if (cycle) return cycle;
  }
  return undefined;
}

for (const platform of ["web", "android", "ios"]) {
  const cycle = findCycle(platform);
  if (cycle) stop(`These import each other (${platform}):\n${cycle.map((file) => file.slice(root.length)).join("\n")}`);
}
