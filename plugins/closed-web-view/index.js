const { copyFileSync } = require("node:fs");
const { join } = require("node:path");
const { withDangerousMod, withMainApplication } = require("expo/config-plugins");

const anchor = "PackageList(this).packages.apply {\n";
// Of two view managers with the same name React Native takes the later one.
const install = "          add(ClosedWebViewPackage())\n";

/** Android only: iPhones have a setting for it. */
module.exports = function withClosedWebView(config) {
  const withPackage = withMainApplication(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes(install)) return mod;
    if (!contents.includes(anchor)) throw new Error("MainApplication has changed: ClosedWebView has no place in it.");
    mod.modResults.contents = contents.replace(anchor, anchor + install);
    return mod;
  });
  return withDangerousMod(withPackage, [
    "android",
    (mod) => {
      const folder = `app/src/main/java/${config.android.package.replaceAll(".", "/")}`;
      const target = join(mod.modRequest.platformProjectRoot, folder, "ClosedWebViewPackage.java");
      copyFileSync(require.resolve("./ClosedWebViewPackage.java"), target);
      return mod;
    },
  ]);
};
