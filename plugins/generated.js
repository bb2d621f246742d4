const { copyFileSync } = require("node:fs");
const { basename, join } = require("node:path");
const { withDangerousMod } = require("expo/config-plugins");

/** Puts lines into a file of the generated native projects, before or after a place that it must have. */
exports.insert = (mod, lines, { before, after }) => {
  const { contents } = mod.modResults;
  const place = before ?? after;
  if (contents.includes(lines)) return;
  if (!contents.includes(place)) throw new Error(`The native project has changed: no "${place.trim()}" in it.`);
  mod.modResults.contents = contents.replace(place, () => (before ? lines + place : place + lines));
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
