const { copyFileSync } = require("node:fs");
const { join } = require("node:path");
const { withDangerousMod, withMainApplication } = require("expo/config-plugins");

const anchor = "    loadReactNative(this)\n";
const install = `    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder(this).addInterceptor(SendChangesOnce()).build()
    }
`;
const importLine = "import com.facebook.react.modules.network.OkHttpClientProvider\n";

/** Android only: a request that moves money is never sent again behind the app's back. */
module.exports = function withChangesSentOnce(config) {
  const withInterceptor = withMainApplication(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes("SendChangesOnce")) return mod;
    if (!contents.includes(anchor)) throw new Error("MainApplication has changed: SendChangesOnce has no place in it.");
    mod.modResults.contents = contents
      .replace("import com.facebook.react.PackageList\n", `$&${importLine}`)
      .replace(anchor, install + anchor);
    return mod;
  });
  return withDangerousMod(withInterceptor, [
    "android",
    (mod) => {
      const folder = `app/src/main/java/${config.android.package.replaceAll(".", "/")}`;
      const target = join(mod.modRequest.platformProjectRoot, folder, "SendChangesOnce.java");
      copyFileSync(require.resolve("./SendChangesOnce.java"), target);
      return mod;
    },
  ]);
};
