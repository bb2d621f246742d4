module.exports = function (api) {
  const isWeb = api.caller((caller) => caller?.platform === "web");
  return {
    presets: [["babel-preset-expo", { web: { worklets: false } }]],
    // The preset's own worklets carry their source text along, which browsers have no use for.
    plugins: isWeb ? [["react-native-worklets/plugin", { omitNativeOnlyData: true }]] : [],
    // The test runner can't load code on demand.
    env: { test: { plugins: ["dynamic-import-node"] } },
  };
};
