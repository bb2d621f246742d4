import { enterPage, leavePage, recoverFocus } from "./page-focus";

const page = document.body;
const title = () => page.querySelector("h1")!;
const row = (name: string) => Array.from(page.querySelectorAll("button")).find((each) => each.textContent === name)!;
const here = () => document.activeElement?.textContent;

function drawPage(name: string, rows: string[] = []) {
  page.innerHTML = `<h1 tabindex="-1">${name}</h1>`;
  return drawRows(rows);
}

function drawRows(rows: string[]) {
  page.querySelectorAll("button").forEach((button) => button.remove());
  page.insertAdjacentHTML("beforeend", rows.map((name) => `<button>${name}</button>`).join(""));
  return changesAreTold();
}

const changesAreTold = () => new Promise((resolve) => setTimeout(resolve));

beforeAll(async () => {
  // Nothing has a size here: whatever stands in the page can be seen.
  Element.prototype.getClientRects = function () {
    return (this.isConnected ? [{}] : []) as unknown as DOMRectList;
  };
  await drawPage("sign-in");
  enterPage(title());
});

// The page goes with the test, and nobody is there any more.
afterAll(() => {
  title().focus();
  title().blur();
  page.click();
});

test("whoever comes back is at the row that they pressed, and at the title once that is deleted", async () => {
  await drawPage("favourites", ["sister", "landlord"]);
  enterPage(title());
  expect(here()).toBe("favourites");
  row("landlord").click();
  const wayOut = leavePage();
  title().blur();

  enterPage(title(), wayOut);
  expect(here()).toBe("landlord");
  row("landlord").remove();
  await changesAreTold();
  expect(here()).toBe("favourites");

  row("sister").focus();
  await drawRows(["brother"]);
  expect(here()).toBe("favourites");
  row("brother").click();
  const deleted = leavePage();
  await drawRows([]);
  title().blur();
  enterPage(title(), deleted);
  expect(here()).toBe("favourites");
});

test("whoever pressed a button that went out of use is there again, but nobody who has gone on", async () => {
  await drawPage("transfer", ["send", "cancel"]);
  enterPage(title());
  const runCall = async (meanwhile: () => void) => {
    row("send").focus();
    row("send").disabled = true;
    await changesAreTold();
    // As a browser does when it draws.
    row("send").blur();
    meanwhile();
    row("send").disabled = false;
    await changesAreTold();
  };
  await runCall(() => {});
  expect(here()).toBe("send");
  await runCall(() => row("cancel").focus());
  expect(here()).toBe("cancel");
  row("cancel").disabled = true;
  await changesAreTold();
  row("cancel").remove();
  await changesAreTold();
  expect(here()).toBe("transfer");

  // As in Safari, where a press gives no focus.
  title().blur();
  row("send").click();
  recoverFocus();
  expect(here()).toBe("send");
  // As a mouse does beside all buttons.
  row("send").blur();
  page.click();
  recoverFocus();
  expect(here()).toBe("transfer");
});

test("only the tab key frames what has the focus once a finger has pressed", () => {
  const isFramed = () => !document.documentElement.matches("[data-fingers]");
  const press = (pointerType: string) =>
    page.dispatchEvent(Object.assign(new Event("pointerdown", { bubbles: true }), { pointerType }));
  const type = (key: string) => page.dispatchEvent(new KeyboardEvent("keydown", { key, bubbles: true }));
  press("touch");
  type("a");
  expect(isFramed()).toBe(false);
  type("Tab");
  expect(isFramed()).toBe(true);
  press("touch");
  press("mouse");
  expect(isFramed()).toBe(true);
});

test("a sheet whose pressed row makes room for another page tells that page's name", async () => {
  await drawPage("card", ["menu"]);
  enterPage(title());
  page.insertAdjacentHTML("beforeend", '<div aria-modal="true"><h2>menu</h2><button>PIN</button></div>');
  row("PIN").focus();
  page.querySelector('[aria-modal="true"]')!.innerHTML = "<h2>first or second PIN</h2>";
  await changesAreTold();
  expect(here()).toBe("first or second PIN");
});
