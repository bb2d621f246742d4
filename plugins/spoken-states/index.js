const { copyFileSync, mkdirSync, readFileSync } = require("node:fs");
const { join } = require("node:path");
const { IOSConfig, withXcodeProject } = require("expo/config-plugins");
const { expectInReactNative } = require("../generated");

const strings = require.resolve("./Localizable.strings");
/** The keys fit as long as React Native says these words and explains them so, letter for letter. */
const words = [...readFileSync(strings, "utf8").matchAll(/<!-- (".+") -->/g)].map(([, word]) => word);

/**
 * iPhones only: there React Native itself says whether a control is ticked, open or busy. It looks for the words in this
 * bundle, which it doesn't bring along, and else speaks English.
 */
module.exports = function withSpokenStates(config) {
  return withXcodeProject(config, (mod) => {
    expectInReactNative("React/Fabric/Mounting/ComponentViews/View/RCTViewComponentView.mm", words);
    const { platformProjectRoot, projectName } = mod.modRequest;
    const filepath = `${projectName}/RCTI18nStrings.bundle`;
    const folder = join(platformProjectRoot, filepath);
    mkdirSync(folder, { recursive: true });
    copyFileSync(strings, join(folder, "Localizable.strings"));
    mod.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath,
      groupName: projectName,
      project: mod.modResults,
      isBuildFile: true,
    });
    return mod;
  });
};
