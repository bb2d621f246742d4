const { readdirSync } = require("node:fs");
const expo = require("eslint-config-expo/flat");

/** Imports point one way; what stands earlier in this list knows nothing of what stands later. */
const layers = [["core"], ["icons", "design"], ["capture"], ["shell"], ["screens"], ["gallery"]];
const zones = layers.flatMap((names, at) =>
  names.map((name) => ({
    target: `./src/${name}`,
    from: [
      ...layers
        .slice(at + 1)
        .flat()
        .map((later) => `./src/${later}`),
      "./app",
      "./bank",
    ],
    message: `src/${name} may not import from there: see ARCHITECTURE.md.`,
  })),
);

/** A feature's modules without a picture are open to all others; of its components only these are. */
const sharedComponents = [
  "archive/ArchiveHeaderButton",
  "archive/ReceiptContent",
  "archive/TypeAvatar",
  "cards/CardHeaderContent",
  "cards/CardMoreActionsBottomSheet",
  "cards/CardStatusBox",
  "favorites/FavoriteActionsSheet",
  "favorites/FavoriteInput",
  "favorites/FavoriteListItem",
  "favorites/FavoritesList",
  "favorites/FavoritesListPanel",
  "favorites/FavoritesSearchBar",
  "issue-card/CardOrderStepper",
  "menu/SocialMediaButtons",
  "neobank/BankDetailRow",
  "open-account/OpenAccountStepper",
  "open-account/password/PasswordForm",
  "postal/InquirePostalCode",
  "services/LayoutServicesScreen",
  "settings/ThemeList",
  "settings/ToneList",
  "smart-transfer/banking/DestinationField",
  "top-up/OperatorSelectors",
];
const featureZones = readdirSync("src/screens").map((feature) => ({
  target: `./src/screens/${feature}`,
  from: `./src/screens/!(${feature})/**/*.tsx`,
  except: sharedComponents.map((component) => `**/${component}.tsx`),
  message: "This component is its feature's own: see sharedComponents in eslint.config.js.",
}));

/** To learn what each module exports takes these rules a minute, and finds nothing that the compiler doesn't. */
const knownToTypeScript = Object.fromEntries(
  ["default", "export", "named", "namespace", "no-named-as-default", "no-named-as-default-member", "no-unresolved"].map(
    (rule) => [`import/${rule}`, "off"],
  ),
);

module.exports = [
  { ignores: ["dist", ".expo", ".cache", "android", "ios", "node_modules", "test-results"] },
  ...expo,
  {
    plugins: { "@typescript-eslint": require("@typescript-eslint/eslint-plugin") },
    settings: { "import/resolver": { typescript: { project: "./tsconfig.json" } } },
    rules: {
      "import/no-restricted-paths": ["error", { zones: [...zones, ...featureZones] }],
      "no-restricted-imports": [
        "error",
        {
          patterns: [{ group: ["../*"], message: "Import through the alias “@/…”." }],
          paths: [{ name: "react-native-svg", message: "“@/icons/svg” costs browsers nothing." }],
        },
      ],
      ...knownToTypeScript,
      "react-hooks/exhaustive-deps": "error",
      "@typescript-eslint/no-unused-vars": ["error", { argsIgnorePattern: "^_" }],
      "@typescript-eslint/no-explicit-any": "error",
      "@typescript-eslint/no-require-imports": "off",
      // A constant and the type of its values share one name.
      "@typescript-eslint/no-redeclare": "off",
      eqeqeq: ["error", "always", { null: "ignore" }],
    },
  },
  {
    // The one rule that needs types: a call that nobody waits for fails unseen, and a test then passes without it.
    files: ["**/*.ts", "**/*.tsx"],
    languageOptions: { parserOptions: { projectService: true } },
    rules: { "@typescript-eslint/no-floating-promises": "error" },
  },
  {
    files: ["src/{capture,screens,shell}/**/*.tsx", "src/{capture,screens,shell}/**/use*.ts"],
    rules: {
      "no-restricted-syntax": [
        "error",
        {
          selector:
            ":has(AwaitExpression) ~ ExpressionStatement > :matches(CallExpression[callee.object.name='router'], CallExpression[callee.name='openPayment'], ChainExpression[expression.callee.property.name='present'])",
          message: "What opens after an answer opens through `nextStep`: the customer may have moved on.",
        },
      ],
    },
  },
  {
    files: ["bank/**", "e2e/**", "scripts/**", "app/**", "src/icons/svg.ts"],
    rules: { "no-restricted-imports": "off" },
  },
];
