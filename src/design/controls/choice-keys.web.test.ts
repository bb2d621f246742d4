import { followChoiceKeys } from "./choice-keys";

const at = (name: string) => document.getElementById(name)!;
const here = () => document.activeElement?.id;
const stops = () => Array.from(document.querySelectorAll<HTMLElement>("[tabindex='0']")).map(({ id }) => id);
const afterwards = () => new Promise((resolve) => setTimeout(resolve));
const hit = (key: string, options?: KeyboardEventInit) =>
  document.activeElement!.dispatchEvent(
    new KeyboardEvent("keydown", { key, bubbles: true, cancelable: true, ...options }),
  );

const pressed = jest.fn();
const choice = (role: string, name: string, state = "") =>
  `<i id="${name}" role="${role}" tabindex="0" ${state}>${name}</i>`;

beforeAll(() => {
  followChoiceKeys();
  document.addEventListener("click", ({ target }) => pressed((target as HTMLElement).id));
});

beforeEach(() => {
  pressed.mockClear();
  document.body.innerHTML = `
    <input id="before" tabindex="0" />
    <div role="radiogroup">
      ${choice("radio", "wallet")}${choice("radio", "account", 'aria-checked="true"')}
      <i id="off" role="radio" tabindex="-1" aria-disabled="true"></i>
      <a id="turn" tabindex="0"></a>${choice("radio", "card")}
    </div>
    <div role="tablist">${choice("tab", "first")}${choice("tab", "second")}</div>
    <div role="listbox">${choice("option", "rent")}${choice("option", "wage")}</div>
    ${choice("switch", "alarm")}`;
  // As text fields do.
  at("before").addEventListener("keydown", (event) => event.stopPropagation());
});

test("the tab key finds one stop in a group: where the focus is, else the choice that holds", async () => {
  const found: Record<string, string[]> = {};
  for (const name of ["before", "wallet", "turn"]) {
    at(name).focus();
    hit("Tab");
    found[name] = stops();
    await afterwards();
  }
  const around = (...group: string[]) => ["before", ...group, "first", "second", "rent", "wage", "alarm"];
  expect(found).toEqual({
    before: around("account", "turn"),
    wallet: around("wallet", "turn"),
    turn: around("account", "turn"),
  });
  expect(stops()).toEqual(around("wallet", "account", "turn", "card"));
});

test("a choice that goes out of use while the focus moves on stays out of use", async () => {
  at("before").focus();
  hit("Tab");
  at("card").setAttribute("aria-disabled", "true");
  await afterwards();
  expect(stops()).not.toContain("card");
});

test("arrow keys choose among radios, round and past what is out of use, but press no tab and no option", () => {
  at("account").focus();
  // However soon after it.
  hit("Tab");
  for (const key of ["ArrowDown", "ArrowDown", "ArrowUp"]) hit(key);
  expect([here(), pressed.mock.calls.flat()]).toEqual(["card", ["card", "wallet", "card"]]);
  for (const [from, to] of [
    ["first", "second"],
    ["rent", "wage"],
  ] as const) {
    at(from).focus();
    hit("ArrowDown");
    expect([here(), pressed.mock.calls.length]).toEqual([to, 3]);
  }
});

test("a choice that has gone out of use under the focus still leads to its neighbours", () => {
  at("account").focus();
  at("account").setAttribute("aria-disabled", "true");
  hit("ArrowUp");
  expect(here()).toBe("wallet");
});

test("the space bar presses once, however long it is down", () => {
  at("alarm").focus();
  hit(" ");
  hit(" ", { repeat: true });
  expect(pressed.mock.calls).toEqual([["alarm"]]);
});

test("a group that is drawn anew by the choice keeps the focus", async () => {
  const draw = () =>
    (document.body.innerHTML = `<div role="radiogroup">${choice("radio", "a")}${choice("radio", "b")}</div>`);
  draw();
  at("a").focus();
  at("b").onclick = draw;
  hit("ArrowDown");
  await afterwards();
  expect(here()).toBe("b");
});
