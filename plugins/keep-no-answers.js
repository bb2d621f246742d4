const { withAppDelegate } = require("expo/config-plugins");
const { insert } = require("./generated");

// Every connection of the app's takes this cache unless it is given another; pictures have one of their own.
const ios = `    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0, directory: nil)

`;

/** iPhones only: else the bank's answers stay on the disk, also for whoever signs in next. Android: `send-changes-once`. */
module.exports = function withNoAnswersKept(config) {
  return withAppDelegate(config, (mod) => {
    insert(mod, ios, { before: "    let delegate = ReactNativeDelegate()\n" });
    return mod;
  });
};
