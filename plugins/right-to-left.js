const { withAppDelegate, withMainApplication } = require("expo/config-plugins");

/*
 * The app runs right to left from its very first start, and what a style calls left or right stays there. React Native
 * reads both before the first line of JavaScript runs, so it is too late to say it there.
 */

const android = `    I18nUtil.instance.forceRTL(this, true)
    I18nUtil.instance.swapLeftAndRightInRTL(this, false)
`;
const androidAnchor = "    loadReactNative(this)\n";
const androidImport = "import com.facebook.react.modules.i18nmanager.I18nUtil\n";

// The first use of RCTI18nUtil sets its own defaults; what follows replaces them.
const ios = `    _ = RCTI18nUtil.sharedInstance()
    UserDefaults.standard.set(true, forKey: "RCTI18nUtil_forceRTL")
    UserDefaults.standard.set(false, forKey: "RCTI18nUtil_makeRTLFlipLeftAndRightStyles")

`;
const iosAnchor = "    let delegate = ReactNativeDelegate()\n";

function insertBefore(contents, anchor, lines) {
  if (contents.includes(lines)) return contents;
  if (!contents.includes(anchor)) throw new Error(`The native project has changed: no "${anchor.trim()}" in it.`);
  return contents.replace(anchor, lines + anchor);
}

module.exports = function withRightToLeft(config) {
  const onAndroid = withMainApplication(config, (mod) => {
    const contents = insertBefore(mod.modResults.contents, androidAnchor, android);
    mod.modResults.contents = insertBefore(contents, "import com.facebook.react.PackageList\n", androidImport);
    return mod;
  });
  return withAppDelegate(onAndroid, (mod) => {
    mod.modResults.contents = insertBefore(mod.modResults.contents, iosAnchor, ios);
    return mod;
  });
};
