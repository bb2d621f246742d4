const { withMainApplication } = require("expo/config-plugins");
const { insert, withJavaFile } = require("../generated");

// When the phone changes its network, its connections die without a word, and React Native waits for them without end.
// A connection that answers no ping until the next one is given up; a request to read goes out anew on a fresh one. On a
// weak line a ping waits behind what is being sent, such as the video of whoever opens an account: it needs its time.
// Made without `this`, the client keeps no answers of the bank's on the disk.
const client = `    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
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
    insert(mod, client, { before: "    loadReactNative(this)\n" });
    insert(mod, imports, { before: "import com.facebook.react.PackageList\n" });
    return mod;
  });
  return withJavaFile(withInterceptor, require.resolve("./SendChangesOnce.java"));
};
