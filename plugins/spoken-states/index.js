const { copyFileSync, mkdirSync } = require("node:fs");
const { join } = require("node:path");
const { IOSConfig, withXcodeProject } = require("expo/config-plugins");

/**
 * iPhones only: there React Native itself says whether a control is ticked, open or busy. It looks for the words in this
 * bundle, which it doesn't bring along, and else speaks English.
 */
module.exports = function withSpokenStates(config) {
  return withXcodeProject(config, (mod) => {
    const { platformProjectRoot, projectName } = mod.modRequest;
    const filepath = `${projectName}/RCTI18nStrings.bundle`;
    const folder = join(platformProjectRoot, filepath);
    mkdirSync(folder, { recursive: true });
    copyFileSync(require.resolve("./Localizable.strings"), join(folder, "Localizable.strings"));
    mod.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath,
      groupName: projectName,
      project: mod.modResults,
      isBuildFile: true,
    });
    return mod;
  });
};
