import { arrival } from "./place";

const HOME = "/home";
const ARRIVES_WITHIN_MS = 1000;

/**
 * No page can read what lies behind it in the browser's history. So each entry that the app makes carries its place
 * among them, and that of the last visit of the home tab up to there.
 */
interface Trail {
  place: number;
  home?: number;
}

const isHome = (url: string | URL = "") => new URL(url, location.href).pathname === HOME;
const trail = (): Trail => window.history.state?.trail ?? { place: 0, home: isHome() ? 0 : undefined };

/** Begins to mark the entries; the root calls it once. */
export function markHistory() {
  const { history } = window;
  const mark = (state: object | null, url: string | URL | null | undefined, place: number) => {
    const { home } = trail();
    // The entry of an open sheet has its page's address, and gives its place to the next page.
    const isVisit = isHome(url ?? "") && !(state && "__sheet" in state);
    return { ...state, trail: { place, home: isVisit ? place : home === place ? undefined : home } };
  };
  const pushState = history.pushState.bind(history);
  const replaceState = history.replaceState.bind(history);
  history.pushState = (state, unused, url) => pushState(mark(state, url, trail().place + 1), unused, url);
  history.replaceState = (state, unused, url) => replaceState(mark(state, url, trail().place), unused, url);
}

let inTurn = (action: () => void) => action();

/** For whoever puts entries of their own on the history and takes them back: they say when it stands still. */
export function takeTurns(turns: typeof inTurn) {
  inTurn = turns;
}

/**
 * Makes the current entry one of the home tab, and waits until the router has followed: it would make one entry of home
 * and of what is opened next.
 */
async function becomeHome() {
  if (!isHome()) window.history.replaceState(null, "", HOME);
  window.dispatchEvent(new PopStateEvent("popstate", { state: window.history.state }));
  await arrival((path) => path === HOME);
}

/**
 * Takes the browser back to its last visit of the home tab, or else to where the app was opened, which becomes the home
 * tab; false when it doesn't get there.
 */
export function returnToHomeEntry(): Promise<boolean> {
  return new Promise((resolve) =>
    inTurn(() => {
      const { place, home = 0 } = trail();
      const arrive = () => void becomeHome().then(() => resolve(true));
      if (place === home) return arrive();
      // The router hears of the step first, and has brought back what stood there.
      window.addEventListener("popstate", () => (isHome() ? resolve(true) : arrive()), { once: true });
      setTimeout(() => resolve(false), ARRIVES_WITHIN_MS);
      History.prototype.go.call(window.history, home - place);
    }),
  );
}
