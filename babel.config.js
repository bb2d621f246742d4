module.exports = function (api) {
  api.cache(true);
  // The test runner can't load code on demand.
  return { presets: ["babel-preset-expo"], env: { test: { plugins: ["dynamic-import-node"] } } };
};
