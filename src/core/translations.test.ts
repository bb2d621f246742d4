/*
 * Checks that `$&`, a pattern in replacement strings, stays plain text.
 */
import { t } from "./translations";

test("a name is filled in as it is written", () => {
  expect(t("openAccount:success.description", { name: "علی $& رضا" })).toMatch(/^علی \$& رضا حساب/);
});
