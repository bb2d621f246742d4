import { readFileSync } from "node:fs";
import type { Page } from "@playwright/test";
import type * as Axe from "axe-core";

declare global {
  interface Window {
    axe: typeof Axe;
    sheetStands: (name: string) => void;
  }
}

const axe = readFileSync(require.resolve("axe-core/axe.min.js"), "utf8");

/** What keeps people from using the page without a mouse or without sight. Its colours are the bank's own. */
export async function findBarriers(page: Page, within = "html") {
  if (!(await page.evaluate(() => "axe" in window))) await page.evaluate(axe);
  return page.evaluate(async (selector) => {
    const { violations } = await window.axe.run(selector, { rules: { "color-contrast": { enabled: false } } });
    return violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html.slice(0, 200)}`));
  }, within);
}

/** The sheets that this worker has looked at. */
const seen = new Set<string>();

/** Looks at each sheet that a journey opens. What it returns gives the barriers, once the journey is over. */
export async function watchSheets(page: Page) {
  const barriers: string[] = [];
  let looking = Promise.resolve();
  const look = async (name: string) => {
    if (seen.has(name)) return;
    let found = await findBarriers(page, '[role="dialog"]');
    if (found.length > 0) {
      // As long as a sheet grows, a text in it may seem to scroll.
      await page.waitForFunction(standsStill);
      found = await findBarriers(page, '[role="dialog"]');
    }
    seen.add(name);
    barriers.push(...found.map((barrier) => `${name}: ${barrier}`));
  };
  await page.exposeFunction("sheetStands", (name: string) => {
    // A journey may have closed the sheet by then; another one opens it again.
    looking = looking.then(() => look(name)).catch(() => {});
  });
  await page.addInitScript(tellSheets);
  return async () => {
    await looking;
    return barriers;
  };
}

/** A loader may turn for ever. */
const standsStill = () =>
  document.getAnimations().every(({ playState, effect }) => {
    return playState !== "running" || effect?.getTiming().iterations === Infinity;
  });

function tellSheets() {
  const tell = (layer: Element) => {
    const sheet = layer.querySelector('[role="dialog"]');
    if (sheet) window.sheetStands(`${location.pathname} ${sheet.getAttribute("aria-label") ?? sheet.textContent}`);
  };
  const observer = new MutationObserver((changes) =>
    changes.forEach(({ addedNodes }) =>
      addedNodes.forEach((node) => node instanceof Element && requestIdleCallback(() => tell(node))),
    ),
  );
  document.addEventListener("DOMContentLoaded", () => observer.observe(document.body, { childList: true }));
}
