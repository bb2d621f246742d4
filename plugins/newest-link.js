const { withMainActivity } = require("expo/config-plugins");
const { insert } = require("./generated");

// Made anew, the activity still holds the link or the notice that the customer followed before.
const forget = `    if (savedInstanceState != null) intent = Intent()
`;

const follow = `
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/**
 * Android only: the app begins with the link that its activity holds, by itself the first one for ever. That would open
 * again whenever the font size or the language changes, and in place of a newer one once the system has ended the app.
 */
module.exports = function withNewestLink(config) {
  return withMainActivity(config, (mod) => {
    insert(mod, follow, { after: "    super.onCreate(null)\n  }\n" });
    insert(mod, forget, { before: "    super.onCreate(null)\n" });
    insert(mod, "import android.content.Intent\n", { before: "import android.os.Build\n" });
    return mod;
  });
};
