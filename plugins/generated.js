const { copyFileSync, readFileSync } = require("node:fs");
const { basename, dirname, join } = require("node:path");
const { withDangerousMod } = require("expo/config-plugins");

/** Puts lines into a file of the generated native projects, before or after a place that it must have. */
exports.insert = (mod, lines, { before, after }) => {
  const { contents } = mod.modResults;
  const place = before ?? after;
  if (contents.includes(lines)) return;
  if (!contents.includes(place)) throw new Error(`The native project has changed: no "${place.trim()}" in it.`);
  mod.modResults.contents = contents.replace(place, () => (before ? lines + place : place + lines));
};

/** For names that no compiler checks: fails when a file of React Native's no longer holds them, wherever its lines break. */
exports.expectInReactNative = (file, names) => {
  const source = readFileSync(join(dirname(require.resolve("react-native/package.json")), file), "utf8");
  const text = source.replace(/\s+/g, " ");
  const lost = names.find((name) => !text.includes(name));
  if (lost) throw new Error(`React Native has changed: no ${lost} in ${file}.`);
};

/** Brings a Java file along, beside Android's MainApplication. */
exports.withJavaFile = (config, file) =>
  withDangerousMod(config, [
    "android",
    (mod) => {
      const folder = `app/src/main/java/${config.android.package.replaceAll(".", "/")}`;
      copyFileSync(file, join(mod.modRequest.platformProjectRoot, folder, basename(file)));
      return mod;
    },
  ]);
