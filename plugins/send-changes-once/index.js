const { copyFileSync } = require("node:fs");
const { join } = require("node:path");
const { withDangerousMod, withMainApplication } = require("expo/config-plugins");

const anchor = "    loadReactNative(this)\n";
// When the phone changes its network, its connections die without a word, and React Native waits for them without end.
// A connection that answers no ping until the next one is given up; a request to read goes out anew on a fresh one. On a
// weak line a ping waits behind what is being sent, such as the video of whoever opens an account: it needs its time.
const install = `    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder(this)
        .connectTimeout(15, TimeUnit.SECONDS)
        .pingInterval(60, TimeUnit.SECONDS)
        .addInterceptor(SendChangesOnce())
        .build()
    }
`;
const imports =
  "import com.facebook.react.modules.network.OkHttpClientProvider\nimport java.util.concurrent.TimeUnit\n";

/** Android only: a request that moves money is never sent again behind the app's back. */
module.exports = function withChangesSentOnce(config) {
  const withInterceptor = withMainApplication(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes("SendChangesOnce")) return mod;
    if (!contents.includes(anchor)) throw new Error("MainApplication has changed: SendChangesOnce has no place in it.");
    mod.modResults.contents = contents
      .replace("import com.facebook.react.PackageList\n", `$&${imports}`)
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
