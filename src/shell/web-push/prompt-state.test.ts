/*
 * Walks the prompt's decision through its cases: other browsers, each permission value, and a
 * missing permission, where only a page outside the home screen gets the advice.
 */
import { getWebPushPromptState } from "./prompt-state";

test.each([
  [{ isSafari: false, isStandalone: false, permission: "default" }, "hidden"],
  [{ isSafari: true, isStandalone: false, permission: "default" }, "enable"],
  [{ isSafari: true, isStandalone: true, permission: "denied" }, "hidden"],
  [{ isSafari: true, isStandalone: true, permission: "granted" }, "hidden"],
  [{ isSafari: true, isStandalone: false }, "addToHomeScreen"],
  [{ isSafari: true, isStandalone: true }, "hidden"],
] as const)("for %j the prompt is %s", (facts, state) => expect(getWebPushPromptState(facts)).toBe(state));
