const { withAppDelegate, withMainApplication } = require("expo/config-plugins");
const { expectInReactNative, insert } = require("./generated");

/*
 * The app runs right to left from its very first start, and what a style calls left or right stays there. React Native
 * reads both before the first line of JavaScript runs, so it is too late to say it there.
 */

const android = `    I18nUtil.instance.forceRTL(this, true)
    I18nUtil.instance.swapLeftAndRightInRTL(this, false)
`;

// The first use of RCTI18nUtil sets its own defaults; what follows replaces them.
const ios = `    _ = RCTI18nUtil.sharedInstance()
    UserDefaults.standard.set(true, forKey: "RCTI18nUtil_forceRTL")
    UserDefaults.standard.set(false, forKey: "RCTI18nUtil_makeRTLFlipLeftAndRightStyles")

`;

module.exports = function withRightToLeft(config) {
  const onAndroid = withMainApplication(config, (mod) => {
    insert(mod, android, { before: "    loadReactNative(this)\n" });
    insert(mod, "import com.facebook.react.modules.i18nmanager.I18nUtil\n", {
      before: "import com.facebook.react.PackageList\n",
    });
    return mod;
  });
  return withAppDelegate(onAndroid, (mod) => {
    expectInReactNative("React/Modules/RCTI18nUtil.m", ios.match(/RCTI18nUtil_\w+/g));
    insert(mod, ios, { before: "    let delegate = ReactNativeDelegate()\n" });
    return mod;
  });
};
