const { withMainApplication } = require("expo/config-plugins");
const { insert, withJavaFile } = require("../generated");

/** Android only: iPhones have a setting for it. */
module.exports = function withClosedWebView(config) {
  const withPackage = withMainApplication(config, (mod) => {
    // Of two view managers with the same name React Native takes the later one.
    insert(mod, "          add(ClosedWebViewPackage())\n", { after: "PackageList(this).packages.apply {\n" });
    return mod;
  });
  return withJavaFile(withPackage, require.resolve("./ClosedWebViewPackage.java"));
};
