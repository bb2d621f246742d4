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
  // The page's changes are told in a moment.
  return new Promise((resolve) => setTimeout(resolve));
}

beforeAll(async () => {
  // Nothing has a size here: whatever stands in the page can be seen.
  Element.prototype.getClientRects = function () {
    return (this.isConnected ? [{}] : []) as unknown as DOMRectList;
  };
  await drawPage("sign-in");
  enterPage(title());
});

test("back on a page that is loaded anew, the focus waits at the title for the row that was pressed", async () => {
  await drawPage("wallet", ["charge", "withdraw"]);
  enterPage(title());
  expect(here()).toBe("wallet");
  row("withdraw").click();
  const wayOut = leavePage();

  await drawPage("wallet", ["charge", "withdraw"]);
  const stop = enterPage(title(), wayOut);
  expect(here()).toBe("withdraw");
  await drawRows([]);
  expect(here()).toBe("wallet");
  await drawRows(["charge", "withdraw"]);
  expect(here()).toBe("withdraw");

  row("charge").focus();
  await drawRows(["withdraw", "charge"]);
  expect(here()).not.toBe("withdraw");
  stop?.();
});

test("whoever pressed a button that went out of use is there again, but nobody who has gone on", async () => {
  await drawPage("transfer", ["send", "cancel"]);
  enterPage(title());
  row("send").focus();
  row("send").blur();
  recoverFocus();
  expect(here()).toBe("send");
  row("cancel").focus();
  recoverFocus();
  expect(here()).toBe("cancel");

  // As in Safari, where a press gives no focus.
  row("cancel").blur();
  row("send").click();
  recoverFocus();
  expect(here()).toBe("send");
  // As a mouse does beside all buttons.
  row("send").blur();
  page.click();
  recoverFocus();
  expect(here()).toBe("transfer");
});
