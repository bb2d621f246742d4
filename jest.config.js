const ignored = ["/node_modules/", "/dist/", "/e2e/", "/android/", "/ios/"];

module.exports = {
  // Long enough for a machine whose cores are all taken.
  testTimeout: 180_000,
  projects: [
    {
      // The phone's behaviour is the one that the product promises, so components run as on Android.
      displayName: "app",
      preset: "jest-expo/android",
      testMatch: ["<rootDir>/src/**/*.test.{ts,tsx}", "<rootDir>/app/**/*.test.{ts,tsx}"],
      testPathIgnorePatterns: [...ignored, "\\.web\\.test\\."],
      moduleNameMapper: { "^@/(.*)$": "<rootDir>/src/$1" },
      setupFilesAfterEnv: ["<rootDir>/scripts/jest-setup.ts"],
    },
    {
      displayName: "web",
      preset: "jest-expo/web",
      testMatch: ["<rootDir>/src/**/*.web.test.{ts,tsx}"],
      testPathIgnorePatterns: ignored,
      moduleNameMapper: { "^@/(.*)$": "<rootDir>/src/$1" },
    },
    {
      displayName: "bank",
      testEnvironment: "node",
      testMatch: ["<rootDir>/bank/**/*.test.ts", "<rootDir>/scripts/**/*.test.ts"],
      testPathIgnorePatterns: ignored,
      moduleNameMapper: { "^@/(.*)$": "<rootDir>/src/$1" },
    },
  ],
};
